namespace Mirevo.BattleCore;

/// <summary>Rule sets of a match; the numbers are those that clients know.</summary>
public enum GameMode
{
    Normal = 0,
    Fast = 1,
    Newbee = 2,
    Double = 3,
    DreamToken = 4,
    Tutorial = 5,
    Warm = 6,
    TripleHappy = 7,
    Gamble = 8,
    FewerCopies = 9,
    HighMaintenance = 10,
    EternalWell = 11,
    RandomRaces = 12,
    VolatileMonster = 13,
    Legend = 14,
    OneForThree = 15,
    GoldenIsland = 16,
    HappyAnniversary = 17,
}
