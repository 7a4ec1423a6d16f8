/*
 * Hall state that shows the award window on entry and destroys its instance on leaving.
 */
namespace Mirevo.Client.Economy;

public class HallBattlePassportAwardState : THallState<HallBattlePassportAwardState>
{
    public override void OnEnterState(object? arg) => UIBattlePassportAwardShow.ShowUI(arg);

    public override void OnLeaveState() => UIBattlePassportAwardShow.DestroyInstance();
}
