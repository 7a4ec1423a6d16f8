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
        select new PlayedLineup { Id = IdOf(genre), Pieces = { genre.ChessList.Split('|').Select(uint.Parse) }, Percent = percent },
    ];

    /// <summary>The easiest to play: its heroes are in the shop from the beginning.</summary>
    public PlayedLineup? ForBeginners => All.MinBy(lineup => tables.Genres.Datas.First(genre => IdOf(genre) == lineup.Id).Difficulty);

    static string IdOf(GenreData genre) => $"official_{genre.RaceId}";
}
