namespace Mirevo.Client.Social;

/// <summary>An announcement picture from the package.</summary>
[Pending]
public class UIPopupFaceLocalTexture : PendingMenu<UIPopupFaceLocalTexture>;
