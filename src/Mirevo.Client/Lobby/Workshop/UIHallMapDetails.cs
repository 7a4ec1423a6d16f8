namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallMapDetails : PendingMenu<UIHallMapDetails>;
