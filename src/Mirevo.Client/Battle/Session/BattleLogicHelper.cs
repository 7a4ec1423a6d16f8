namespace Mirevo.Client.Battle;

/// <summary>The way to everything of the running battle.</summary>
[Pending]
public static class BattleLogicHelper
{
    /// <summary>The match itself; an empty handle while there is none.</summary>
    public static GamePresentation Context => default;

    /// <summary>Who plays here; nobody while a battle is only watched.</summary>
    public static ChessPlayerBridge? HostPlayer => null;
}
