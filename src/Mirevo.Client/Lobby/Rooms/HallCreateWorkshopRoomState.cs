namespace Mirevo.Client.Lobby;

public class HallCreateWorkshopRoomState : RoomHallState<HallCreateWorkshopRoomState>
{
    protected override void ShowRoom(object? arg) => UICreateWorkshopRoom.ShowUI(arg);
}
