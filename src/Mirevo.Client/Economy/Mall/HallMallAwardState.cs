/*
 * Shows the award page on entry and passes the state's argument on to it.
 */
namespace Mirevo.Client.Economy;

public class HallMallAwardState : AwardHallState<HallMallAwardState>
{
    public override void OnEnterState(object? arg) => UIHallMallAwardShow.ShowUI(arg);
}
