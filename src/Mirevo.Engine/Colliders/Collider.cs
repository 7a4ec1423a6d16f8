namespace Mirevo.Engine;

/// <summary>A shape that rays hit. It follows its node at once; nothing else moves or stops it.</summary>
public abstract class Collider : Component
{
    static readonly List<Collider> _all = [];

    /// <summary>Middle of the shape in the node's space.</summary>
    public Vector3 Center { get => _center; set => _center = value; }

    [Authored] Vector3 _center;

    /// <summary>Finds what lies on a ray, nearest first. Where the buffer is too small, the farthest are left out.</summary>
    /// <param name="layers">One bit for each layer that can be hit.</param>
    /// <returns>How many hits the buffer holds.</returns>
    public static int RayCast(in Ray ray, float distance, int layers, Span<RayHit> hits)
    {
        var count = 0;
        foreach (var collider in _all)
        {
            if ((layers & 1 << collider.Node.Layer) == 0 || collider.Distance(ray) is not { } found || found > distance)
                continue;
            if (count == hits.Length)
            {
                if (count == 0 || hits[count - 1].Distance <= found)
                    continue;
                count--;
            }
            var place = count++;
            for (; place > 0 && hits[place - 1].Distance > found; place--)
                hits[place] = hits[place - 1];
            hits[place] = new RayHit(collider, ray.At(found), found);
        }
        return count;
    }

    /// <summary>The nearest hit.</summary>
    public static RayHit? RayCast(in Ray ray, float distance = float.PositiveInfinity, int layers = -1)
    {
        RayHit nearest = default;
        return RayCast(ray, distance, layers, new Span<RayHit>(ref nearest)) > 0 ? nearest : null;
    }

    /// <summary>To where the ray enters; 0 when it begins inside, none when it misses.</summary>
    protected abstract float? Distance(in Ray ray);

    protected override void HookEnable() => _all.Add(this);

    protected override void HookDisable() => _all.Remove(this);
}
