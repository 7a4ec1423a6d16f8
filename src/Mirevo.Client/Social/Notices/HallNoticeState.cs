namespace Mirevo.Client.Social;

public class HallNoticeState : THallState<HallNoticeState>
{
    public override void OnEnterState(object? arg) => UIHallActNotice.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallActNotice.DestroyInstance();
        UIPopupAward.DestroyInstance();
    }
}
