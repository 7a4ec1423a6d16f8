namespace Mirevo.Client.Lobby;

public class HallMallRandomBoxState : THallState<HallMallRandomBoxState>
{
    public override void OnEnterState(object? arg) => UIHallMallRandomBox.ShowUI(arg);

    // The window shares its one place with the bag's.
    public override void OnLeaveState() => UIHallRandomBox.DestroyInstance();
}
