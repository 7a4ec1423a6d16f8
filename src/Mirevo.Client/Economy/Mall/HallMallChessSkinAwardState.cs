/*
 * Shows the skin award page on entry; its CloseWindow destroys that page instead of hiding it.
 */
namespace Mirevo.Client.Economy;

public class HallMallChessSkinAwardState : AwardHallState<HallMallChessSkinAwardState>
{
    public override void OnEnterState(object? arg) => UIHallMallChessSkinAwardShow.ShowUI(arg);

    protected override void CloseWindow() => UIHallMallChessSkinAwardShow.DestroyInstance();
}
