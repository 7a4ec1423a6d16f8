namespace Mirevo.BattleCore;

/// <summary>Whom a synergy reaches.</summary>
public enum SynergyScope
{
    /// <summary>Members of the race or class.</summary>
    Self,
    Team,
    Enemy,
}

/// <summary>An active synergy tier of the line-up that fought last.</summary>
public readonly record struct LineupBuff(int SynergyId, int Tier, SynergyScope Scope);

/// <summary>A piece of the line-up that fought last.</summary>
public readonly record struct LineupPiece(int Id, int Handle, int X, int Y, Item[] Items);
