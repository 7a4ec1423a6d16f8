namespace Mirevo.Client.Battle;

/// <summary>A curved line from a piece to where it would go.</summary>
sealed class DragArrow
{
    const int Points = 16;
    const float Height = .9f, Width = .16f;

    readonly Vector3[] _points = new Vector3[Points];
    Line? _line;

    public void Show(Node from, Node to)
    {
        if (_line == null)
        {
            _line = new Node("drag arrow").Add<Line>();
            (_line.StartWidth, _line.EndWidth) = (Width / 2, Width);
            _line.StartColor = _line.EndColor = Palette.Of("lantern").WithAlpha(.75f);
        }
        var (start, end) = (from.Position, to.Position);
        for (var i = 0; i < Points; i++)
        {
            var way = i / (Points - 1f);
            _points[i] = Vector3.Lerp(start, end, way) + new Vector3(0, .1f + Height * 4 * way * (1 - way), 0);
        }
        _line.Set(_points);
        _line.Node.SetActive(true);
    }

    public void Hide() => _line?.Node.SetActive(false);

    public void End() => _line?.Node.Destroy();
}
