namespace Mirevo.Client.Battle;

/// <summary>Knows where one can walk: on all meshes of nodes with a certain tag, as far as they lie in a box around this one.</summary>
public class NavMeshBake : Component
{
    /// <summary>Upward part of the direction of a triangle. Steeper ones are walls.</summary>
    const float LeastUp = .7f;

    public string NavmeshTagName = "NavMesh";

    public Vector3 Size = new(10, 2, 10);

    readonly List<(Vector3 A, Vector3 B, Vector3 C)> _navMesh = [];

    /// <summary>To be called when a board has been laid out. Replaces what was found before.</summary>
    public void Bake()
    {
        _navMesh.Clear();
        foreach (var root in Scenes.Roots)
            foreach (var filter in root.GetAllBelow<MeshFilter>())
                if (filter.Node.Tag == NavmeshTagName && filter.SharedMesh is { IsDestroyed: false, IsReadable: true } mesh)
                    Add(mesh, filter.Node.Matrix);
    }

    /// <returns>Height of the ground below or above a place; null where there is none.</returns>
    public float? GroundAt(Vector3 place)
    {
        if (!IsInside(place))
            return null;
        foreach (var (a, b, c) in _navMesh)
        {
            var (ab, ac, to) = (b - a, c - a, place - a);
            var area = ab.X * ac.Z - ab.Z * ac.X;
            var (u, v) = ((to.X * ac.Z - to.Z * ac.X) / area, (ab.X * to.Z - ab.Z * to.X) / area);
            var ground = place with { Y = a.Y + u * ab.Y + v * ac.Y };
            if (u >= 0 && v >= 0 && u + v <= 1 && IsInside(ground))
                return ground.Y;
        }
        return null;
    }

    bool IsInside(Vector3 place)
    {
        var away = Vector3.Abs(place - Node.Position);
        return away.X <= Size.X / 2 && away.Y <= Size.Y / 2 && away.Z <= Size.Z / 2;
    }

    void Add(Mesh mesh, in Matrix4x4 toWorld)
    {
        for (var i = 0; i + 2 < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (Corner(i, toWorld), Corner(i + 1, toWorld), Corner(i + 2, toWorld));
            if (MathF.Abs(Vector3.Normalize(Vector3.Cross(b - a, c - a)).Y) >= LeastUp)
                _navMesh.Add((a, b, c));
        }

        Vector3 Corner(int index, in Matrix4x4 toWorld) => Vector3.Transform(mesh.Positions[mesh.Triangles[index]], toWorld);
    }
}
