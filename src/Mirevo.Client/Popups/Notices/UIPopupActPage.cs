namespace Mirevo.Client.Popups;

/// <summary>An activity that presents itself.</summary>
[Pending]
public class UIPopupActPage : PendingMenu<UIPopupActPage>
{
    /// <summary>Once for each login.</summary>
    public static bool LoginShowed { get; set; }
}
