namespace Mirevo.Client.Render;

/// <summary>Takes an object to a node, or to where that was last, lagging a little behind the straight way.</summary>
struct FlightTrace(Vector3 start, Node? target, Vector3 end, float time)
{
    /// <summary>Share of the way to its ideal place that is made up in a sixtieth of a second.</summary>
    const float Pull = .5f, PullRate = 60;

    float _passed;

    public readonly bool IsOver => _passed >= time;

    public void Step(Node moved, float elapsed)
    {
        _passed += elapsed;
        if (target != null)
            end = target.Position;
        var ideal = Vector3.Lerp(start, end, time > 0 ? Math.Clamp(_passed / time, 0, 1) : 1);
        var step = (ideal - moved.Position) * (1 - MathF.Pow(1 - Pull, elapsed * PullRate));
        moved.Position += step;
        moved.LocalRotation = Node.Looking(step, Vector3.UnitY);
    }
}
