namespace Mirevo.Client.Lobby;

/// <summary>What the player owns, by kinds.</summary>
[Pending]
public class UIHallInventory : PendingMenu<UIHallInventory>;
