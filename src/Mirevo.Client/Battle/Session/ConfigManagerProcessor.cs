namespace Mirevo.Client.Battle;

/// <summary>Loads what matches are made of.</summary>
public static class ConfigManagerProcessor
{
    /// <summary>What is loaded already stays.</summary>
    [Pending]
    public static void LoadAllConfig() { }

    /// <summary>The next match loads it anew.</summary>
    [Pending]
    public static void ReleaseAllConfig() { }
}
