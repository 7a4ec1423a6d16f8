namespace Mirevo.Client.Render;

/// <summary>A slice of a circle of radius 1, with its middle to the right: a direction, or what is seen from a place.</summary>
public class SectorMesh : FlatMesh
{
    const float SmallestStep = 1, Least = 1e-5f, Middle = .01f;

    /// <summary>The two borders together may take this share of the slice.</summary>
    const float WidestEdge = .2f;

    /// <summary>In degrees.</summary>
    public float Angle = 90;

    /// <summary>Smaller ones are rounder.</summary>
    public float AngleStep = 10;

    /// <summary>Rings of the slice: more show the colours more exactly.</summary>
    public int RadiusPart = 1;

    /// <summary>Of the borders along the straight sides, which fade out.</summary>
    public float EdgeWidth;

    public UvDir Dir;

    /// <summary>From the middle of the circle to its rim.</summary>
    public ColorRamp Color = new();

    float _curAngle;

    protected override bool IsStale => base.IsStale || Angle != _curAngle;

    protected override void Build()
    {
        _curAngle = Angle;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Angle / 2));
        var edge = Math.Clamp(EdgeWidth, 0, WidestEdge * MathF.Abs(sin));
        var tip = edge > Least ? edge / MathF.Abs(sin) : 0; // moved along the middle, so that the borders are as wide everywhere
        var (rings, rays) = (Math.Max(1, RadiusPart), Math.Max(1, (int)MathF.Ceiling(Angle / Math.Max(SmallestStep, AngleStep))));
        for (var ray = 0; ray <= rays; ray++)
            AddRay(ray, rays, rings, tip);
        for (var ray = 0; ray < rays; ray++)
            AddSlice(ray * (rings + 1), rings);
        if (tip > 0)
            AddEdges(new Vector3(cos, sin, 0), rays * (rings + 1), rings);
    }

    void AddRay(int ray, int rays, int rings, float tip)
    {
        var angle = float.DegreesToRadians(Angle * ray / rays - Angle / 2);
        var (sin, cos) = MathF.SinCos(angle);
        var length = tip == 0 ? 1
            : MathF.Abs(sin) < Middle ? cos > 0 ? 1 - tip : 1 + tip
            : MathF.Sin(MathF.Abs(angle) - MathF.Asin(tip * MathF.Abs(sin))) / MathF.Abs(sin);
        var along = EdgeWidth + ray * (1 - 2 * EdgeWidth) / rays;
        for (var ring = 0; ring <= rings; ring++)
        {
            var share = (float)ring / rings;
            AddVertex(new Vector3(tip + cos * length * share, sin * length * share, 0),
                Dir.Place(along, tip + (1 - tip) * share), Color.At(share));
        }
    }

    /// <summary>Between a ray and the next.</summary>
    void AddSlice(int ray, int rings)
    {
        var next = ray + rings + 1;
        AddTriangle(ray, next + 1, ray + 1);
        for (var ring = 1; ring < rings; ring++)
        {
            AddTriangle(ray + ring, next + ring + 1, ray + ring + 1);
            AddTriangle(ray + ring, next + ring, next + ring + 1);
        }
    }

    /// <param name="corner">Where the upper side meets the rim.</param>
    /// <param name="lastRay">Its first vertex.</param>
    void AddEdges(Vector3 corner, int lastRay, int rings)
    {
        var (first, inside, outside) = (VertexCount, (ByteColor)Color.At(0).WithAlpha(0), (ByteColor)Color.At(1).WithAlpha(0));
        AddVertex(Vector3.Zero, Dir.Place(0, 0), inside);
        AddVertex(corner with { Y = -corner.Y }, Dir.Place(0, 1), outside);
        AddVertex(Vector3.Zero, Dir.Place(1, 0), inside);
        AddVertex(corner, Dir.Place(1, 1), outside);
        AddTriangle(first, 0, first + 1);
        AddTriangle(first + 1, 0, rings);
        AddTriangle(first + 2, lastRay, first + 3);
        AddTriangle(first + 3, lastRay, lastRay + rings);
    }
}
