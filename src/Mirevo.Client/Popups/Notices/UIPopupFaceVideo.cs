namespace Mirevo.Client.Popups;

/// <summary>A film that greets the player.</summary>
[Pending]
public class UIPopupFaceVideo : PendingMenu<UIPopupFaceVideo>
{
    /// <summary>Once for each login.</summary>
    public static bool LoginShowed { get; set; }
}
