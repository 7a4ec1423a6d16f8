/*
 * Opens a ticket window only if the variant is known locally and meets the subclass's condition.
 * Choice keeps map and variant for what follows, such as the match that UIPopupWorkshopPlayTips
 * starts on Confirm.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Tells what a seat at a map's table costs.</summary>
public abstract class TicketNotice<T> : UIClosableMenu<T> where T : TicketNotice<T>
{
    const string TicketName = "<color=#66b9ff>{0}</color>";

    public Text Tips1;

    protected WorkshopMatchData Choice { get; private set; } = new();

    /// <summary>Nothing for a map whose variants aren't known yet.</summary>
    protected static void Show(int mapId, int subMapId, Predicate<SubModeInfo> wanted)
    {
        // The lookup passes true, unlike the samples' own, and a variant that is missing or
        // unwanted ends here, before any window appears.
        if (WorkshopUtility.GetSubModeDataById(WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(mapId, true),
            subMapId) is not { } variant || !wanted(variant))
            return;
        ShowPopup();
        if (!HasInstance)
            return;
        Instance.Choice = new WorkshopMatchData { MapId = mapId, SubModeInfoId = subMapId };
        var ticket = Localization.GetTextSimple(CfgDataMgr.Instance.GetItemBaseData((uint)variant.TicketId)?.Name);
        // If no name is found the item's number stands in, such as 1133.
        if (ticket == "")
            ticket = $"{variant.TicketId}";
        Instance.Tips1.Content =
            Localization.GetText("Workshop_Mapinfo_WindowContent_3", variant.TicketNum, new Markup(string.Format(TicketName, Localization.Within(ticket))));
    }
}
