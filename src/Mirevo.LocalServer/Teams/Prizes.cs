namespace Mirevo.LocalServer.Teams;

/// <summary>The candy that is to be won in a room, on top of what its mode gives.</summary>
/// <param name="ByPlace">From its map, for the first places.</param>
/// <param name="Stakes">What each player has put in.</param>
sealed record Prizes(IReadOnlyList<uint> ByPlace, IReadOnlyDictionary<string, uint> Stakes)
{
    /// <summary>In percent of the stakes, by place.</summary>
    static readonly decimal[] _shares = [50, 30, 20];

    public static readonly Prizes None = new([], new Dictionary<string, uint>());

    public bool AreNone => ByPlace.Count + Stakes.Count == 0;

    public uint Total => Sum(ByPlace.Concat(Stakes.Values));

    /// <summary>
    /// By player. Nobody wins more from another than his own stake: only what all of several players have put in is shared among them, and
    /// what nobody else has matched comes back. For those who are out it is certain while others still play.
    /// </summary>
    public Dictionary<string, uint> Share(IEnumerable<CSDTCampData> result)
    {
        var camps = result.OrderBy(camp => camp.Rank).Select(camp => camp.PlayerStat.Select(player => player.Id).ToList()).ToList();
        var won = camps.SelectMany(camp => camp).ToDictionary(player => player, _ => 0m);
        var matched = 0u;
        foreach (var stake in Stakes.Values.Distinct().Order())
        {
            var sharing = camps.Select(camp => camp.FindAll(player => Stakes.GetValueOrDefault(player) >= stake))
                .Where(camp => camp.Count > 0).ToList();
            var pot = (stake - matched) * sharing.Sum(camp => camp.Count);
            var untaken = _shares.Skip(sharing.Count).Sum(); // the first also win the shares of places that nobody can take
            for (var place = 0; place < Math.Min(sharing.Count, _shares.Length); place++)
                foreach (var player in sharing[place])
                    won[player] += pot * (_shares[place] + (place == 0 ? untaken : 0)) / 100 / sharing[place].Count;
            matched = stake;
        }
        var whole = won.ToDictionary(player => player.Key, player => (uint)player.Value);
        var rest = Sum(Stakes.Values) - Sum(whole.Values);
        for (var place = 0; place < camps.Count; place++)
            foreach (var player in camps[place])
                whole[player] += ((place == 0 ? rest : 0) + ByPlace.ElementAtOrDefault(place)) / (uint)camps[place].Count;
        return whole;
    }

    static uint Sum(IEnumerable<uint> amounts) => (uint)amounts.Sum(static amount => amount);
}
