namespace Mirevo.Engine;

/// <param name="Distance">From the ray's origin.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance)
{
    public Node Node => Collider.Node;
}
