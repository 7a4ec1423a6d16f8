/*
 * Supplies the benchmarks with matches built from the repository's own content, which is read once
 * and shared. Play seats eight players of one grade and runs until a condition holds; At uses it
 * with a fixed seed to stop at a given round and phase.
 */
using Mirevo.BattleCore;

namespace Mirevo.Benchmarks.Battle;

/// <summary>Matches of eight computer players, played without waiting.</summary>
static class Matches
{
    public static MatchContent Content { get; } = MatchContent.FromSource(File.ReadAllText(Source()));

    public static ModeRules Mode => Content.Modes["Normal001"];

    /// <summary>Plays until something holds, which is asked at the beginning of each phase.</summary>
    public static MatchRules Play(int seed, Func<MatchRules, bool> isThere, BotGrade grade = BotGrade.Normal)
    {
        var match =
            new MatchRules(Content, new() { Rules = Mode, Seats = [.. Enumerable.Repeat(new Seat { Grade = grade }, 8)], Seed = seed });
        new ComputerPlayers(match).PlayUntil(() => isThere(match));
        return match;
    }

    public static MatchRules At(int round, RoundPhase phase) =>
        Play(seed: 1, match => match.State.Round == round && match.State.Phase == phase);

    static string Source()
    {
        var folder = AppContext.BaseDirectory;
        // Climbs from the program's folder to the one with the solution, so it has to run inside
        // the repository.
        while (!File.Exists(Path.Combine(folder, "Mirevo.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content/battle/match.json");
    }
}
