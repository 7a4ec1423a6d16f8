namespace Mirevo.Engine;

/// <summary>A ribbon through the places where its node has been.</summary>
public sealed class Trail : Renderer
{
    const int MostPoints = 64;

    [Authored] float time = .5f, startWidth = .2f, endWidth, widthFactor = 1, spacing = .1f;
    [Authored] Color startColor = Color.White, endColor = new(1, 1, 1, 0);
    [Authored] Curve? width;
    [Authored] ColorRamp? colors;

    /// <summary>Newest first; the first one moves along.</summary>
    readonly (Vector3 Place, float Born)[] places = new (Vector3, float)[MostPoints];
    readonly RibbonPoint[] points = new RibbonPoint[MostPoints];
    int count;

    /// <summary>Seconds that a place is kept.</summary>
    public float Time { get => time; set => time = value; }

    public float StartWidth { get => startWidth; set => startWidth = value; }
    public float EndWidth { get => endWidth; set => endWidth = value; }

    /// <summary>Of the whole ribbon.</summary>
    public float WidthFactor { get => widthFactor; set => widthFactor = value; }

    /// <summary>Takes the place of the two widths: from the newest place (0) to the oldest (1).</summary>
    public Curve? Width { get => width; set => width = value; }

    public Color StartColor { get => startColor; set => startColor = value; }
    public Color EndColor { get => endColor; set => endColor = value; }

    /// <summary>Takes the place of the two colours.</summary>
    public ColorRamp? Colors { get => colors; set => colors = value; }

    /// <summary>The least way between two places that are kept.</summary>
    public float Spacing { get => spacing; set => spacing = value; }

    public int Count => count;

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Node.Position, default);
            for (var i = 0; i < count; i++)
                bounds = bounds.With(places[i].Place);
            return bounds with { Size = bounds.Size + new Vector3(startWidth * widthFactor) };
        }
    }

    public override int Queue => SharedMaterial?.Queue ?? Shader.Blended;

    /// <summary>Forgets all places. After a jump the next one is where the node is then: no streak crosses the board.</summary>
    public void Clear() => count = 0;

    public override bool IsSeenBy(DrawView view) => count > 1 && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        for (var i = 0; i < count; i++)
        {
            var share = i / (count - 1f);
            var thick = widthFactor * (width?.At(share) ?? float.Lerp(startWidth, endWidth, share));
            points[i] = new RibbonPoint(places[i].Place, thick, colors?.At(share) ?? Color.Lerp(startColor, endColor, share));
        }
        Ribbon.Draw(view, points.AsSpan(0, count), SharedMaterial);
    }

    protected override void HookEnable()
    {
        Clear();
        base.HookEnable();
    }

    protected override void HookBeforeDraw()
    {
        var (place, now) = (Node.Position, Engine.Time.Now);
        while (count > 0 && now - places[count - 1].Born > time)
            count--;
        if (count < 2 || Vector3.DistanceSquared(places[1].Place, place) > spacing * spacing)
        {
            count = Math.Min(count + 1, MostPoints);
            Array.Copy(places, 0, places, 1, count - 1);
        }
        places[0] = (place, now);
    }
}
