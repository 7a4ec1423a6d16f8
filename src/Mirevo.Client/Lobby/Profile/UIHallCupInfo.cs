namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallCupInfo : PendingMenu<UIHallCupInfo>;
