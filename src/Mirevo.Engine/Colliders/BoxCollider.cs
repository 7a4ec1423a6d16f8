/*
 * Finds where a ray enters a box by cutting it with the two planes across each node axis and
 * keeping the stretch that lies between all of them.
 */
namespace Mirevo.Engine;

/// <summary>A box along the node's axes; may be flat.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] Vector3 _size = Vector3.One;

    public Vector3 Size { get => _size; set => _size = value; }

    protected override float? Distance(in Ray ray)
    {
        var offset = ray.Origin - Node.PointToWorld(Center);
        // Starting at 0 gives 0 for a ray that begins inside, and a miss for a box behind it.
        var (enter, leave) = (0f, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var way = axis == 0 ? Node.Right : axis == 1 ? Node.Up : Node.Forward;
            var half = MathF.Abs(_size[axis] * Node.Scale[axis]) / 2;
            var (from, speed) = (Vector3.Dot(offset, way), Vector3.Dot(ray.Direction, way));
            // Nearly parallel to these planes: the ray stays between them or outside, and a
            // division would be useless.
            if (MathF.Abs(speed) < 1e-7f)
            {
                if (MathF.Abs(from) > half)
                    return null;
                continue;
            }
            // With half 1, from -3 and speed 1 this gives 2 and 4; a negative speed swaps them.
            var (near, far) = ((-half - from) / speed, (half - from) / speed);
            if (near > far)
                (near, far) = (far, near);
            (enter, leave) = (MathF.Max(enter, near), MathF.Min(leave, far));
        }
        return enter <= leave ? enter : null;
    }
}
