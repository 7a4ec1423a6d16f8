namespace Mirevo.Client.BattleUI;

/// <summary>Small things that many windows of the battle share.</summary>
public static partial class UIBattleHelper
{
    const uint Races = 341000, Classes = 342000, Family = 1000;

    /// <summary>Number of a synergy's icon.</summary>
    public static uint TotemIdToIconId(uint id) => id switch
    {
        >= Races and < Races + Family => id - Races + 200,
        >= Classes and < Classes + Family => id - Classes + 100,
        _ => id - 340000,
    };
}
