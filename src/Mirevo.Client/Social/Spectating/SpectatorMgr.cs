namespace Mirevo.Client.Social;

/// <summary>Matches to watch, and rewards for watching.</summary>
public partial class SpectatorMgr : Singleton<SpectatorMgr>, IPlayerData
{
    /// <summary>In place of a mode: all in which followed players can be watched.</summary>
    public const int AllFollowedModes = -2;
    const float LookInterval = .25f;

    /// <summary>Filter by mode and rank; negative values mean all.</summary>
    public int _curMode = -1, _curDan = -1;

    /// <summary>Whose filter it is.</summary>
    public SpectatorType curType;

    /// <summary>Who can watch the player's matches.</summary>
    public OBSERVEPRIVILEGE SpectatorSetting { get; set; }

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(BattleConnector.WatchRefused, match => RemoveSpectatorData(match, ""));
        Repeat(OnUpdate, 0, LookInterval);
    }

    void IPlayerData.Login(CSRspLogin reply)
    {
        SpectatorSetting = reply.Extra.ObservePrivilege;
        OnBoxStateInit(reply.ObserveTasks);
        ReqGetThirdPvpInfo();
    }

    void IPlayerData.Logout()
    {
        ForgetLists();
        ForgetFollowed();
        thirdPvpInfos.Clear();
        boxInfo.Clear();
        (_haveThirdPvp, _preObserver, _watchingSince) = (false, null, null);
    }

    /// <summary>Shows everything again.</summary>
    public void ResetModeDan() => (_curMode, _curDan) = (curType == SpectatorType.follow ? AllFollowedModes : -1, -1);

    void OnUpdate()
    {
        if (!OnlineState.InLobby)
            return;
        UpdateFollowDatas();
        CheckWonderfulDatas();
        CheckSpectatorData();
    }
}
