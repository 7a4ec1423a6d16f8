using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Counts over many matches. Each worker has its own; they are added up at the end.</summary>
sealed class Tally
{
    public List<int> Rounds { get; } = [];

    public List<int> FirstOut { get; } = [];

    public List<int> FightSteps { get; } = [];

    public int Fights { get; private set; }

    public int Draws { get; private set; }

    public int HomeWins { get; private set; }

    public SortedDictionary<int, (int Won, int Fought)> Creeps { get; } = [];

    public SortedDictionary<int, (int Alive, int Matches)> Alive { get; } = [];

    /// <summary>Final line-ups by synergy and tier.</summary>
    public SortedDictionary<(int Synergy, int Tier), Places> Synergies { get; } = [];

    /// <summary>Final line-ups by hero with one star.</summary>
    public SortedDictionary<int, Places> Heroes { get; } = [];

    public SortedDictionary<int, Places> Items { get; } = [];

    public SortedDictionary<int, int> Bought { get; } = [];

    /// <summary>Winners' levels and pieces with two and three stars.</summary>
    public (int Level, int TwoStars, int ThreeStars) Winners { get; private set; }

    public void Add(MatchRules match)
    {
        var result = match.Result!;
        Rounds.Add(result.Rounds);
        FirstOut.Add(result.Players.Where(player => player.IsDead).Select(player => player.Rounds).DefaultIfEmpty(result.Rounds).Min());
        for (var round = 1; round <= result.Rounds; round++)
        {
            var (alive, matches) = Alive.GetValueOrDefault(round);
            Alive[round] = (alive + result.Players.Count(player => player.Rounds >= round), matches + 1);
        }
        foreach (var player in match.State.Players) AddFights(match, player);
        foreach (var player in result.Players) AddLineup(match.Content, player);
        foreach (var id in match.State.Players.SelectMany(player => match.RecordsOf(player.Index)).SelectMany(record => record.Bought))
            Bought[id] = Bought.GetValueOrDefault(id) + 1;
    }

    public void Add(Tally other)
    {
        Rounds.AddRange(other.Rounds);
        FirstOut.AddRange(other.FirstOut);
        FightSteps.AddRange(other.FightSteps);
        Fights += other.Fights;
        Draws += other.Draws;
        HomeWins += other.HomeWins;
        Winners = (Winners.Level + other.Winners.Level, Winners.TwoStars + other.Winners.TwoStars, Winners.ThreeStars + other.Winners.ThreeStars);
        foreach (var (round, (won, fought)) in other.Creeps) Creeps[round] = (Creeps.GetValueOrDefault(round).Won + won, Creeps.GetValueOrDefault(round).Fought + fought);
        foreach (var (round, (alive, matches)) in other.Alive) Alive[round] = (Alive.GetValueOrDefault(round).Alive + alive, Alive.GetValueOrDefault(round).Matches + matches);
        foreach (var (key, places) in other.Synergies) Synergies[key] = Synergies.GetValueOrDefault(key) + places;
        foreach (var (key, places) in other.Heroes) Heroes[key] = Heroes.GetValueOrDefault(key) + places;
        foreach (var (key, places) in other.Items) Items[key] = Items.GetValueOrDefault(key) + places;
        foreach (var (id, count) in other.Bought) Bought[id] = Bought.GetValueOrDefault(id) + count;
    }

    void AddFights(MatchRules match, PlayerState player)
    {
        foreach (var record in match.RecordsOf(player.Index))
        {
            if (record.Round > player.AliveRounds || record.Lineup.Count == 0) continue;
            if (record.IsCreepRound)
            {
                var (won, fought) = Creeps.GetValueOrDefault(record.Round);
                Creeps[record.Round] = (won + (record.IsWinner ? 1 : 0), fought + 1);
                continue;
            }
            var outcome = player.Outcomes[record.Round - 1];
            if (!outcome.IsHome) continue;
            Fights++;
            Draws += outcome.IsDraw ? 1 : 0;
            if (!outcome.IsMirror) HomeWins += outcome.IsWinner ? 1 : outcome.IsDraw ? 0 : -1;
            FightSteps.Add(record.FightSteps);
        }
    }

    void AddLineup(MatchContent content, PlayerResult player)
    {
        foreach (var synergy in player.Synergies) Synergies[(synergy.SynergyId, synergy.Tier)] = Synergies.GetValueOrDefault((synergy.SynergyId, synergy.Tier)).With(player.Rank);
        foreach (var hero in player.Lineup.Select(piece => content.Characters[piece.Id].BaseId).Distinct()) Heroes[hero] = Heroes.GetValueOrDefault(hero).With(player.Rank);
        foreach (var item in player.Lineup.SelectMany(piece => piece.Items).Where(item => !item.IsEmpty)) Items[item.Id] = Items.GetValueOrDefault(item.Id).With(player.Rank);
        if (player.Rank != 0) return;
        var stars = player.Lineup.Select(piece => content.Characters[piece.Id].Star).ToArray();
        Winners = (Winners.Level + player.Level, Winners.TwoStars + stars.Count(star => star == 2), Winners.ThreeStars + stars.Count(star => star == 3));
    }
}
