namespace Mirevo.LocalServer.Battles;

/// <summary>Members of the cast who look on with a player. They go when the last player does.</summary>
sealed class WatchCompany(AccountList accounts)
{
    readonly Dictionary<string, BattleRoom> _places = [];

    /// <summary>Null for who watches nothing.</summary>
    public BattleRoom? RoomOf(string member) =>
        _places.TryGetValue(member, out var room) && accounts.All.Any(account => account.Watched == room) ? room : null;

    public int CountIn(BattleRoom room) => _places.Keys.Count(member => RoomOf(member) == room);

    public void Bring(CastMember member, BattleRoom room) => _places[member.Id] = room;
}
