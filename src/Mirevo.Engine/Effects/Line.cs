namespace Mirevo.Engine;

/// <summary>A ribbon through points that code sets.</summary>
public sealed class Line : Renderer
{
    [Authored] Vector3[] _places = [];
    [Authored] float _startWidth = .1f, _endWidth = .1f, _widthFactor = 1;
    [Authored] Color _startColor = Color.White, _endColor = Color.White;
    [Authored] bool _inWorld = true;

    RibbonPoint[] _points = [];

    /// <summary>Number of its points; new ones lie at (0, 0, 0).</summary>
    public int Count
    {
        get => _places.Length;
        set
        {
            if (value != _places.Length)
                Array.Resize(ref _places, value);
        }
    }

    public float StartWidth { get => _startWidth; set => _startWidth = value; }
    public float EndWidth { get => _endWidth; set => _endWidth = value; }
    public float WidthFactor { get => _widthFactor; set => _widthFactor = value; }
    public Color StartColor { get => _startColor; set => _startColor = value; }
    public Color EndColor { get => _endColor; set => _endColor = value; }

    /// <summary>Whether points are places in the world or in the node's space.</summary>
    public bool InWorld { get => _inWorld; set => _inWorld = value; }

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(_places.Length > 0 ? PlaceOf(0) : Node.Position, default);
            for (var i = 1; i < _places.Length; i++)
                bounds = bounds.With(PlaceOf(i));
            return bounds with { Size = bounds.Size + new Vector3(MathF.Max(_startWidth, _endWidth) * _widthFactor) };
        }
    }

    public override int Queue => SharedMaterial?.Queue ?? Shader.Blended;

    public Vector3 Get(int index) => _places[index];

    public void Set(int index, Vector3 place) => _places[index] = place;

    public void Set(ReadOnlySpan<Vector3> all)
    {
        Count = all.Length;
        all.CopyTo(_places);
    }

    public override bool IsSeenBy(DrawView view) => _places.Length > 1 && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        if (_points.Length != _places.Length)
            _points = new RibbonPoint[_places.Length];
        for (var i = 0; i < _points.Length; i++)
        {
            var share = i / (_points.Length - 1f);
            var width = _widthFactor * float.Lerp(_startWidth, _endWidth, share);
            _points[i] = new RibbonPoint(PlaceOf(i), width, Color.Lerp(_startColor, _endColor, share));
        }
        Ribbon.Draw(view, _points, SharedMaterial);
    }

    Vector3 PlaceOf(int index) => _inWorld ? _places[index] : Node.PointToWorld(_places[index]);
}
