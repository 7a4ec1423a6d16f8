namespace Mirevo.LocalServer.Features;

/// <summary>Line-ups that win more often than others. They were found in thousands of computer matches.</summary>
static class OfficialLineups
{
    /// <summary>The best first.</summary>
    public static readonly IReadOnlyList<PlayedLineup> All =
    [
        Of("hexers", 60, 40, 57, 41, 62, 16, 5, 21),
        Of("chanters", 29, 18, 30, 19, 24, 26, 36, 53),
        Of("cogwrights", 61, 40, 41, 62, 48, 42, 43, 44),
        Of("lanterns", 29, 30, 9, 52, 31, 26, 32, 53),
        Of("tides", 7, 9, 8, 52, 10, 32, 11, 16),
    ];

    /// <param name="heroes">Their numbers.</param>
    static PlayedLineup Of(string id, params uint[] heroes) => new() { Id = "official_" + id, Pieces = { heroes.Select(hero => 1_000_100 + hero * 1000) } };
}
