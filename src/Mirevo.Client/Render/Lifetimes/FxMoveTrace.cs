using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>Flies its object to a node and leaves it there.</summary>
public class FxMoveTrace : Component
{
    FlightTrace _flight;

    /// <param name="time">Seconds.</param>
    /// <returns>Null without an object.</returns>
    public static FxMoveTrace? StartTrace(Node? source, Node target, float time)
    {
        var trace = source?.GetOrAdd<FxMoveTrace>();
        trace?.InitTrace(target, time);
        return trace;
    }

    public void InitTrace(Node target, float time)
    {
        _flight = new(Node.Position, target, target.Position, time);
        Scheduler.Instance.StartRoutine(OnUpdate());
    }

    /// <summary>Ends early if the object goes back to its pool.</summary>
    public IEnumerator OnUpdate()
    {
        while (!IsDestroyed && !_flight.IsOver && (Node.ActiveSelf || Node.Parent != SceneObjectPoolMgr.Instance.Node))
        {
            _flight.Step(Node, Time.Delta);
            yield return null;
        }
    }
}
