namespace Mirevo.ContentBuilder;

/// <summary>Ids of pieces are six digits: kind, number and stars.</summary>
readonly record struct PieceId(int Id)
{
    const int FirstHero = 110000, FirstCreep = 120000, FirstSummon = 130000, FirstSummonModel = 20;

    public int Star => Id % 10;

    /// <summary>As pictures and the picture book count: heroes from 1001, creeps from 2001, summoned ones from 3001.</summary>
    public int Card => Id switch
    {
        > FirstSummon => 3000 + (Id - FirstSummon) / 10,
        > FirstCreep => 2000 + (Id - FirstCreep) / 10,
        _ => 1000 + (Id - FirstHero) / 10,
    };

    public string Model => Id switch
    {
        > FirstSummon => $"m{FirstSummonModel + (Id - FirstSummon) / 10:000}",
        > FirstCreep => $"m{(Id - FirstCreep) / 10:000}",
        _ => $"h{(Id - FirstHero) / 10:000}",
    };

    /// <summary>Heroes change with their stars.</summary>
    public string ModelKey => $"Role/Templates/{Model}:{Model}{(Star > 1 ? $"_c{Star}" : "")}";
}
