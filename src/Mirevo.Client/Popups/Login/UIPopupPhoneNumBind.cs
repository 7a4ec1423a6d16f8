namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupPhoneNumBind : PendingMenu<UIPopupPhoneNumBind>
{
    /// <summary>Once for each login.</summary>
    public static bool TagLoginShowed { get; set; }
}
