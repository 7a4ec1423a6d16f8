using System.Collections;

namespace Mirevo.Engine;

/// <summary>All running routines.</summary>
static class Routines
{
    static readonly List<Routine> _running = [];

    public static Routine? Start(Component owner, IEnumerator steps)
    {
        if (owner.IsDestroyed || !owner.Node.ActiveInTree)
        {
            Log.Warning($"{owner.GetType().Name} of '{owner.Node?.Path}' can't start a routine while its node is inactive.");
            return null;
        }
        var routine = new Routine(owner, steps);
        _running.Add(routine);
        routine.Advance();
        return routine;
    }

    public static void Run() => Advance(endOfFrame: false);

    public static void RunEndOfFrame() => Advance(endOfFrame: true);

    public static void StopAll(Component owner)
    {
        for (var i = 0; i < _running.Count; i++)
            if (ReferenceEquals(_running[i].Owner, owner))
                _running[i].Stop();
    }

    public static void StopAll(Node node)
    {
        for (var i = 0; i < _running.Count; i++)
            if (ReferenceEquals(_running[i].Owner.Node, node))
                _running[i].Stop();
    }

    static void Advance(bool endOfFrame)
    {
        var count = _running.Count; // those started meanwhile have had their turn
        for (var i = 0; i < count; i++)
            if (!_running[i].IsOver && _running[i].WaitsForEndOfFrame == endOfFrame)
                _running[i].Advance();
        _running.RemoveAll(static routine => routine.IsOver);
    }
}
