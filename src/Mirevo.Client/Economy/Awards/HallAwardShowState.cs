/*
 * Opens UIHallAwardShow on entry, and replaces the inherited closing, which would destroy
 * UIHallMallAwardShow.
 */
namespace Mirevo.Client.Economy;

public class HallAwardShowState : AwardHallState<HallAwardShowState>
{
    public override void OnEnterState(object? arg) => UIHallAwardShow.ShowUI(arg);

    protected override void CloseWindow() => UIHallAwardShow.DestroyInstance();
}
