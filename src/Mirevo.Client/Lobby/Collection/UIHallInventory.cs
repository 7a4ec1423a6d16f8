namespace Mirevo.Client.Lobby;

/// <summary>The player's items, by type.</summary>
[Pending]
[Until(Stay.Page)]
public class UIHallInventory : PendingMenu<UIHallInventory>;
