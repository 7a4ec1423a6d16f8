namespace Mirevo.Client.Battle;

/// <summary>The match has entered another phase. The round is in <see cref="BattleLogicHelper.Context"/>.</summary>
public struct PhaseChangeEvent
{
    public int Round;
    public ERoundPhase Phase;
}
