namespace Mirevo.Client.Battle;

/// <summary>Multiplies the <see cref="Scale"/> of what the figure shows.</summary>
public struct LocalScale : IEntityData
{
    public Vector3 localScale;
}
