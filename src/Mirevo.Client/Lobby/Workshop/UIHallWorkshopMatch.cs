namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallWorkshopMatch : PendingMenu<UIHallWorkshopMatch>;
