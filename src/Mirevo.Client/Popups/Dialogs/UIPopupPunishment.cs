namespace Mirevo.Client.Popups;

/// <summary>Tells a player what an offence has cost.</summary>
[Pending]
public class UIPopupPunishment : PendingMenu<UIPopupPunishment>;
