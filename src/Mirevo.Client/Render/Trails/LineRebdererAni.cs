using System.Runtime.InteropServices;

namespace Mirevo.Client.Render;

/// <summary>A strand along the node's forward axis. Each point lags behind the one before it.</summary>
public class LineRebdererAni : Component
{
    const float SlowestWave = .001f;

    /// <summary>Number of points.</summary>
    public int lengthOfLineRenderer = 20;

    /// <summary>How far points jump about and swing, by axis.</summary>
    public Vector3 SuiJi, PingPong;

    /// <summary>How fast points follow, and the wave runs.</summary>
    public float GenSuiSpeed = 3, RaoDongSpeed = .1f;

    /// <summary>Grows with its node.</summary>
    public bool Scale = true;

    /// <summary>Length at size 1.</summary>
    public float DingDianJuli = 1;

    readonly List<Vector3> _points = [];
    Line? _line;

    /// <summary>One step.</summary>
    public void Refresh()
    {
        if (_line == null || lengthOfLineRenderer < 1)
            return;
        var size = Scale ? Math.Abs(Node.Scale.Z) : 1;
        var (first, reach) = (Node.Position, Node.Forward * DingDianJuli * size);
        var link = lengthOfLineRenderer > 1 ? reach / (lengthOfLineRenderer - 1) : default;
        while (_points.Count > lengthOfLineRenderer)
            _points.RemoveAt(_points.Count - 1);
        var (isNew, last) = (_points.Count == 0, _points.Count == 0 ? default : _points[^1]);
        while (_points.Count < lengthOfLineRenderer)
            _points.Add(isNew ? first + link * _points.Count : last);
        var (speed, share) = (RaoDongSpeed == 0 ? SlowestWave : RaoDongSpeed, Math.Clamp(Time.Delta * GenSuiSpeed, 0, 1));
        _points[0] = first;
        for (var i = 1; i < _points.Count; i++)
        {
            var wave = PingPong * (float)Math.Sin(Time.Now * speed + i) * Math.Min(1, size) * size;
            var jump = new Vector3(Around(SuiJi.X), Around(SuiJi.Y), Around(SuiJi.Z)) * size;
            _points[i] = Vector3.Lerp(_points[i], _points[i - 1] + link + Vector3.Transform(wave, Node.Rotation), share)
                + Vector3.Transform(jump, Node.Rotation);
        }
        _line.Set(CollectionsMarshal.AsSpan(_points));
    }

    protected override void HookWake()
    {
        _line = Get<Line>();
        if (_line != null)
            _line.InWorld = true;
    }

    protected override void HookEnable() => _points.Clear();

    protected override void HookLateUpdate() => Refresh();

    static float Around(float reach) => reach == 0 ? 0 : Rand.Shared.Range(-reach, reach);
}
