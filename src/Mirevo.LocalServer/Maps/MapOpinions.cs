namespace Mirevo.LocalServer.Maps;

/// <summary>Votes, favourites and reports of this server's players, all together.</summary>
sealed class MapOpinions(IStateStore saves, SaveWriter writer, Action<string> log, TimeProvider clock)
{
    const int MostReports = 1000, MostOfOne = 50;
    const int LongestReport = 500;

    readonly Book<MapBook> _book = new(saves, "maps", () => new MapBook(), _ => true, log);

    public MapCount Of(int map) => _book.Content.Maps.GetValueOrDefault(map) ?? new MapCount();

    public void Change(int map, Action<MapCount> change)
    {
        var count = Of(map);
        change(count);
        _book.Content.Maps[map] = count;
        _book.Store();
    }

    /// <returns>False for what nobody could read.</returns>
    public bool Report(int map, string player, int type, string text)
    {
        if (text.Length > LongestReport)
            return false;
        _book.Content.Reports.Add(new MapReport { Map = map, Player = player, Type = type, Text = text, Time = Calendar.Now(clock) });
        FairShare.Trim(_book.Content.Reports, static report => report.Player, MostReports, MostOfOne);
        _book.Store();
        writer.Flush(); // it isn't answered by the server's own links, which wait for the disk
        log($"Player {player} has reported the map {map} for reason {type}.");
        return true;
    }
}
