namespace Mirevo.Client.Popups;

/// <summary>An activity that presents itself.</summary>
[Pending]
public class UIPopupActPage : PendingMenu<UIPopupActPage>
{
    /// <summary>Opens only when there is something to show.</summary>
    [Pending]
    public static new void OpenUI(object? arg = null) { }

    /// <summary>Once for each login.</summary>
    public static bool LoginShowed { get; set; }
}
