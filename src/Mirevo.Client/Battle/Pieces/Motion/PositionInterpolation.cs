namespace Mirevo.Client.Battle;

/// <summary>In the world.</summary>
public struct PositionInterpolation : IEntityData
{
    public Vector3 startPosition;
    public Vector3 endPosition;
}
