using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>A race or class of pieces.</summary>
sealed record Kinship(int Id, string Name)
{
    const int FirstRace = 341000, FirstClass = 342000;

    public static Kinship[] In(MatchSource? match)
        => match is null
            ? [] : [.. match.Config.Rows.Where(row => row.Has("buff_num")).Select(row => new Kinship(row.Id, row.Text("name")))];

    /// <summary>Names of pictures and effects count races from 200 and classes from 100.</summary>
    public int IconNumber => Id >= FirstClass ? Id - FirstClass + 100 : Id - FirstRace + 200;
}
