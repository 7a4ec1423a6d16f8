namespace Mirevo.Client.Lobby;

public class HallCreateTournamentRoomState : RoomHallState<HallCreateTournamentRoomState>
{
    protected override void ShowRoom(object? arg)
    {
        if (HallState.IsInstanceActive)
            UICreateRoom.ShowUI(arg);
    }
}
