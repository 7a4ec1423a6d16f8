namespace Mirevo.Client.Battle;

/// <summary>Whose events a window wants.</summary>
public enum BattleEventFilterType
{
    /// <summary>Those of the local player.</summary>
    HostPlayer,
    /// <summary>Those of the player whose board is being watched.</summary>
    LockPlayer,
    All,
}
