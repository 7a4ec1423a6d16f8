namespace Mirevo.Client.Lobby;

/// <summary>The price of the matches in the player's room.</summary>
[ResourceConfig("UI/Templates/Hall/Workshop/UIPopupWorkshopConsumeTips")]
public class UIPopupWorkshopConsumeTips : TicketNotice<UIPopupWorkshopConsumeTips>
{
    public static void OpenUI(int mapId, int subMapId)
    {
        if (UICreateRoom.HasInstance)
            Show(mapId, subMapId, variant => variant.TicketNum > 0);
    }
}
