using System.Collections;

namespace Mirevo.Engine;

/// <summary>All running routines.</summary>
static class Routines
{
    static readonly List<Routine> running = [];

    public static Routine? Start(Component owner, IEnumerator steps)
    {
        if (owner.IsDestroyed || !owner.Node.ActiveInTree)
        {
            Log.Warning($"{owner.GetType().Name} of '{owner.Node?.Path}' can't start a routine while its node is inactive.");
            return null;
        }
        var routine = new Routine(owner, steps);
        running.Add(routine);
        routine.Advance();
        return routine;
    }

    public static void Run() => Advance(endOfFrame: false);

    public static void RunEndOfFrame() => Advance(endOfFrame: true);

    public static void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Owner, owner))
                running[i].Stop();
    }

    public static void StopAll(Node node)
    {
        for (var i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Owner.Node, node))
                running[i].Stop();
    }

    static void Advance(bool endOfFrame)
    {
        var count = running.Count; // those started meanwhile have had their turn
        for (var i = 0; i < count; i++)
            if (!running[i].IsOver && running[i].WaitsForEndOfFrame == endOfFrame)
                running[i].Advance();
        running.RemoveAll(static routine => routine.IsOver);
    }
}
