namespace Mirevo.Client.Lobby;

/// <summary>Players' maps: what is known about them, which ones the player likes, and which one the start button starts.</summary>
public partial class WorkshopMgr : Singleton<WorkshopMgr>, IPlayerData
{
    public const int MapsOfFirstPage = 8;
    const string MapKey = "_curMapId", SubMapKey = "_curSubMapId";

    /// <summary>Raised when requested map information has arrived.</summary>
    public readonly Signal OnCommonBaseDataChangeCallback = new();

    /// <summary>Raised with the friends who have played the map that was asked for.</summary>
    public readonly Signal<IReadOnlyList<VisitMapPlayer>> UpdataFriendList = new();

    /// <summary>Raised with the map that the player has voted for.</summary>
    public readonly Signal<int> UpdataScoredList = new();

    /// <summary>Raised when the player's favourites or shortcuts have changed.</summary>
    public readonly Signal UpdataCollectList = new();

    /// <summary>Raised with map and variant when the player's team has chosen another.</summary>
    public readonly Signal<int, int> OnWorkMapChangeCallback = new();

    int _curMapId, _curSubMapid;

    /// <summary>The map that the start button starts; 0 for none. A room's map comes first.</summary>
    public int CurMapId => TeamManager.Instance.CustomInfo.SettingData?.Workshop is { MapId: not 0 } map ? map.MapId : _curMapId;

    /// <inheritdoc cref="CurMapId"/>
    public int CurSubMapId => TeamManager.Instance.CustomInfo.SettingData?.Workshop is { MapId: not 0 } map ? map.SubMapId : _curSubMapid;

    /// <summary>The chosen map as invitations name it; null for none.</summary>
    public WorkshopSetting? CurSetting => CurMapId == 0 ? null : new WorkshopSetting { MapId = CurMapId, SubMapId = CurSubMapId };

    void IPlayerData.Login(CSRspLogin reply) => InitByLogin(reply);

    [Order(6)]
    void IPlayerData.Logout() => DoLogout();

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(Localization.LanguageChanged, _OnChangelanguage);
    }

    public override void Uninitialize() => DoLogout();

    public void InitByLogin(CSRspLogin rsp)
    {
        DoLogout();
        _modelHandeler = CommonPlatformManager.PlatUrl == "" ? null : new WorkshopBackendDataHandler();
        Scheduler.Instance.AddLoopTask(_OnUpdate, 0, TimerInterval, TimerInterval);
        TakeLists(rsp);
        GetWorkshopMainDatas(MapsOfFirstPage, ids =>
        {
            UIHallWorkshop.DataIds = ids;
            GetWorkshopMapBaseDataByIds(maps => maps.ForEach(map => UINetRawImage.Prepare(map.CoverImgUrl)), ids);
        });
        SetCurWorshopMap(Prefs.GetInt(MapKey), Prefs.GetInt(SubMapKey));
    }

    public void DoLogout()
    {
        _awaitUpdateBaseData.Clear();
        _modelHandeler = null;
        if (Scheduler.HasInstance)
            Scheduler.Instance.RemoveTask(_OnUpdate);
    }

    /// <summary>Chooses a map for the start button.</summary>
    public void SetCurWorshopMap(int mapId, int subMapId)
    {
        (_curMapId, _curSubMapid) = (mapId, subMapId);
        Prefs.SetInt(MapKey, mapId);
        Prefs.SetInt(SubMapKey, subMapId);
        Prefs.Save();
        if (mapId != 0 && subMapId != 0)
            ModeMgr.Instance.PlayerSetPvpType(ePvpType.Workshop);
    }

    public void ClearWorkshopCurSelectMap()
    {
        if (_curMapId == 0 && _curSubMapid == 0)
            return;
        SetCurWorshopMap(0, 0);
        OnWorkMapChangeCallback.Invoke(0, 0);
    }
}
