namespace Mirevo.Client.Social;

/// <summary>A division of a tournament. Players sign up for one of them.</summary>
public class TournamentClassPackInfo(TournamentClassData data)
{
    public TournamentClassData ClassData => data;

    public ulong Id => data.TournamentClassId;

    /// <summary>It doesn't take place.</summary>
    public bool IsCancel { get; set; }

    /// <summary>Who plays whom in each round, as far as it is drawn.</summary>
    public Dictionary<ulong, List<List<string>>> BattleGroupDict { get; } = [];

    /// <summary>0 without rounds.</summary>
    public ulong GetLastRoundId() => data.TournamentRoundIds.LastOrDefault();

    /// <summary>From 1; 0 for a round of another division.</summary>
    public int GetRoundNumByRoundId(ulong id) => data.TournamentRoundIds.IndexOf(id) + 1;

    /// <summary>Replaces the groups of the rounds that are told. Those without players, or of no round here, are left out.</summary>
    public void SetBattleGroups(IEnumerable<KeyValuePair<uint, CSDTBattleGroup>> groups)
    {
        foreach (var round in groups.OrderBy(group => group.Key).Where(group => group.Value.Players.Count > 0)
            .GroupBy(group => group.Value.Players.Values.First()))
            if (data.TournamentRoundIds.Contains(round.Key))
                BattleGroupDict[round.Key] = [.. round.Select(group => group.Value.Players.Keys.ToList())];
    }
}
