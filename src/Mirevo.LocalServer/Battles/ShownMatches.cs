namespace Mirevo.LocalServer.Battles;

/// <summary>What the cast plays at the moment.</summary>
sealed class ShownMatches(People people, TimeProvider clock)
{
    const int Count = 12;
    static readonly TimeSpan longest = TimeSpan.FromMinutes(15);
    static readonly TimeSpan oldest = TimeSpan.FromMinutes(5);
    static readonly PVPMODE[] modes = [PVPMODE.Mirevo, PVPMODE.MirevoRank, PVPMODE.TeamBattle];

    readonly List<ShownMatch> matches = [];
    ulong lastId;

    public IReadOnlyList<ShownMatch> Current
    {
        get
        {
            var now = clock.GetUtcNow();
            matches.RemoveAll(match => now - match.Start > longest);
            while (matches.Count < Count)
            {
                var mode = modes[matches.Count % modes.Length];
                matches.Add(new ShownMatch(lastId = BattleList.NextId(lastId), mode, now - oldest * Random.Shared.NextDouble(), Lineup.Fill([], mode == PVPMODE.TeamBattle ? 2 : 1, people)));
            }
            return matches;
        }
    }

    public ShownMatch? Find(ulong id) => Current.FirstOrDefault(match => match.Id == id);

    public ShownMatch? Of(string playerId) => Current.FirstOrDefault(match => match.Has(playerId));
}
