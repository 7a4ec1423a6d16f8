namespace Mirevo.Engine;

/// <summary>A ribbon through points that code sets.</summary>
public sealed class Line : Renderer
{
    [Authored] Vector3[] places = [];
    [Authored] float startWidth = .1f, endWidth = .1f, widthFactor = 1;
    [Authored] Color startColor = Color.White, endColor = Color.White;
    [Authored] bool inWorld = true;

    RibbonPoint[] points = [];

    /// <summary>Number of its points; new ones lie at (0, 0, 0).</summary>
    public int Count
    {
        get => places.Length;
        set
        {
            if (value != places.Length)
                Array.Resize(ref places, value);
        }
    }

    public float StartWidth { get => startWidth; set => startWidth = value; }
    public float EndWidth { get => endWidth; set => endWidth = value; }
    public float WidthFactor { get => widthFactor; set => widthFactor = value; }
    public Color StartColor { get => startColor; set => startColor = value; }
    public Color EndColor { get => endColor; set => endColor = value; }

    /// <summary>Whether points are places in the world or in the node's space.</summary>
    public bool InWorld { get => inWorld; set => inWorld = value; }

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(places.Length > 0 ? PlaceOf(0) : Node.Position, default);
            for (var i = 1; i < places.Length; i++)
                bounds = bounds.With(PlaceOf(i));
            return bounds with { Size = bounds.Size + new Vector3(MathF.Max(startWidth, endWidth) * widthFactor) };
        }
    }

    public override int Queue => SharedMaterial?.Queue ?? Shader.Blended;

    public Vector3 Get(int index) => places[index];

    public void Set(int index, Vector3 place) => places[index] = place;

    public void Set(ReadOnlySpan<Vector3> all)
    {
        Count = all.Length;
        all.CopyTo(places);
    }

    public override bool IsSeenBy(DrawView view) => places.Length > 1 && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        if (points.Length != places.Length)
            points = new RibbonPoint[places.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var share = i / (points.Length - 1f);
            points[i] =
                new RibbonPoint(PlaceOf(i), widthFactor * float.Lerp(startWidth, endWidth, share), Color.Lerp(startColor, endColor, share));
        }
        Ribbon.Draw(view, points, SharedMaterial);
    }

    Vector3 PlaceOf(int index) => inWorld ? places[index] : Node.PointToWorld(places[index]);
}
