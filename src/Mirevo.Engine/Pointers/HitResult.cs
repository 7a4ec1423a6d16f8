namespace Mirevo.Engine;

/// <summary>Something on a canvas under a point of the screen.</summary>
/// <param name="Camera">None when the canvas lies over all cameras.</param>
public readonly record struct HitResult(Node? Node, Canvas? Canvas, Camera? Camera)
{
    public bool IsHit => Node is not null;
}
