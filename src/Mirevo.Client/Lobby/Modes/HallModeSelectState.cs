namespace Mirevo.Client.Lobby;

public class HallModeSelectState : THallState<HallModeSelectState>
{
    public override void OnEnterState(object? arg) => UIHallSelectMode.ShowUI(arg);

    public override void OnLeaveState() => UIHallSelectMode.IsVisable = false;

    public override void Preprocess() => UIHallSelectMode.PreLoadRes();
}
