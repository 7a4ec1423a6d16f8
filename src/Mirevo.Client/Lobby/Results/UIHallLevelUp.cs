namespace Mirevo.Client.Lobby;

[Pending]
[Until(Stay.Screen)]
public class UIHallLevelUp : PendingMenu<UIHallLevelUp>;
