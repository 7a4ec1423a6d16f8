/*
 * Shows the room list of a map on entering and hides it on leaving; its resources are loaded
 * beforehand by Preprocess.
 */
namespace Mirevo.Client.Lobby;

public class HallWorkshopRoomListState : THallState<HallWorkshopRoomListState>
{
    public override void OnEnterState(object? arg) => UIHallWorkshopRoomList.ShowUI(arg);

    public override void OnLeaveState() => UIHallWorkshopRoomList.IsVisable = false;

    public override void Preprocess() => UIHallWorkshopRoomList.PreLoadRes();
}
