namespace Mirevo.Client.Battle;

/// <summary>A skill whose figure or effect is shown beside the usual one.</summary>
public struct SKEffectInfo : IEntityData
{
    public int configIndex;
    public int index;
    public Entity targetEntity;
}
