namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallWorkshopRoomList : PendingMenu<UIHallWorkshopRoomList>;
