namespace Mirevo.Client.Economy;

/// <summary>Three themes take turns: their pictures, scenes and prizes come again every third season.</summary>
public static class SeasonTheme
{
    const uint Themes = 3;

    /// <summary>From 1. Between seasons, the first.</summary>
    public static uint Of(uint season) => season == 0 ? 1 : (season - 1) % Themes + 1;

    /// <summary>Sprite of its picture.</summary>
    public static string Picture(uint season) => $"season_{Of(season)}";

    public static string Name(uint season) => Localization.GetText($"Passport_Period_{Of(season)}");
}
