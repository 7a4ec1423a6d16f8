namespace Mirevo.Client.Lobby;

/// <summary>The player's items, by type.</summary>
[Pending]
public class UIHallInventory : PendingMenu<UIHallInventory>;
