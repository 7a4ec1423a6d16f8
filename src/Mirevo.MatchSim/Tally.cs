using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Counts over many matches. Each worker has its own; they are added up at the end.</summary>
sealed class Tally
{
    /// <summary>The round after which a match should still be open.</summary>
    public const int JudgedRound = 14;

    public List<int> Rounds { get; } = [];

    public List<int> Seconds { get; } = [];

    /// <summary>Places that the later winners had after <see cref="JudgedRound"/>.</summary>
    public Counter<int> WinnersBefore { get; } = new();

    /// <summary>Rounds in which the first player fell.</summary>
    public List<int> FirstOut { get; } = [];

    /// <summary>Players that were still there, by round.</summary>
    public Counter<int> Alive { get; } = new();

    /// <summary>Length of each fight between players, in steps.</summary>
    public List<int> FightSteps { get; } = [];

    public Counter<string> Fights { get; } = new();

    public Counter<int> CreepFights { get; } = new();

    public Counter<int> CreepWins { get; } = new();

    public Counter<int> Bought { get; } = new();

    /// <summary>Fights that a hero stood in.</summary>
    public Counter<int> Fought { get; } = new();

    /// <summary>Times that a hero's skill took effect.</summary>
    public Counter<int> Casts { get; } = new();

    /// <summary>Stars of the winners' pieces.</summary>
    public Counter<int> WinnerStars { get; } = new();

    public int WinnerLevels { get; private set; }

    public int WinnersWithThirdTier { get; private set; }

    // What stood on the last board

    public Places<(int Synergy, int Tier)> Synergies { get; } = new();

    /// <summary>By hero with one star.</summary>
    public Places<int> Heroes { get; } = new();

    public Places<int> Items { get; } = new();

    /// <summary>Matches whose last round put out more than one.</summary>
    public int FellTogether { get; private set; }

    /// <summary>The seat that may play differently from the others.</summary>
    public Places<int> FirstSeat { get; } = new();

    /// <summary>By plan.</summary>
    public Places<string> Plans { get; } = new();

    /// <summary>Pieces with three stars, by plan.</summary>
    public Counter<string> PlanStars { get; } = new();

    public void Add(PlayedGame game)
    {
        var match = game.Match;
        var players = match.Result!.Players;
        FellTogether += players.Where(player => player.IsDead && player.Rounds == match.Result.Rounds).Select(player => player.Team)
            .Distinct().Count() > 1 ? 1 : 0;
        FirstSeat.Count([0], players[0].Rank);
        Seconds.Add((int)MatchClock.SecondsOf(game.Steps));
        if (match.Result.Rounds >= JudgedRound)
            WinnersBefore.Add(match.RecordsOf(players.First(player => player.Rank == 0).Index)[JudgedRound - 1].RankAfter + 1);
        Rounds.Add(match.Result.Rounds);
        FirstOut.Add(players.Min(player => player.Rounds));
        foreach (var player in players)
        {
            for (var round = 1; round <= player.Rounds; round++)
                Alive.Add(round);
            AddFights(match, match.State.Players[player.Index]);
            AddLineup(match.Content, player);
            var plan = game.Plans[player.Index];
            Plans.Count([plan], player.Rank);
            PlanStars.Add(plan, player.Lineup.Count(piece => match.Content.Characters[piece.Id].Star == 3));
        }
    }

    public void Add(Tally other)
    {
        Rounds.AddRange(other.Rounds);
        FirstOut.AddRange(other.FirstOut);
        Seconds.AddRange(other.Seconds);
        WinnersBefore.Add(other.WinnersBefore);
        FirstSeat.Add(other.FirstSeat);
        FellTogether += other.FellTogether;
        Plans.Add(other.Plans);
        PlanStars.Add(other.PlanStars);
        WinnersWithThirdTier += other.WinnersWithThirdTier;
        FightSteps.AddRange(other.FightSteps);
        Alive.Add(other.Alive);
        Fights.Add(other.Fights);
        CreepFights.Add(other.CreepFights);
        CreepWins.Add(other.CreepWins);
        Bought.Add(other.Bought);
        Fought.Add(other.Fought);
        Casts.Add(other.Casts);
        WinnerStars.Add(other.WinnerStars);
        WinnerLevels += other.WinnerLevels;
        Synergies.Add(other.Synergies);
        Heroes.Add(other.Heroes);
        Items.Add(other.Items);
    }

    void AddFights(MatchRules match, PlayerState player)
    {
        foreach (var record in match.RecordsOf(player.Index).Where(record => record.FightSteps > 0))
        {
            foreach (var id in record.Bought)
                Bought.Add(id);
            foreach (var piece in record.Damage)
            {
                var hero = match.Content.Characters[piece.Id].BaseId;
                Fought.Add(hero);
                Casts.Add(hero, piece.Casts);
            }
            var outcome = player.Outcomes[record.Round - 1];
            if (outcome.IsCreepRound)
            {
                CreepFights.Add(record.Round);
                if (outcome.IsWinner)
                    CreepWins.Add(record.Round);
            }
            else if (outcome is { IsHome: true, IsMirror: false })
            {
                Fights.Add(outcome.IsDraw ? "draw" : outcome.IsWinner ? "home" : "visitor");
                FightSteps.Add(record.FightSteps);
            }
        }
    }

    void AddLineup(MatchContent content, PlayerResult player)
    {
        var pieces = player.Lineup.Select(piece => content.Characters[piece.Id]).ToArray();
        Synergies.Count(player.Synergies.Select(synergy => (synergy.SynergyId, synergy.Tier)), player.Rank);
        Heroes.Count(pieces.Select(piece => piece.BaseId).Distinct(), player.Rank);
        Items.Count(player.Lineup.SelectMany(piece => piece.Items).Where(item => !item.IsEmpty).Select(item => item.Id), player.Rank);
        if (player.Rank != 0)
            return;
        WinnersWithThirdTier += player.Synergies.Any(synergy => synergy.Tier == 3) ? 1 : 0;
        WinnerLevels += player.Level;
        foreach (var piece in pieces)
            WinnerStars.Add(piece.Star);
    }
}
