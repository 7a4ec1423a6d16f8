namespace Mirevo.Client.Lobby;

[Pending]
[Until(Stay.Page)]
public class UIHallMapDetails : PendingMenu<UIHallMapDetails>;
