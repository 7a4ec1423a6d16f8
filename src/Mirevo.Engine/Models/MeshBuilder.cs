namespace Mirevo.Engine;

/// <summary>Collects shapes on bones into one mesh with shared vertices. Facets come from the program; the normals here are smooth.</summary>
sealed class MeshBuilder
{
    const float SmallestArea = 1e-13f;

    /// <summary>Points nearer than half a thousandth are one.</summary>
    const float Grid = 2000;

    readonly record struct Spot(int X, int Y, int Z, int Bone);

    readonly record struct Corner(Vector3 Place, int Bone, ByteColor Color, Vector3 FacetNormal, Vector3 OwnNormal)
    {
        public Spot Spot { get; } = new((int)MathF.Round(Place.X * Grid), (int)MathF.Round(Place.Y * Grid), (int)MathF.Round(Place.Z * Grid), Bone);
    }

    readonly List<Corner> corners = [];

    /// <summary>Indices so far.</summary>
    public int Count => corners.Count;

    /// <param name="toBone">From the shape's space to the bone's.</param>
    /// <param name="rest">Where the bone rests in the model.</param>
    /// <param name="mirrored">Turned over to the other side of the bone.</param>
    public void Add(Shape shape, in Matrix4x4 toBone, int bone, Vector3 rest, Color lower, Color upper, bool mirrored)
    {
        for (var i = 0; i < shape.Points.Count; i += 3)
        {
            var (a, b, c) = (shape.Points[i], shape.Points[i + (mirrored ? 2 : 1)], shape.Points[i + (mirrored ? 1 : 2)]);
            var (placeA, placeB, placeC) = (PlaceOf(a, toBone), PlaceOf(b, toBone), PlaceOf(c, toBone));
            var normal = Vector3.Cross(placeB - placeA, placeC - placeA);
            if (normal.LengthSquared() < SmallestArea) continue;
            normal = Vector3.Normalize(normal);
            Add(a, placeA, toBone);
            Add(b, placeB, toBone);
            Add(c, placeC, toBone);

            void Add(ShapePoint point, Vector3 place, in Matrix4x4 matrix)
            {
                var own = point.Normal == default ? default : Flipped(Vector3.Normalize(Vector3.TransformNormal(point.Normal, matrix)));
                corners.Add(new Corner(place, bone, Color.Lerp(lower, upper, point.Fade), normal, own));
            }
        }

        Vector3 PlaceOf(ShapePoint point, in Matrix4x4 matrix) => Flipped(Vector3.Transform(point.Place, matrix)) + rest;

        Vector3 Flipped(Vector3 vector) => mirrored ? vector with { X = -vector.X } : vector;
    }

    public Mesh Build(string name)
    {
        var smooth = new Dictionary<Spot, Vector3>();
        foreach (var corner in corners)
            if (corner.OwnNormal == default) smooth[corner.Spot] = smooth.GetValueOrDefault(corner.Spot) + corner.FacetNormal;

        var known = new Dictionary<(Spot, ByteColor, Vector3), int>();
        var vertices = new List<Corner>();
        var triangles = new int[corners.Count];
        for (var i = 0; i < corners.Count; i++)
        {
            var corner = corners[i];
            if (!known.TryGetValue((corner.Spot, corner.Color, corner.OwnNormal), out var index))
            {
                known.Add((corner.Spot, corner.Color, corner.OwnNormal), index = vertices.Count);
                vertices.Add(corner);
            }
            triangles[i] = index;
        }
        var facets = GiveFacets(vertices, triangles);
        return new Mesh
        {
            Name = name,
            Facets = facets,
            Positions = [.. vertices.Select(static vertex => vertex.Place)],
            Normals = [.. vertices.Select(vertex => NormalOf(vertex, smooth))],
            Colors = [.. vertices.Select(static vertex => vertex.Color)],
            Bones = [.. vertices.Select(static vertex => (float)vertex.Bone)],
            Triangles = triangles,
        };
    }

    /// <summary>Turns triangles until each ends in a vertex that no other one ends in; where that fails the vertex is doubled.</summary>
    static Vector3[] GiveFacets(List<Corner> vertices, int[] triangles)
    {
        var facets = new List<Vector3>(new Vector3[vertices.Count]);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            for (var turn = 0; turn < 2 && facets[c] != default; turn++) (a, b, c) = (c, a, b);
            if (facets[c] != default)
            {
                vertices.Add(vertices[c]);
                facets.Add(default);
                c = vertices.Count - 1;
            }
            facets[c] = Vector3.Normalize(Vector3.Cross(vertices[b].Place - vertices[a].Place, vertices[c].Place - vertices[a].Place));
            (triangles[i], triangles[i + 1], triangles[i + 2]) = (a, b, c);
        }
        return [.. facets];
    }

    static Vector3 NormalOf(in Corner corner, Dictionary<Spot, Vector3> smooth)
    {
        if (corner.OwnNormal != default) return corner.OwnNormal;
        var sum = smooth[corner.Spot];
        return sum.LengthSquared() > 1e-8f ? Vector3.Normalize(sum) : corner.FacetNormal;
    }
}
