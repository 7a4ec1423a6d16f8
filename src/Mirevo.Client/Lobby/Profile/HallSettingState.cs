namespace Mirevo.Client.Lobby;

public class HallSettingState : THallState<HallSettingState>
{
    public override void OnEnterState(object? arg) => UISettings.ShowUI(arg);

    public override void OnLeaveState() => UISettings.DestroyInstance();
}
