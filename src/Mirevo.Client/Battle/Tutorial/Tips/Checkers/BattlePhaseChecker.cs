namespace Mirevo.Client.Battle;

/// <summary>The match is in one of these phases.</summary>
public class BattlePhaseChecker : IChecker
{
    [Authored] List<RoundPhase> _phases = [];

    public bool Check() => _phases.Contains(UIBattleHelper.Battle2PhaseToBattlePhase(BattleLogicHelper.Context.currentPhase));
}
