namespace Mirevo.Client.Popups;

/// <summary>A picture that greets the player.</summary>
[Pending]
public class UIPopupFaceTexture : PendingMenu<UIPopupFaceTexture>
{
    /// <summary>Opens only when there is something to show.</summary>
    [Pending]
    public static new void OpenUI(object? arg = null) { }

    /// <summary>Once for each login.</summary>
    public static bool LoginShowed { get; set; }
}
