/*
 * Finds the first touch of a ray with a capsule, treated as two balls and the round side between
 * them. Distance scales the shape, answers 0 for a start inside, and otherwise takes the smallest
 * result of ToEnd for both balls and ToSide. These reduce their shape to a quadratic for First,
 * and infinity stands for a miss throughout.
 */
namespace Mirevo.Engine;

/// <summary>An upright round bar with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored] float _radius = .5f, _height = 1;

    public float Radius { get => _radius; set => _radius = value; }

    /// <summary>With both round ends; never less than twice the radius.</summary>
    public float Height { get => _height; set => _height = value; }

    protected override float? Distance(in Ray ray)
    {
        var scale = Vector3.Abs(Node.Scale);
        var thick = _radius * MathF.Max(scale.X, scale.Z);
        // Half the straight part: height 4 and radius 0.5 at scale 1 give 1.5. A height below
        // twice the radius gives 0, which leaves a ball.
        var half = MathF.Max(0, _height * scale.Y / 2 - thick);
        var middle = Node.PointToWorld(Center);
        var axis = Node.Up;
        var offset = ray.Origin - middle;

        // Inside already?
        var along = Math.Clamp(Vector3.Dot(offset, axis), -half, half);
        // Measured from the nearest point of the middle line. This must come first, because First
        // drops the solution behind the origin that a start inside has.
        if ((offset - axis * along).LengthSquared() <= thick * thick)
            return 0;

        var nearest = MathF.Min(ToEnd(ray, middle + axis * half, thick), ToEnd(ray, middle - axis * half, thick));
        nearest = MathF.Min(nearest, ToSide(ray, offset, axis, half, thick));
        return float.IsPositiveInfinity(nearest) ? null : nearest;
    }

    static float ToEnd(in Ray ray, Vector3 center, float thick)
    {
        var offset = ray.Origin - center;
        // The 1 is the squared length of the direction, which therefore has to be normalized.
        return First(1, Vector3.Dot(offset, ray.Direction), offset.LengthSquared() - thick * thick);
    }

    static float ToSide(in Ray ray, Vector3 offset, Vector3 axis, float half, float thick)
    {
        var (speed, start) = (Vector3.Dot(ray.Direction, axis), Vector3.Dot(offset, axis));
        // Without their parts along the axis, both describe a ray against a circle.
        var (across, from) = (ray.Direction - axis * speed, offset - axis * start);
        var distance = First(across.LengthSquared(), Vector3.Dot(from, across), from.LengthSquared() - thick * thick);
        // Beyond the straight part the balls decide. An infinite distance fails here as well, even
        // if a speed of 0 turns the product into NaN.
        return MathF.Abs(start + speed * distance) <= half ? distance : float.PositiveInfinity;
    }

    /// <summary>Smaller solution of a·t² + 2·b·t + c = 0, if it lies ahead.</summary>
    static float First(float a, float b, float c)
    {
        var root = b * b - a * c;
        // Too small an a means that the ray runs along the axis; a negative root means that it
        // passes by.
        if (a < 1e-9f || root < 0)
            return float.PositiveInfinity;
        var distance = (-b - MathF.Sqrt(root)) / a;
        return distance >= 0 ? distance : float.PositiveInfinity;
    }
}
