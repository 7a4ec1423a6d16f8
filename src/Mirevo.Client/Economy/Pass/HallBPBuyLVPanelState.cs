/*
 * Hall state that shows the level-buying panel while active and hides it afterwards.
 */
namespace Mirevo.Client.Economy;

public class HallBPBuyLVPanelState : THallState<HallBPBuyLVPanelState>
{
    public override void OnEnterState(object? arg) => UIBPBuyLVPanel.ShowUI(arg);

    public override void OnLeaveState() => UIBPBuyLVPanel.IsVisable = false;
}
