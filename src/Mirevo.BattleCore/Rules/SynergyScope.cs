namespace Mirevo.BattleCore;

/// <summary>Whom a synergy reaches.</summary>
public enum SynergyScope
{
    /// <summary>Members of the race or class.</summary>
    Self,
    Team,
    Enemy,
}
