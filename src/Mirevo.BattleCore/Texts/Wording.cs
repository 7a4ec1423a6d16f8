namespace Mirevo.BattleCore;

/// <summary>The phrases from which a language's descriptions are put together. {0}, {1} and {2} are filled in.</summary>
sealed class Wording
{
    /// <summary>Whom an effect reaches; {0} is the number of cells or of units.</summary>
    public required Dictionary<EffectTarget, string> Targets { get; init; }

    /// <summary>Several units that the sentence before has named.</summary>
    public required string SameOnes { get; init; }

    /// <summary>What an effect does; {0} is its value and {1} whom it reaches.</summary>
    public required Dictionary<EffectKind, string> Effects { get; init; }

    /// <summary>Changes of a unit; {0} is the value with its sign.</summary>
    public required Dictionary<Mod, string> Mods { get; init; }

    public required Dictionary<DamageType, string> Damage { get; init; }

    /// <summary>Whom a synergy reaches; {0} is what they gain.</summary>
    public required Dictionary<SynergyScope, string> Scopes { get; init; }

    /// <summary>Damage; {2} is its type.</summary>
    public required string Hurt { get; init; }

    /// <summary>Mana taken away.</summary>
    public required string Drain { get; init; }

    /// <summary>A buff that keeps its carrier from acting; {0} is its time.</summary>
    public required string Daze { get; init; }

    /// <summary>{0} what changes, {1} whom, {2} for how long.</summary>
    public required string Buff { get; init; }

    /// <summary>What a hero is: {0} races, {1} class.</summary>
    public required string Hero { get; init; }

    public required string Refresh { get; init; }

    /// <summary>{0} is the number of levels.</summary>
    public required string BetterRefresh { get; init; }

    /// <summary>{0} is the amount.</summary>
    public required string Experience { get; init; }

    public required string BetweenParts { get; init; }

    public required string BetweenSentences { get; init; }

    public required string End { get; init; }
}
