namespace Mirevo.Client.Social;

/// <summary>Lets the player choose a picture.</summary>
[Pending]
public class UIPopupPicSelection : PendingMenu<UIPopupPicSelection>;
