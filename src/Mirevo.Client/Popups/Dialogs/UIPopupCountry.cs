namespace Mirevo.Client.Popups;

/// <summary>Asks for the player's country.</summary>
[Pending]
public class UIPopupCountry : PendingMenu<UIPopupCountry>;
