namespace Mirevo.BattleCore;

/// <summary>What buffs, synergies and items change in a unit. The source names stand at each entry.</summary>
public enum Mod
{
    /// <summary>hp</summary>
    Hp,

    /// <summary>atk</summary>
    Attack,

    /// <summary>armour</summary>
    Armour,

    /// <summary>mr: percent</summary>
    MagicDefence,

    /// <summary>hp_pct</summary>
    HpPercent,

    /// <summary>atk_pct</summary>
    AttackPercent,

    /// <summary>as_pct: attack speed</summary>
    AttackSpeed,

    /// <summary>skill_pct</summary>
    SkillPower,

    /// <summary>heal_pct: healing received</summary>
    Healing,

    /// <summary>crit: percent</summary>
    Critical,

    /// <summary>dodge: percent</summary>
    Dodge,

    /// <summary>vamp: percent of damage dealt</summary>
    LifeSteal,

    /// <summary>reduce_pct: less damage taken</summary>
    Protection,

    /// <summary>mana_gain_pct</summary>
    ManaGain,

    /// <summary>burn: magic damage per landed hit, grown by the stars</summary>
    Burn,

    /// <summary>regen_pct: percent of the maximum per second</summary>
    Regeneration,

    /// <summary>shield_pct: percent of the maximum at the start</summary>
    Shield,

    /// <summary>mana_start</summary>
    ManaAtStart,
}
