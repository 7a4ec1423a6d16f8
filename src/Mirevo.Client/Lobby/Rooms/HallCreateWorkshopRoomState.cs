namespace Mirevo.Client.Lobby;

public class HallCreateWorkshopRoomState : RoomHallState<HallCreateWorkshopRoomState>
{
    protected override void ShowRoom(object? arg) => UICreateRoom.ShowUI(arg);
}
