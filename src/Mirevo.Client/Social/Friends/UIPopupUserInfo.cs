namespace Mirevo.Client.Social;

[Pending]
[Until(Stay.Screen)]
public class UIPopupUserInfo : PendingMenu<UIPopupUserInfo>
{
    /// <summary>Opens only if there is something to show.</summary>
    [Pending]
    public static new void OpenUI(object? arg = null) { }
}
