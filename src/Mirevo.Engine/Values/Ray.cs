namespace Mirevo.Engine;

/// <summary>A half line. Its direction has length 1.</summary>
public readonly record struct Ray
{
    public Ray(Vector3 origin, Vector3 direction) => (Origin, Direction) = (origin, Vector3.Normalize(direction));

    public Vector3 Origin { get; }
    public Vector3 Direction { get; }

    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Distance to a plane through a point; none when the ray runs along it or away from it.</summary>
    public float? ToPlane(Vector3 point, Vector3 normal)
    {
        var speed = Vector3.Dot(Direction, normal);
        if (MathF.Abs(speed) < 1e-6f)
            return null;
        var distance = Vector3.Dot(point - Origin, normal) / speed;
        return distance >= 0 ? distance : null;
    }
}
