namespace Mirevo.Client.Lobby;

/// <summary>All items and synergies.</summary>
[Pending]
public class UIHallPicBook2 : PendingMenu<UIHallPicBook2>;
