namespace Mirevo.Client.Lobby;

/// <summary>Tells on the loading screen of a match which map it is played on.</summary>
public class MapLoading : Singleton<MapLoading>, IPlayerData
{
    UIBattleLoading? _screen;
    int _map;
    (string Name, string Picture, string Description) _shown;

    public override void Initialize()
    {
        When(UIBattleLoading.MapWanted, Describe);
        When(WorkshopMgr.Instance.DetailDataChanged, Show);
    }

    /// <summary>Who was invited has never looked at the map: the catalogue tells the rest a little later.</summary>
    void Describe(UIBattleLoading screen, WorkshopSetting map)
    {
        (_screen, _map, _shown) = (screen, map.MapId, default);
        Show(WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(map.MapId, true));
    }

    void Show(WorkshopMapDetailData details)
    {
        if (details.Id != _map || !UIBattleLoading.HasInstance || UIBattleLoading.Instance != _screen)
            return;
        var description = details.LocalizationIntroContentStr.Replace("\n\n", "\n");
        var news = (details.BaseData.Name, details.LoadingImgUrl, description == WorkshopMapDetailData.Missing ? "" : description);
        if (news == _shown)
            return;
        _shown = news;
        _screen.Describe(_shown.Name, _shown.Picture, _shown.Description);
    }
}
