namespace Mirevo.Client.Lobby;

/// <summary>Maps that players have made.</summary>
[Pending]
[Until(Stay.Page)]
public class UIHallWorkshop : PendingMenu<UIHallWorkshop>;
