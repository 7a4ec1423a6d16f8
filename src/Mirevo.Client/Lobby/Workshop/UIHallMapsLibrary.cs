namespace Mirevo.Client.Lobby;

[Pending]
[Until(Stay.Page)]
public class UIHallMapsLibrary : PendingMenu<UIHallMapsLibrary>;
