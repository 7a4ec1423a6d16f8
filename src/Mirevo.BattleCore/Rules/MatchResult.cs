namespace Mirevo.BattleCore;

/// <summary>How a match ended.</summary>
/// <param name="Players">By index.</param>
public sealed record MatchResult(int Rounds, int Jackpot, IReadOnlyList<PlayerResult> Players);
