namespace Mirevo.Engine;

/// <summary>Soft discs under all figures that a camera sees, where no sun throws real shadows.</summary>
sealed class GroundShadows : IDrawn
{
    const float Radius = .43f, Height = .012f;

    /// <summary>Away from the light, in shares of the radius.</summary>
    static readonly Vector3 shift = new(.16f, 0, -.06f);

    static readonly ByteColor color = ((ByteColor)Palette.Of("ink").WithAlpha(.6f)).Multiplied();

    static readonly GroundShadows instance = new();

    /// <summary>Each once: a picture may be drawn in several strips.</summary>
    readonly HashSet<(SkinRenderer Figure, DrawView View)> seen = [];
    readonly QuadBatch quads = new();
    readonly Material material = new(ShaderList.Quads) { Texture = SoftDisc.Texture };

    static GroundShadows() => DrawList.World.Add(instance);

    int IDrawn.Layer => -1;
    int IDrawn.SortRank => SortLayers.RankOf(SortLayers.Default);
    int IDrawn.SortOrder => 0;
    int IDrawn.Queue => Shader.SeeThrough;

    /// <summary>A camera draws this figure, or shows its last picture once more.</summary>
    public static void Add(SkinRenderer figure, DrawView view)
    {
        if (figure.CastsShadows)
            instance.seen.Add((figure, view));
    }

    bool IDrawn.IsSeenBy(DrawView view) => true;

    float IDrawn.DistanceFrom(DrawView view) => 0;

    void IDrawn.Draw(DrawView view)
    {
        quads.Clear();
        foreach (var (figure, by) in seen)
        {
            if (!ReferenceEquals(by, view))
                continue;
            var radius = Radius * figure.Node.Scale.X;
            var place = figure.DrawnAt + shift * radius;
            var corners = quads.Add();
            corners[0] = new QuadVertex(new Vector3(place.X - radius, place.Y + Height, place.Z - radius), new Vector2(0, 0), color);
            corners[1] = new QuadVertex(new Vector3(place.X - radius, place.Y + Height, place.Z + radius), new Vector2(0, 1), color);
            corners[2] = new QuadVertex(new Vector3(place.X + radius, place.Y + Height, place.Z + radius), new Vector2(1, 1), color);
            corners[3] = new QuadVertex(new Vector3(place.X + radius, place.Y + Height, place.Z - radius), new Vector2(1, 0), color);
        }
        seen.Clear();
        quads.Draw(view, material);
    }
}
