/*
 * Maps a game mode to the name of its rules file, which createLocalServer passes to LoadMode.
 */
namespace Mirevo.BattleCore;

/// <summary>The packaged file that holds the values of each game mode.</summary>
static class ModeFiles
{
    /// <summary>
    /// A number that was cast to GameMode but names no mode gets the last arm's file too, not an
    /// error.
    /// </summary>
    public static string Of(GameMode mode) => mode switch
    {
        GameMode.Newbee => "Normal03.json",
        GameMode.Double => "Normal056.json",
        GameMode.Tutorial => "guide08.json",
        GameMode.GoldenIsland => "Melee14.json",
        GameMode.EternalWell => "Melee24.json",
        GameMode.Legend => "Melee34.json",
        GameMode.FewerCopies => "Melee44.json",
        GameMode.VolatileMonster => "Melee84.json",
        GameMode.RandomRaces => "Melee94.json",
        GameMode.OneForThree => "Melee104.json",
        GameMode.HappyAnniversary => "Melee174.json",
        _ => "Normal001.json",
    };
}
