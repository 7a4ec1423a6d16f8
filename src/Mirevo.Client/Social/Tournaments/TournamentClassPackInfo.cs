namespace Mirevo.Client.Social;

/// <summary>A division of a tournament. Players sign up for one of them.</summary>
public class TournamentClassPackInfo(TournamentClassData data)
{
    const int GroupSize = 8;

    public TournamentClassData ClassData => data;

    public ulong Id => data.TournamentClassId;

    /// <summary>It doesn't take place.</summary>
    public bool IsCancel { get; set; }

    /// <summary>Who plays whom in each round, as far as it is drawn.</summary>
    public Dictionary<ulong, List<List<string>>> BattleGroupDict { get; } = [];

    /// <param name="num">From 1.</param>
    /// <returns>0 if there are fewer rounds.</returns>
    public ulong GetRoundIdByNum(int num) => data.TournamentRoundIds.ElementAtOrDefault(num - 1);

    /// <summary>0 without rounds.</summary>
    public ulong GetLastRoundId() => data.TournamentRoundIds.LastOrDefault();

    /// <summary>From 1; 0 for a round of another division.</summary>
    public int GetRoundNumByRoundId(ulong id) => data.TournamentRoundIds.IndexOf(id) + 1;

    /// <summary>Each round has half as many groups as the one before.</summary>
    /// <param name="num">Of the round, from 1.</param>
    /// <returns>0 for a division that isn't divided into groups.</returns>
    public int GroupsIn(int num) => (data.PlayerMaxLimit / GroupSize) >> (num - 1);

    /// <summary>Replaces the groups of the rounds that are told. Those without players keep their place among the others.</summary>
    public void SetBattleGroups(IEnumerable<KeyValuePair<uint, CSDTBattleGroup>> groups)
    {
        foreach (var round in groups.OrderBy(group => group.Key).Select((group, place) => (Players: group.Value.Players.Keys.ToList(),
            Round: group.Value.Players.Count > 0 ? group.Value.Players.Values.First() : RoundOfEmpty(place))).GroupBy(group => group.Round))
            if (data.TournamentRoundIds.Contains(round.Key))
                BattleGroupDict[round.Key] = [.. round.Select(group => group.Players).OrderByDescending(players => players.Count > 0)];
    }

    /// <summary>Groups without players are counted from the first round on. Small divisions have none.</summary>
    ulong RoundOfEmpty(int place)
    {
        var number = 1;
        for (; GroupsIn(number) > 0 && place >= GroupsIn(number); number++)
            place -= GroupsIn(number);
        return data.PlayerMaxLimit < 2 * GroupSize ? 0 : GetRoundIdByNum(number);
    }
}
