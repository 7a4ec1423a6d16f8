namespace Mirevo.BattleCore;

/// <summary>One hit as players see it.</summary>
/// <param name="Source">Unit that struck.</param>
/// <param name="Summoner">Unit that summoned the source, or −1.</param>
/// <param name="Base">Damage before any defence.</param>
/// <param name="HpLeft">Hit points afterwards; 0 exactly when the unit falls.</param>
public readonly record struct Damage(
    int Source, int Summoner, int Base, int Actual, int HpLeft, bool IsCritical, DamageType Type, bool IsSkill);
