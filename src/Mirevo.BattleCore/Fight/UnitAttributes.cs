namespace Mirevo.BattleCore;

/// <summary>The values of a unit that players can look at.</summary>
/// <param name="AttackCooldown">Milliseconds between two attacks.</param>
/// <param name="AttackRange">Hundredths of a cell.</param>
/// <param name="MoveSpeed">Hundredths of a cell per second.</param>
/// <param name="SkillPower">Addition to skill effects, in ten-thousandths.</param>
/// <param name="HpRecover">Hit points per second.</param>
/// <param name="MagicDefence">Share blocked, in ten-thousandths.</param>
/// <param name="Dodge">Percent.</param>
/// <param name="ManaGain">Factor on mana gained, in ten-thousandths.</param>
public readonly record struct UnitAttributes(
    int AttackCooldown,
    int AttackMin,
    int AttackMax,
    int AttackRange,
    int MoveSpeed,
    int SkillPower,
    int HpMax,
    int HpRecover,
    int ManaMax,
    int Armour,
    int MagicDefence,
    int Dodge,
    int ManaGain);
