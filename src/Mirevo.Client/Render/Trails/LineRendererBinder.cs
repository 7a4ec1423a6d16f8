namespace Mirevo.Client.Render;

/// <summary>Stretches lines and effects between two nodes or points. An effect only begins when both are known.</summary>
public class LineRendererBinder : Component
{
    readonly List<Line> _rdrs = [];
    readonly List<Particles> _particles = [];
    Node? _start, _end;
    Vector3 _startPos, _endPos;
    bool _hasStart, _hasEnd, _isPlaying;

    public void SetStart(Node? node)
    {
        _start = node;
        SetStartPoint(node?.Position ?? _startPos);
    }

    /// <param name="point">In the world.</param>
    public void SetStart(Vector3 point)
    {
        _start = null;
        SetStartPoint(point);
    }

    /// <inheritdoc cref="SetStart(Node)"/>
    public void SetEnd(Node? node)
    {
        _end = node;
        SetEndPoint(node?.Position ?? _endPos);
    }

    /// <inheritdoc cref="SetStart(Vector3)"/>
    public void SetEnd(Vector3 point)
    {
        _end = null;
        SetEndPoint(point);
    }

    /// <summary>A node that is gone leaves its last place.</summary>
    public void Refresh()
    {
        if (_start is { IsDestroyed: false, ActiveInTree: true })
            _startPos = _start.Position;
        if (_end is { IsDestroyed: false, ActiveInTree: true })
            _endPos = _end.Position;
        foreach (var line in _rdrs)
            line.Set([_startPos, _endPos]);
        Node.Position = _particles.Count > 0 ? _startPos : Vector3.Zero;
        if (!_hasStart || !_hasEnd)
            return;
        foreach (var particles in _particles)
        {
            particles.FarEnd = _endPos;
            if (!_isPlaying)
                particles.Play();
        }
        _isPlaying = true;
    }

    protected override void HookWake()
    {
        Node.GetAllBelow(_rdrs, includeInactive: true);
        Node.GetAllBelow(_particles, includeInactive: true);
    }

    protected override void HookEnable()
    {
        (_start, _end, _hasStart, _hasEnd, _isPlaying) = (null, null, false, false, false);
        foreach (var particles in _particles)
            particles.Clear();
    }

    protected override void HookLateUpdate()
    {
        if (_hasStart || _hasEnd)
            Refresh();
    }

    void SetStartPoint(Vector3 point)
    {
        (_startPos, _hasStart) = (point, true);
        Refresh();
    }

    void SetEndPoint(Vector3 point)
    {
        (_endPos, _hasEnd) = (point, true);
        Refresh();
    }
}
