namespace Mirevo.Client.Lobby;

/// <summary>Asks whether the player is ready for the match that was found.</summary>
[Pending]
public class UIHallMatch : PendingMenu<UIHallMatch>;
