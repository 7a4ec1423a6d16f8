namespace Mirevo.Client.Popups;

/// <summary>A picture that greets the player.</summary>
[Pending]
public class UIPopupFaceTexture : PendingMenu<UIPopupFaceTexture>
{
    /// <summary>Once for each login.</summary>
    public static bool LoginShowed { get; set; }
}
