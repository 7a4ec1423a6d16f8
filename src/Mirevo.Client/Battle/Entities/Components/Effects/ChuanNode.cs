namespace Mirevo.Client.Battle;

/// <summary>The ship of a skill object.</summary>
public struct ChuanNode : IEntityData
{
    public Entity node;
}
