namespace Mirevo.Client.Battle;

/// <summary>Begins the fight. Whoever has nobody on the board gets the rest of the time.</summary>
public class EnterBattle : DateSet
{
    protected override void Apply()
    {
        DebugLogger.LogStep($" CheatCode NextState {BattleLogicHelper.Context.currentPhase}");
        if (BattleLogicHelper.LockController is { swigCPtr: not 0 } controller
            && BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION
            && BattleLogicHelper.HostPlayer is { } host && host.GetBattleCardCount(false) > 0)
        {
            controller.req_CheatCode(0, (int)CheatCode.NextState, 0, 0); // the announcement
            controller.req_CheatCode(0, (int)CheatCode.NextState, 0, 0); // the fight
        }
        BattleLogicHelper.IsPause = false;
    }
}
