namespace Mirevo.Client.Social;

public class HallEmailState : THallState<HallEmailState>
{
    public override void OnEnterState(object? arg) => UIEmail.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIEmail.DestroyInstance();
        UIPopupAward.DestroyInstance();
    }
}
