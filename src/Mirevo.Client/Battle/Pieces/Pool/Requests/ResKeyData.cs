namespace Mirevo.Client.Battle;

/// <summary>The entity waits for an object from a pool.</summary>
public struct ResKeyData : IEntityData
{
    /// <summary>Number of the key in <see cref="StringMap"/>.</summary>
    public int resKey;

    /// <summary>Who is told, from <see cref="BattlePoolResAllocateSystem.Register"/>.</summary>
    public ulong processorHandle;
}
