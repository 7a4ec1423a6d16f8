using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>One match of eight computer players, played without waiting.</summary>
static class Game
{
    /// <param name="plan">What the first seat does, while the others choose for themselves; empty for the same as the others.</param>
    /// <param name="grade">How well the first seat plays.</param>
    /// <param name="habits">What the first seat does better than the computer.</param>
    public static PlayedGame Play(
        MatchContent content, ModeRules mode, int seed, string plan = "", BotGrade grade = BotGrade.Normal,
        Habit habits = Habit.None, Action<MatchRules>? afterRound = null)
    {
        var match = new MatchRules(content, new MatchSetup
        {
            Rules = mode,
            Seed = seed,
            Seats =
            [
                new Seat { Plan = plan, Grade = grade },
                .. Enumerable.Range(1, 7).Select(index => new Seat { Team = index / 2 }),
            ],
            KeepFightLogs = false,
        });
        var players = new ComputerPlayers(match);
        var person = new HabitPlayer(match, 0, habits);
        var steps = 0;
        while (match.Result is null)
        {
            if (habits != Habit.None)
                person.Begin();
            players.PlayPhase();
            if (habits != Habit.None)
                person.End();
            steps += match.State.Phase == RoundPhase.WaitingForPlayers ? 0 : match.State.PhaseLength;
            match.NextPhase();
            match.Happenings.Clear();
            if (match.State.Phase == RoundPhase.AfterBattle)
                afterRound?.Invoke(match);
        }
        return new PlayedGame(match, players.Plans, steps);
    }
}
