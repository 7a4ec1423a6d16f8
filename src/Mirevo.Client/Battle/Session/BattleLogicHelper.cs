namespace Mirevo.Client.Battle;

/// <summary>Access to the running battle.</summary>
[Pending]
public static class BattleLogicHelper
{
    /// <summary>The match. An empty handle if there is none.</summary>
    public static GamePresentation Context => default;

    /// <summary>The local player. Null when only watching.</summary>
    public static ChessPlayerBridge? HostPlayer => null;
}
