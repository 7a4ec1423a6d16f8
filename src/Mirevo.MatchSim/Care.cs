namespace Mirevo.MatchSim;

/// <summary>What a newcomer thinks of.</summary>
[Flags]
enum Care
{
    None = 0,
    Equips = 1,
    Saves = 2,
}
