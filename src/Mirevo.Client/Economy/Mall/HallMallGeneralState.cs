/*
 * Preloads and shows the department page. Leaving hides it but keeps the instance, which
 * HallMallState.OnLeaveState destroys.
 */
namespace Mirevo.Client.Economy;

public class HallMallGeneralState : THallState<HallMallGeneralState>
{
    public override void OnEnterState(object? arg) => UIHallMallGeneral.ShowUI(arg);

    public override void OnLeaveState() => UIHallMallGeneral.IsVisable = false;

    public override void Preprocess() => UIHallMallGeneral.PreLoadRes();
}
