namespace Mirevo.Client.Battle;

/// <summary>Buffs of those who fight: each has an object in the battle core and an entity.</summary>
public static partial class BattleBuffBridge
{
    /// <summary>Entities by the objects in the battle core.</summary>
    public static readonly Dictionary<nint, Entity> s_cache = [];
}
