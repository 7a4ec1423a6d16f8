namespace Mirevo.Client.Lobby;

public class HallBaseCreateRoomSetState : THallState<HallBaseCreateRoomSetState>
{
    public override void OnEnterState(object? arg) => UIHallBaseCreateRoomSet.ShowUI(arg);

    public override void OnLeaveState() => UIHallBaseCreateRoomSet.DestroyInstance();

    public override void Preprocess() => UIHallBaseCreateRoomSet.PreLoadRes();
}
