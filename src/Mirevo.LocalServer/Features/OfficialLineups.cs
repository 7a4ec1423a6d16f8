namespace Mirevo.LocalServer.Features;

/// <summary>Line-ups that the game recommends, with what they won in thousands of computer matches.</summary>
sealed class OfficialLineups(Tables tables)
{
    /// <summary>The best first.</summary>
    public IReadOnlyList<PlayedLineup> All => field ??=
    [
        .. from genre in tables.Genres.Datas
        let percent = tables.LineUps.Datas.FirstOrDefault(row => row.RaceId == genre.RaceId)?.Weight ?? 0
        orderby percent descending
        select new PlayedLineup { Id = $"official_{genre.RaceId}", Pieces = { genre.ChessList.Split('|').Select(uint.Parse) }, Percent = percent },
    ];
}
