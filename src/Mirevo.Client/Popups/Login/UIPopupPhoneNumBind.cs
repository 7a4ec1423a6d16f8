namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupPhoneNumBind : PendingMenu<UIPopupPhoneNumBind>
{
    /// <summary>It was shown since the login.</summary>
    public static bool TagLoginShowed { get; set; }
}
