namespace Mirevo.Client.Battle;

/// <summary>The match is in a phase, or in another one.</summary>
public class CheckGamePhase : EqualData
{
    public bool IsEqual;
    public RoundPhase CheckPhase;

    public override bool GetSetValue() => IsEqual;

    public override bool GetCurValue() => UIBattleHelper.Battle2PhaseToBattlePhase(BattleLogicHelper.Context.currentPhase) == CheckPhase;
}
