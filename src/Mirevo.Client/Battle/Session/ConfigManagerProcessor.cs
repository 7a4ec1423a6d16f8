namespace Mirevo.Client.Battle;

/// <summary>Loads the tables for matches.</summary>
public static class ConfigManagerProcessor
{
    /// <summary>Does nothing for tables that are already loaded.</summary>
    [Pending]
    public static void LoadAllConfig() { }

    /// <summary>Frees the tables. The next match loads them again.</summary>
    [Pending]
    public static void ReleaseAllConfig() { }
}
