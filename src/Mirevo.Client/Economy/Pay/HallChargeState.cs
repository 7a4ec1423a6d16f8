/*
 * Shows UIHallCharge when the state is entered and destroys it on leaving.
 */
namespace Mirevo.Client.Economy;

public class HallChargeState : THallState<HallChargeState>
{
    public override void OnEnterState(object? arg) => UIHallCharge.ShowUI(arg);

    public override void OnLeaveState() => UIHallCharge.DestroyInstance();
}
