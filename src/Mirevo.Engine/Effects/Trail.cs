namespace Mirevo.Engine;

/// <summary>A ribbon through the places where its node has been.</summary>
public sealed class Trail : Renderer
{
    const int MostPoints = 64;

    [Authored] float _time = .5f, _startWidth = .2f, _endWidth, _widthFactor = 1, _spacing = .1f;
    [Authored] Color _startColor = Color.White, _endColor = new(1, 1, 1, 0);
    [Authored] Curve? _width;
    [Authored] ColorRamp? _colors;

    /// <summary>Newest first; the first one moves along.</summary>
    readonly (Vector3 Place, double Born)[] _places = new (Vector3, double)[MostPoints];
    readonly RibbonPoint[] _points = new RibbonPoint[MostPoints];
    int _count;

    /// <summary>Seconds that a place is kept.</summary>
    public float Time { get => _time; set => _time = value; }

    public float StartWidth { get => _startWidth; set => _startWidth = value; }
    public float EndWidth { get => _endWidth; set => _endWidth = value; }

    /// <summary>Of the whole ribbon.</summary>
    public float WidthFactor { get => _widthFactor; set => _widthFactor = value; }

    /// <summary>Takes the place of the two widths: from the newest place (0) to the oldest (1).</summary>
    public Curve? Width { get => _width; set => _width = value; }

    public Color StartColor { get => _startColor; set => _startColor = value; }
    public Color EndColor { get => _endColor; set => _endColor = value; }

    /// <summary>Takes the place of the two colours.</summary>
    public ColorRamp? Colors { get => _colors; set => _colors = value; }

    /// <summary>The least way between two places that are kept.</summary>
    public float Spacing { get => _spacing; set => _spacing = value; }

    public int Count => _count;

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Node.Position, default);
            for (var i = 0; i < _count; i++)
                bounds = bounds.With(_places[i].Place);
            return bounds with { Size = bounds.Size + new Vector3(_startWidth * _widthFactor) };
        }
    }

    public override int Queue => SharedMaterial?.Queue ?? Shader.Blended;

    /// <summary>Forgets all places. After a jump the next one is where the node is then: no streak crosses the board.</summary>
    public void Clear() => _count = 0;

    public override bool IsSeenBy(DrawView view) => _count > 1 && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        for (var i = 0; i < _count; i++)
        {
            var share = i / (_count - 1f);
            var thick = _widthFactor * (_width?.At(share) ?? float.Lerp(_startWidth, _endWidth, share));
            _points[i] = new RibbonPoint(_places[i].Place, thick, _colors?.At(share) ?? Color.Lerp(_startColor, _endColor, share));
        }
        Ribbon.Draw(view, _points.AsSpan(0, _count), SharedMaterial);
    }

    protected override void HookEnable()
    {
        Clear();
        base.HookEnable();
    }

    protected override void HookBeforeDraw()
    {
        var (place, now) = (Node.Position, Engine.Time.Now);
        while (_count > 0 && now - _places[_count - 1].Born > _time)
            _count--;
        if (_count < 2 || Vector3.DistanceSquared(_places[1].Place, place) > _spacing * _spacing)
        {
            _count = Math.Min(_count + 1, MostPoints);
            Array.Copy(_places, 0, _places, 1, _count - 1);
        }
        _places[0] = (place, now);
    }
}
