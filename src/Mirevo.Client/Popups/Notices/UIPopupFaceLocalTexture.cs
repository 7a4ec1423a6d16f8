namespace Mirevo.Client.Popups;

/// <summary>A greeting picture out of the package.</summary>
[Pending]
public class UIPopupFaceLocalTexture : PendingMenu<UIPopupFaceLocalTexture>;
