/*
 * Passes the state's argument to the award window on entry and destroys that window in
 * CloseWindow.
 */
namespace Mirevo.Client.Economy;

public class HallSeasonAwardState : AwardHallState<HallSeasonAwardState>
{
    public override void OnEnterState(object? arg) => UIHallSeasonAwardShow.ShowUI(arg);

    protected override void CloseWindow() => UIHallSeasonAwardShow.DestroyInstance();
}
