namespace Mirevo.Client.Lobby;

/// <summary>Tells on the loading screen of a match which map it is played on.</summary>
public class MapLoading : Singleton<MapLoading>, IPlayerData
{
    public override void Initialize() => When(UIBattleLoading.MapWanted, Describe);

    static void Describe(UIBattleLoading screen, WorkshopSetting map)
    {
        var details = WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(map.MapId, false);
        var description = details.LocalizationIntroContentStr;
        screen.Describe(details.BaseData.Name, details.LoadingImgUrl, description == WorkshopMapDetailData.Missing ? "" : description);
    }
}
