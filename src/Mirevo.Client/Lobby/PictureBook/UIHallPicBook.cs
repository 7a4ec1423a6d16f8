namespace Mirevo.Client.Lobby;

/// <summary>All heroes.</summary>
[Pending]
public class UIHallPicBook : PendingMenu<UIHallPicBook>;
