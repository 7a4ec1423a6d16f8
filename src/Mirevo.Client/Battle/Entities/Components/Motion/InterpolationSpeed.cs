namespace Mirevo.Client.Battle;

/// <summary>Share of the remaining way that a node covers in 1/60 s.</summary>
public struct InterpolationSpeed : IEntityData
{
    public float scale;
}
