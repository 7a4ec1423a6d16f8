/*
 * Shows the activity window while this hall state lasts; leaving it also hides an open goods tip.
 */
namespace Mirevo.Client.Economy;

public class HallActivityState : THallState<HallActivityState>
{
    public override void OnEnterState(object? arg) => UIHallActivity.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallActivity.IsVisable = false;
        UIPopupGoodsTips.Hide();
    }

    public override void Preprocess() => UIHallActivity.PreLoadRes();
}
