namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallBag : PendingMenu<UIHallBag>;
