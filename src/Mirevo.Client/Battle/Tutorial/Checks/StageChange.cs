namespace Mirevo.Client.Battle;

/// <summary>A phase has come.</summary>
public class StageChange : StateCheck
{
    public RoundPhase CheckPhase;

    public override bool IsMet => UIBattleHelper.Battle2PhaseToBattlePhase(BattleLogicHelper.Context.currentPhase) == CheckPhase;
}
