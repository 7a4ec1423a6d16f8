/*
 * Preloads the fragment page, shows it with the state's argument on entry and hides it, without
 * destroying it, on leaving.
 */
namespace Mirevo.Client.Economy;

public class HallMallFragmentState : THallState<HallMallFragmentState>
{
    public override void OnEnterState(object? arg) => UIHallMallFragment.ShowUI(arg);

    public override void OnLeaveState() => UIHallMallFragment.IsVisable = false;

    public override void Preprocess() => UIHallMallFragment.PreLoadRes();
}
