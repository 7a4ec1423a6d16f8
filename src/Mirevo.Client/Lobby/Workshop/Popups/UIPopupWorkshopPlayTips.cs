namespace Mirevo.Client.Lobby;

/// <summary>The price of a match before it begins.</summary>
[ResourceConfig("UI/Templates/Hall/Workshop/UIPopupWorkshopPlayTips")]
public class UIPopupWorkshopPlayTips : TicketNotice<UIPopupWorkshopPlayTips>
{
    public static void OpenUI(int mapId, int subMapId) => Show(mapId, subMapId, _ => true);

    public void Confirm()
    {
        UIHallWorkshopMatch.OpenUI(Choice);
        Close();
    }
}
