namespace Mirevo.Client.Render;

/// <summary>Flies its object somewhere and hides it there. Whoever let it fly gives it back.</summary>
public class TraceDestroyObject : Component
{
    FlightTrace _flight;

    /// <param name="time">Seconds.</param>
    /// <returns>Null without an object.</returns>
    public static TraceDestroyObject? StartTrace(Node? source, Node? target, float time)
    {
        var trace = source?.GetOrAdd<TraceDestroyObject>();
        trace?.InitTrace(target, time);
        return trace;
    }

    /// <inheritdoc cref="StartTrace(Node, Node, float)"/>
    public static TraceDestroyObject? StartTrace(Node? source, Vector3 targetPos, float time)
    {
        var trace = source?.GetOrAdd<TraceDestroyObject>();
        trace?.InitTrace(targetPos, time);
        return trace;
    }

    public void InitTrace(Node? target, float time) => Begin(target, target?.Position ?? default, time);

    public void InitTrace(Vector3 targetPos, float time) => Begin(null, targetPos, time);

    public void DoDestroy() => Node.SetActive(false);

    protected override void HookLateUpdate() => _flight.Step(Node, Time.Delta);

    /// <summary>Also for a flight that is cut off: nothing of it may reach the object's next use.</summary>
    protected override void HookDisable()
    {
        CancelCalls(DoDestroy);
        this.Destroy();
    }

    void Begin(Node? target, Vector3 end, float time)
    {
        _flight = new(Node.Position, target, end, time);
        CancelCalls(DoDestroy);
        CallLater(DoDestroy, time);
    }
}
