namespace Mirevo.Client.Debug;

/// <summary>The testers' way into battles of every kind.</summary>
public static class BattleDebugPanel
{
    /// <summary>Opens it, unless it is open.</summary>
    [Pending]
    public static void CreateDebugPanel() { }
}
