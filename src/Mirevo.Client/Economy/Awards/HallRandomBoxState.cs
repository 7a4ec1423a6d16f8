namespace Mirevo.Client.Economy;

public class HallRandomBoxState : THallState<HallRandomBoxState>
{
    public override void OnEnterState(object? arg) => UIHallRandomBox.ShowUI(arg);

    public override void OnLeaveState() => UIHallRandomBox.IsVisable = false;
}
