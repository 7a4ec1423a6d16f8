namespace Mirevo.Client.Social;

/// <summary>Menu of actions for another player.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIPopupPlayerMenu : PendingMenu<UIPopupPlayerMenu>
{
    public string UserId => "";
}
