namespace Mirevo.BattleCore;

enum FightEventKind : byte
{
    /// <summary>An attack has swung far enough to strike or to shoot.</summary>
    Strike,

    /// <summary>A skill takes effect.</summary>
    Cast,

    /// <summary>A shot reaches its target.</summary>
    Arrival,

    BuffEnd,
}

/// <summary>Something that is due at a later step.</summary>
/// <param name="Number">The unit's action, the shot or the buff that it belongs to.</param>
/// <param name="Effect">What a skill's shot carries; null for a normal attack.</param>
readonly record struct FightEvent(FightEventKind Kind, FightUnit Unit, FightUnit? Target, int Number, SkillEffect? Effect = null);
