using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>A match of one person among computer players, played until the person's place is certain.</summary>
static class PersonGame
{
    public static PlayerState Play(
        MatchContent content, ModeRules mode, int seed, IEnumerable<Seat> rivals, Func<MatchRules, IPerson> invite)
    {
        var match = new MatchRules(content, new MatchSetup
        {
            Rules = mode,
            Seed = seed,
            Seats = [new Seat { Uid = "person" }, .. rivals],
            KeepFightLogs = false,
        });
        var (person, others, self) = (invite(match), new ComputerPlayers(match), match.State.Players[0]);
        while (match.Result is null && !self.IsDead)
        {
            var builds = match.State.Phase == RoundPhase.BuildFormation;
            if (builds)
                person.Play();
            others.PlayPhase();
            if (builds)
                person.LookAgain();
            match.NextPhase();
            match.Happenings.Clear();
        }
        return self;
    }
}
