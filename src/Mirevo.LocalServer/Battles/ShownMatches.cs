namespace Mirevo.LocalServer.Battles;

/// <summary>What the cast plays at the moment. Nobody sits in two matches, and whom a player follows has time for the player.</summary>
sealed class ShownMatches(People people, AccountList accounts, TimeProvider clock)
{
    const int Count = 12, Places = 8;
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
            matches.RemoveAll(match => accounts.All.Any(account => account.Save.Follows.Keys.Any(match.Has)));
            while (matches.Count < Count)
            {
                var mode = modes[matches.Count % modes.Length];
                var players = Lineup.Fill([], mode == PVPMODE.TeamBattle ? 2 : 1, people, IsFree);
                if (players.Count < Places)
                    break; // the players have many friends
                matches.Add(new ShownMatch(lastId = BattleList.NextId(lastId), mode, now - oldest * Random.Shared.NextDouble(), players));
            }
            return matches;
        }
    }

    public ShownMatch? Find(ulong id) => Current.FirstOrDefault(match => match.Id == id);

    public ShownMatch? Of(string playerId) => Current.FirstOrDefault(match => match.Has(playerId));

    bool IsFree(CastMember member) => matches.All(match => !match.Has(member.Id)) && accounts.All.All(account => !account.Save.Follows.ContainsKey(member.Id));
}
