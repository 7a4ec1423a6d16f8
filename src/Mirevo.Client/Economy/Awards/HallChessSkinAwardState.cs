/*
 * Ties the skin award window to this state: entering shows it, leaving destroys it.
 */
namespace Mirevo.Client.Economy;

public class HallChessSkinAwardState : THallState<HallChessSkinAwardState>
{
    public override void OnEnterState(object? arg) => UIHallChessSkinAwardShow.ShowUI(arg);

    public override void OnLeaveState() => UIHallChessSkinAwardShow.DestroyInstance();
}
