/*
 * Hall state for the main pass window, whose resources Preprocess loads; leaving only hides the
 * window.
 */
namespace Mirevo.Client.Economy;

public class HallBattlePassportState : THallState<HallBattlePassportState>
{
    public override void OnEnterState(object? arg) => UIHallBattlePassport.ShowUI(arg);

    public override void OnLeaveState() => UIHallBattlePassport.IsVisable = false;

    public override void Preprocess() => UIHallBattlePassport.PreLoadRes();
}
