namespace Mirevo.Client.Popups;

/// <summary>A film that greets the player.</summary>
[Pending]
public class UIPopupFaceVideo : PendingMenu<UIPopupFaceVideo>;
