namespace Mirevo.Client.Economy;

public class HallMallRandomBoxState : THallState<HallMallRandomBoxState>
{
    public override void OnEnterState(object? arg) => UIHallMallRandomBox.ShowUI(arg);

    // Uses the same window as the bag.
    public override void OnLeaveState() => UIHallRandomBox.DestroyInstance();
}
