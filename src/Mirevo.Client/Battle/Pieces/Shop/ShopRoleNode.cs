namespace Mirevo.Client.Battle;

/// <summary>Wants a figure on a card.</summary>
public struct ShopRoleNode : IEntityData
{
    /// <summary>Handle of its <see cref="ShopRoleNodeData"/>.</summary>
    public ulong index;
}
