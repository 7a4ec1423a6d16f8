namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallWorkshopRoomList : PendingMenu<UIHallWorkshopRoomList>;

public class HallWorkshopRoomListState : ScreenState<HallWorkshopRoomListState, UIHallWorkshopRoomList>;
