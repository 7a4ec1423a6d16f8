namespace Mirevo.Client.Config;

/// <summary>How rare a hero is. The text "Qulity_" with the number is its name.</summary>
public static class QulityType
{
    public const uint Qulity_Ordinary = 0, Qulity_Rare = 1, Qulity_Superior = 2, Qulity_Epic = 3, Qulity_Legend = 4;

    /// <summary>In filters: all of them.</summary>
    public const uint Qulity_None = 5;
}
