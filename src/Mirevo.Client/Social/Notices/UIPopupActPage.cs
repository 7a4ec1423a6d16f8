namespace Mirevo.Client.Social;

/// <summary>Presents an activity.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIPopupActPage : PendingMenu<UIPopupActPage>
{
    /// <summary>Opens only if there is something to show.</summary>
    [Pending]
    public static new void OpenUI(object? arg = null) { }

    /// <summary>Already shown since the login.</summary>
    public static bool LoginShowed { get; set; }
}
