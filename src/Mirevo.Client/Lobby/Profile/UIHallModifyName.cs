namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallModifyName : PendingMenu<UIHallModifyName>;
