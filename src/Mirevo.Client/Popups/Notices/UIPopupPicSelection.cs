namespace Mirevo.Client.Popups;

/// <summary>Lets the player choose a picture.</summary>
[Pending]
public class UIPopupPicSelection : PendingMenu<UIPopupPicSelection>;
