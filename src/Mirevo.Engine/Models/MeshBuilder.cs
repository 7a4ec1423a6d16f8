namespace Mirevo.Engine;

/// <summary>Collects shapes on bones into one mesh with shared vertices. What bends a little looks round, edges stay edges.</summary>
sealed class MeshBuilder
{
    const float SmallestArea = 1e-13f;

    /// <summary>Points nearer than half a thousandth are one.</summary>
    const float Grid = 2000;

    /// <summary>Cosine of the angle at which an edge stays an edge.</summary>
    const float Sharp = .45f;

    readonly record struct Spot(int X, int Y, int Z, int Bone);

    readonly record struct Corner(Vector3 Place, int Bone, ByteColor Color, Vector3 FacetNormal, Vector3 OwnNormal)
    {
        public Spot Spot { get; } =
            new((int)MathF.Round(Place.X * Grid), (int)MathF.Round(Place.Y * Grid), (int)MathF.Round(Place.Z * Grid), Bone);
    }

    readonly List<Corner> _corners = [];

    /// <summary>Indices so far.</summary>
    public int Count => _corners.Count;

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
            if (normal.LengthSquared() < SmallestArea)
                continue;
            normal = Vector3.Normalize(normal);
            Add(a, placeA, toBone);
            Add(b, placeB, toBone);
            Add(c, placeC, toBone);

            void Add(ShapePoint point, Vector3 place, in Matrix4x4 matrix)
            {
                var own = point.Normal == default ? default : Flipped(Vector3.Normalize(Vector3.TransformNormal(point.Normal, matrix)));
                _corners.Add(new Corner(place, bone, Color.Lerp(lower, upper, point.Fade), normal, own));
            }
        }

        Vector3 PlaceOf(ShapePoint point, in Matrix4x4 matrix) => Flipped(Vector3.Transform(point.Place, matrix)) + rest;

        Vector3 Flipped(Vector3 vector) => mirrored ? vector with { X = -vector.X } : vector;
    }

    public Mesh Build(string name)
    {
        var around = new Dictionary<Spot, List<Vector3>>();
        for (var i = 0; i < _corners.Count; i++)
        {
            if (!around.TryGetValue(_corners[i].Spot, out var faces))
                around.Add(_corners[i].Spot, faces = []);
            faces.Add(_corners[i].FacetNormal * AngleAt(i));
        }
        var known = new Dictionary<(Spot, ByteColor, Vector3), int>();
        var vertices = new List<(Corner Corner, Vector3 Normal)>();
        var triangles = new int[_corners.Count];
        for (var i = 0; i < _corners.Count; i++)
        {
            var corner = _corners[i];
            var normal = Coarse(corner.OwnNormal != default ? corner.OwnNormal : Sum(around[corner.Spot], corner.FacetNormal, Sharp));
            if (!known.TryGetValue((corner.Spot, corner.Color, normal), out var index))
            {
                known.Add((corner.Spot, corner.Color, normal), index = vertices.Count);
                vertices.Add((corner, normal));
            }
            triangles[i] = index;
        }
        return new Mesh
        {
            Name = name,
            Positions = [.. vertices.Select(static vertex => vertex.Corner.Place)],
            Normals = [.. vertices.Select(static vertex => vertex.Normal)],
            Outwards = [.. vertices.Select(vertex => Sum(around[vertex.Corner.Spot], vertex.Normal))],
            Colors = [.. vertices.Select(static vertex => vertex.Corner.Color)],
            Bones = [.. vertices.Select(static vertex => (float)vertex.Corner.Bone)],
            Triangles = triangles,
        };
    }

    /// <summary>How much of the way around a corner its triangle takes: then it doesn't matter how faces are cut into triangles.</summary>
    float AngleAt(int index)
    {
        var first = index / 3 * 3;
        var (at, b, c) = (_corners[index].Place, _corners[first + (index + 1) % 3].Place, _corners[first + (index + 2) % 3].Place);
        return MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(b - at), Vector3.Normalize(c - at)), -1, 1));
    }

    /// <summary>Where the faces around a point look together.</summary>
    /// <param name="own">If they have no common way.</param>
    /// <param name="sharp">Leaves out those that turn further away from this one than this cosine says.</param>
    static Vector3 Sum(List<Vector3> faces, Vector3 own, float sharp = -1)
    {
        var sum = Vector3.Zero;
        foreach (var face in faces)
            if (sharp < 0 || Vector3.Dot(face, own) > sharp * face.Length())
                sum += face;
        return sum.LengthSquared() > 1e-6f ? Vector3.Normalize(sum) : own;
    }

    /// <summary>Neighbours that differ by less share a vertex.</summary>
    static Vector3 Coarse(Vector3 normal) => new(MathF.Round(normal.X, 2), MathF.Round(normal.Y, 2), MathF.Round(normal.Z, 2));
}
