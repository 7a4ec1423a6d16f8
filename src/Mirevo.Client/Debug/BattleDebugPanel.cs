namespace Mirevo.Client.Debug;

/// <summary>Lets testers start any kind of battle.</summary>
public static class BattleDebugPanel
{
    /// <summary>Opens it, unless it is open.</summary>
    [Pending]
    public static void CreateDebugPanel() { }
}
