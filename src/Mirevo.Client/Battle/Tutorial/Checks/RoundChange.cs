namespace Mirevo.Client.Battle;

/// <summary>A round has come.</summary>
public class RoundChange : StateCheck
{
    public int Round;

    public override bool IsMet => BattleLogicHelper.Context.currentRound == Round;

    public override void ForceOver()
    {
        if (BattleLogicHelper.LockController is { swigCPtr: not 0 } controller)
            controller.req_CheatCode(0, (int)CheatCode.SetRound, Round, 0);
        base.ForceOver();
    }
}
