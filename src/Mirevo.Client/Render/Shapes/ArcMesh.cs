namespace Mirevo.Client.Render;

/// <summary>A band along a circle of radius 1, with its middle to the right: how far something reaches.</summary>
public class ArcMesh : FlatMesh
{
    /// <summary>Wider ones close to a ring.</summary>
    const float Ring = 359;

    const float SmallestStep = 1;

    /// <summary>In degrees.</summary>
    public float Angle = 90;

    /// <summary>Smaller ones are rounder.</summary>
    public float AngleStep = 10;

    public UvDir Dir;
    public float ArcWidth = .1f;

    /// <summary>The band stays as wide when its node grows.</summary>
    public bool KeepArcWidthInWorld;

    /// <summary>Length in the world after which the texture repeats; 0 for once over the whole arc.</summary>
    public float UvRepeatWidth;

    public bool UseVertexColor;

    /// <summary>Share of the arc over which each end fades. Rings have no ends.</summary>
    public float FadeInRatio;

    /// <summary>From the first end to the last.</summary>
    public ColorRamp Color = new();

    (float Angle, float Scale) _built;

    protected override bool IsStale => base.IsStale || Angle != _built.Angle || KeepArcWidthInWorld && Node.Scale.X != _built.Scale;

    protected override void Build()
    {
        var scale = Node.Scale.X;
        _built = (Angle, scale);
        var half = Math.Min(1, ArcWidth / 2 / (KeepArcWidthInWorld ? scale : 1));
        var repeats = UvRepeatWidth > 0 ? scale * float.DegreesToRadians(Angle) / UvRepeatWidth : 1;
        if (Angle >= Ring)
            repeats = MathF.Round(repeats); // the ends must fit together
        var parts = Math.Max(1, (int)MathF.Ceiling(Angle / Math.Max(SmallestStep, AngleStep)));
        for (var i = 0; i <= parts; i++)
        {
            var share = (float)i / parts;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Angle * (share - .5f)));
            var (way, color) = (new Vector3(cos, sin, 0), UseVertexColor ? ColorAt(share) : ByteColor.White);
            AddVertex((1 - half) * way, Dir.Place(repeats * share, 0), color);
            AddVertex((1 + half) * way, Dir.Place(repeats * share, 1), color);
        }
        for (var first = 0; first < 2 * parts; first += 2)
        {
            AddTriangle(first, first + 2, first + 1);
            AddTriangle(first + 1, first + 2, first + 3);
        }
    }

    ByteColor ColorAt(float share)
    {
        var (color, toEnd) = (Color.At(share), Math.Min(share, 1 - share));
        return Angle < Ring && toEnd < FadeInRatio ? color.WithAlpha(color.A * toEnd / FadeInRatio) : color;
    }
}
