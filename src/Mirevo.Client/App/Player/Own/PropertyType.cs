namespace Mirevo.Client.App;

/// <summary>Numbers of the player's properties.</summary>
public static class PropertyType
{
    public const int FIGHT_PROPERTY_MIN = 1;
    public const int PROPERTY_LEVEL = 1;
    public const int PROPERTY_EXP = 2;

    /// <summary>Candy earned this week, and the weekly limit.</summary>
    public const int PROPERTY_WEEKCANDYCOUNT = 3;
    public const int PROPERTY_MAXWEEKCANDYCOUNT = 4;

    /// <summary>Exp earned this week, and the weekly limit.</summary>
    public const int PROPERTY_WEEKEXPCOUNT = 5;
    public const int PROPERTY_MAXWEEKEXPCOUNT = 6;

    /// <summary>Matches that the history shows.</summary>
    public const int PROPERTY_MAXPVPCOMBAT = 7;

    public const int PROPERTY_COUNT = 45;
    public const int PROPERTY_MAX = 46;
}
