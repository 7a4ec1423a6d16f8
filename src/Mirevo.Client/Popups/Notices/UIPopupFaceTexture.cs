namespace Mirevo.Client.Popups;

/// <summary>A picture that greets the player.</summary>
[Pending]
public class UIPopupFaceTexture : PendingMenu<UIPopupFaceTexture>;
