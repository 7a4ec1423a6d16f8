namespace Mirevo.Engine;

/// <summary>Soft discs under all figures that a camera sees, where no sun throws real shadows.</summary>
sealed class GroundShadows : IDrawn
{
    const float Radius = .43f, Height = .012f;

    /// <summary>Away from the light, in shares of the radius.</summary>
    static readonly Vector3 _shift = new(.16f, 0, -.06f);

    static readonly ByteColor _color = ((ByteColor)Palette.Of("ink").WithAlpha(.6f)).Multiplied();

    static readonly GroundShadows _instance = new();

    /// <summary>Each once: a picture may be drawn in several strips.</summary>
    readonly HashSet<(SkinRenderer Figure, DrawView View)> _seen = [];
    readonly QuadBatch _quads = new();
    readonly Material _material = new(ShaderList.Quads) { Texture = SoftDisc.Texture };

    static GroundShadows() => DrawList.World.Add(_instance);

    int IDrawn.Layer => -1;
    int IDrawn.SortRank => SortLayers.RankOf(SortLayers.Default);
    int IDrawn.SortOrder => 0;
    int IDrawn.Queue => Shader.SeeThrough;

    /// <summary>A camera draws this figure, or shows its last picture once more.</summary>
    public static void Add(SkinRenderer figure, DrawView view)
    {
        if (figure.CastsShadows)
            _instance._seen.Add((figure, view));
    }

    bool IDrawn.IsSeenBy(DrawView view) => true;

    float IDrawn.DistanceFrom(DrawView view) => 0;

    void IDrawn.Draw(DrawView view)
    {
        _quads.Clear();
        foreach (var (figure, by) in _seen)
        {
            if (!ReferenceEquals(by, view))
                continue;
            var radius = Radius * figure.Node.Scale.X;
            var place = figure.DrawnAt + _shift * radius;
            var corners = _quads.Add();
            corners[0] = new QuadVertex(new Vector3(place.X - radius, place.Y + Height, place.Z - radius), new Vector2(0, 0), _color);
            corners[1] = new QuadVertex(new Vector3(place.X - radius, place.Y + Height, place.Z + radius), new Vector2(0, 1), _color);
            corners[2] = new QuadVertex(new Vector3(place.X + radius, place.Y + Height, place.Z + radius), new Vector2(1, 1), _color);
            corners[3] = new QuadVertex(new Vector3(place.X + radius, place.Y + Height, place.Z - radius), new Vector2(1, 0), _color);
        }
        _seen.Clear();
        _quads.Draw(view, _material);
    }
}
