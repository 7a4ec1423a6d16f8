namespace Mirevo.Client.Battle;

/// <summary>What skills send out: each has an object in the battle core and an entity.</summary>
public static partial class BattleSkillObjectBridge
{
    /// <summary>Entities by the objects in the battle core.</summary>
    public static readonly Dictionary<nint, Entity> s_cache = [];
}
