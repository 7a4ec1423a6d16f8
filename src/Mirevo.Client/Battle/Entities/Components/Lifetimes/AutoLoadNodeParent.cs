namespace Mirevo.Client.Battle;

/// <summary>The parent, in the table of <see cref="EntityComponentObjectManager"/>; 0 for none.</summary>
public struct AutoLoadNodeParent : IEntityData
{
    public ulong parentHandle;
}
