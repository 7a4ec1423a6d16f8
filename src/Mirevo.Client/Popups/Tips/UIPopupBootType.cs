namespace Mirevo.Client.Popups;

/// <summary>Tells what players get who start the game from a messenger.</summary>
public class UIPopupBootType : PendingMenu<UIPopupBootType>
{
    [Pending]
    public static void Open(LAUNCHTYPE launchtype) => PendingWindow.Tell();
}
