/*
 * Shows PendingMenu's tip for Show as for OpenUI and ShowUI.
 */
namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupBirthday : PendingMenu<UIPopupBirthday>
{
    public static void Show() => PendingWindow.Tell();
}
