/*
 * Hall state that shows the pass-buying window while active, then hides it.
 */
namespace Mirevo.Client.Economy;

public class HallBattlePassportBuyState : THallState<HallBattlePassportBuyState>
{
    public override void OnEnterState(object? arg) => UIBuyPassport.ShowUI(arg);

    public override void OnLeaveState() => UIBuyPassport.IsVisable = false;
}
