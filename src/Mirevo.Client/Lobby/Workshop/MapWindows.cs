namespace Mirevo.Client.Lobby;

/// <summary>What the player sees when a map costs something.</summary>
sealed class MapWindows : Singleton<MapWindows>, IPlayerData
{
    public override void Initialize()
    {
        When(WorkshopMgr.Instance.TicketMissingDlg, UIPopupWorkshopBuyTips.OpenUI);
        When(WorkshopMgr.Instance.StakeMissingDlg, static () => UIWorkshopRoomPutRewardPopup.OpenUI());
    }
}
