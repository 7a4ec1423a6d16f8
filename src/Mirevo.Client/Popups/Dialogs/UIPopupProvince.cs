namespace Mirevo.Client.Popups;

/// <summary>Asks for the player's province.</summary>
[Pending]
public class UIPopupProvince : PendingMenu<UIPopupProvince>;
