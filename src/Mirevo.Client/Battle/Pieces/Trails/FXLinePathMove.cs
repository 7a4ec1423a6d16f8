namespace Mirevo.Client.Battle;

/// <summary>Moves along the points of a line: round and round, or to and fro.</summary>
public class FXLinePathMove : Component
{
    public Line? LineRender;

    /// <summary>Where it rests when it does not move: 0 is the first point, 1 the second.</summary>
    public float OrginRatio;

    /// <summary>Points per second.</summary>
    public float MoveSpeed;
    public bool IsPingPang;

    /// <summary>Only shown while there is a line.</summary>
    public List<Node> AutoCloseObjs = [];

    int _index, _lastIndex, _dir = 1;
    float _progress;

    protected override void HookEnable()
    {
        (_index, _lastIndex, _progress) = (0, 0, 0);
        if (ShowParts())
            Rest();
    }

    protected override void HookUpdate()
    {
        if (!ShowParts())
            return;
        if (MoveSpeed <= 0)
        {
            Rest();
            return;
        }
        _progress += Time.Delta * MoveSpeed;
        Place(_lastIndex, _index, Math.Min(_progress, 1));
        if (_progress >= 1)
            Next(LineRender!.Count);
    }

    bool ShowParts()
    {
        var isShown = LineRender is { IsDestroyed: false, Count: > 0 };
        foreach (var part in AutoCloseObjs)
            if (part != Node)
                part.SetActive(isShown);
        return isShown;
    }

    void Rest() => Place(0, Math.Min(1, LineRender!.Count - 1), OrginRatio);

    void Place(int from, int to, float share)
    {
        var (start, end) = (LineRender!.Get(Math.Min(from, LineRender.Count - 1)), LineRender.Get(Math.Min(to, LineRender.Count - 1)));
        Node.Position = start + (end - start) * share;
        if (end != start)
            Node.Rotation = Facing.Along(end - start);
    }

    void Next(int count)
    {
        (_progress, _lastIndex) = (0, _index);
        if (!IsPingPang)
        {
            _index = (_index + 1) % count;
            if (_index == 0)
                Node.Position = LineRender!.Get(0);
            return;
        }
        _index = Math.Clamp(_index + _dir, 0, count - 1);
        if (_index >= count - 1 || _index <= 0)
            _dir = -_dir;
    }
}
