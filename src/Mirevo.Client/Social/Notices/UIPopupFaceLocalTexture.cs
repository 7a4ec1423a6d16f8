namespace Mirevo.Client.Social;

/// <summary>An announcement picture from the package.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIPopupFaceLocalTexture : PendingMenu<UIPopupFaceLocalTexture>;
