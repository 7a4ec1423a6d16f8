namespace Mirevo.BattleCore;

public enum EffectTarget
{
    Self,
    Target,
    EnemiesNear,
    EnemiesNearTarget,
    AlliesNear,
    AllEnemies,
    AllAllies,

    /// <summary>By share of hit points.</summary>
    WeakestAlly,
    WeakestEnemy,
    FarthestEnemy,
    RandomEnemies,

    /// <summary>From the caster through the target.</summary>
    Line,
}
