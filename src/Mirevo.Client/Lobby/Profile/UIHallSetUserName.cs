namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallSetUserName : PendingMenu<UIHallSetUserName>;
