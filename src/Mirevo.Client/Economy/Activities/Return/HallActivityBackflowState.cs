/*
 * Opens the backflow window when the hall enters this state, and hides it and the goods tips on
 * leaving.
 */
namespace Mirevo.Client.Economy;

public class HallActivityBackflowState : THallState<HallActivityBackflowState>
{
    public override void OnEnterState(object? arg) => UIHallActivityBackflow.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallActivityBackflow.IsVisable = false;
        UIPopupGoodsTips.Hide();
    }

    public override void Preprocess() => UIHallActivityBackflow.PreLoadRes();
}
