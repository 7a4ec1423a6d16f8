/*
 * Shows the box window on entry; leaving sets IsVisable to false instead of calling
 * DestroyInstance.
 */
namespace Mirevo.Client.Economy;

public class HallCommonOpenBoxState : THallState<HallCommonOpenBoxState>
{
    public override void OnEnterState(object? arg) => UIPopupCommonOpenBox.ShowUI(arg);

    public override void OnLeaveState() => UIPopupCommonOpenBox.IsVisable = false;
}
