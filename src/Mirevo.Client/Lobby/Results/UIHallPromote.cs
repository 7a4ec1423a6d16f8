namespace Mirevo.Client.Lobby;

/// <summary>Ways to become stronger.</summary>
[Pending]
public class UIHallPromote : PendingMenu<UIHallPromote>;
