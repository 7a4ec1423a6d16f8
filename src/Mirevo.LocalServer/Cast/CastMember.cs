namespace Mirevo.LocalServer.Cast;

/// <summary>A computer player whom the player can meet anywhere: in matches, among friends, in rankings.</summary>
/// <param name="Number">From 1, always the same person.</param>
/// <param name="Province">For editions that show provinces in place of countries.</param>
sealed record CastMember(uint Number, string Name, string Country, uint Province, uint Level)
{
    const uint StarsOfLevel = 1000;
    const float ScoreFactor = 1.6f;

    static readonly string[] _trades = ["innkeeper", "baker", "fisher", "lamplighter", "clockmaker", "apprentice"];

    /// <summary>Outside of matches they are players like all others.</summary>
    public string Id => (10_000 + Number).ToString();

    /// <summary>What the member talks about.</summary>
    public string Trade => _trades[Number % _trades.Length];

    /// <summary>Grows faster and faster, so that beginners have neighbours too. It ends below those of the next level.</summary>
    public uint Score => (uint)(ScoreFactor * Level * Level) + PartOf((uint)(2 * ScoreFactor * Level));

    /// <summary>How often the member was the first in a mode.</summary>
    public uint FirstPlaces(PVPMODE mode) => Level * (Number % 5 + 1) / ((uint)mode + 2);

    /// <summary>In the running pass.</summary>
    public uint PassLevel => 1 + Level / 2;

    public uint PassStars => PartOf(StarsOfLevel);

    /// <summary>How far the member has come on the way to the next level.</summary>
    public uint PartOf(uint way) => Number * 37 % way;
}
