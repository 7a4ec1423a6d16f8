using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>One match of eight computer players, played without waiting.</summary>
static class Game
{
    public static MatchRules Play(MatchContent content, ModeRules mode, int seed, Action<MatchRules>? afterRound = null)
    {
        var match = new MatchRules(content, new MatchSetup
        {
            Rules = mode,
            Seed = seed,
            Seats = [.. Enumerable.Range(0, 8).Select(index => new Seat { Team = index / 2 })],
            KeepFightLogs = false,
        });
        var players = new ComputerPlayers(match);
        while (match.Result is null)
        {
            players.PlayPhase();
            match.NextPhase();
            match.Happenings.Clear();
            if (match.State.Phase == RoundPhase.AfterBattle) afterRound?.Invoke(match);
        }
        return match;
    }
}
