namespace Mirevo.Client.Lobby;

public class HallCreateRoomState : RoomHallState<HallCreateRoomState>
{
    protected override void ShowRoom(object? arg) => UICreateRoom.ShowUI(arg);
}
