namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallMapsLibrary : PendingMenu<UIHallMapsLibrary>;
