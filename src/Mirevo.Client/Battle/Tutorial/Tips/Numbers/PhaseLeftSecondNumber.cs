namespace Mirevo.Client.Battle;

/// <summary>Seconds until the phase ends.</summary>
public class PhaseLeftSecondNumber : NumberBase
{
    protected override int RawValue => UIBattleInfoPanel.Instance?.CurPhaseLeftTime ?? 0;
}
