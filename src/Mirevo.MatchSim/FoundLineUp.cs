using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <param name="Heroes">The cheapest first.</param>
/// <param name="Won">Share of its fights.</param>
sealed record FoundLineUp(SynergyRow Synergy, CharacterRow[] Heroes, double Won)
{
    /// <summary>The same for the first and the last rounds that count.</summary>
    public double Early { get; init; }

    public double Late { get; init; }

    /// <summary>The two without which it loses most.</summary>
    public CharacterRow[] Priority { get; init; } = [];

    /// <summary>Dear heroes, and who can stand in for them.</summary>
    public (CharacterRow Hero, CharacterRow Other)[] Substitutes { get; init; } = [];

    public double MeanPrice => Heroes.Average(static hero => hero.Price);
}
