using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <param name="Plans">What each seat followed.</param>
/// <param name="Steps">How long it would have taken if every phase had run to its end.</param>
sealed record PlayedGame(MatchRules Match, IReadOnlyList<string> Plans, int Steps);
