namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallLevelUp : PendingMenu<UIHallLevelUp>;
