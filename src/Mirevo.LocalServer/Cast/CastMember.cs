namespace Mirevo.LocalServer.Cast;

/// <summary>A computer player whom the player can meet anywhere: in matches, among friends, in rankings.</summary>
/// <param name="Number">From 1, always the same person.</param>
/// <param name="Province">For editions that show provinces in place of countries.</param>
sealed record CastMember(uint Number, string Name, string Country, uint Province, uint Level)
{
    /// <summary>Outside of matches they are players like all others.</summary>
    public string Id => (10_000 + Number).ToString();

    public uint Score => 800 + Level * 25;
}
