namespace Mirevo.Client.Battle;

/// <summary>Height above what the figure shows.</summary>
public struct LocalY : IEntityData
{
    public float initY;
}
