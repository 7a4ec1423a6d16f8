namespace Mirevo.Client.Lobby;

/// <summary>Maps that players have made.</summary>
[Pending]
public class UIHallWorkshop : PendingMenu<UIHallWorkshop>;
