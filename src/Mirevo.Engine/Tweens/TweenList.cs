/*
 * Holds the running, paused and kept tweens and steps them once a frame. Killing only marks a run
 * as dead, so its index stays valid while a loop or a callback is at work. RemoveEnded alone takes
 * runs out, after the steps, and hands them back to their pools.
 */
namespace Mirevo.Engine;

/// <summary>All tweens that have not ended, oldest first.</summary>
static class TweenList
{
    static readonly List<TweenRun> _runs = [];

    static TweenList() => Frame.On(FrameStep.Tweens, Advance);

    public static int Count => _runs.Count;

    public static void Add(TweenRun run) => _runs.Add(run);

    public static TweenRun? Find(object target)
    {
        foreach (var run in _runs)
            if (!run.IsDead && !run.IsOwned && run.Concerns(target))
                return run;
        return null;
    }

    /// <summary>Tweens of a target, or with an id.</summary>
    public static void Kill(object key, bool byId, bool complete)
    {
        // The count is taken first, so tweens that a completion callback starts for the same key
        // survive.
        for (int i = 0, count = _runs.Count; i < count; i++)
        {
            var run = _runs[i];
            if (run.IsDead || run.IsOwned || !(byId ? Equals(run.Id, key) : run.Concerns(key)))
                continue;
            var turn = run.Turn;
            if (complete)
                run.Complete();
            // Complete mostly ends the run itself, which raises Turn. A kept, endless or restarted
            // one still has its old Turn and is ended here.
            if (turn == run.Turn)
                run.Kill();
        }
    }

    public static void KillAll()
    {
        foreach (var run in _runs)
            if (!run.IsDead && !run.IsOwned)
                run.Kill();
    }

    /// <summary>Those that are made meanwhile have their first step in the next frame.</summary>
    static void Advance()
    {
        for (int i = 0, count = _runs.Count; i < count; i++)
        {
            var run = _runs[i];
            if (run.IsDead || run.IsOwned)
                continue;
            // A getter, setter or callback that throws ends its own tween; the others still get
            // their step.
            try
            {
                run.Advance();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"Tween of {run.Target ?? run.Id ?? "a value"}, which ends here");
                run.Kill();
            }
        }
        RemoveEnded();
    }

    static void RemoveEnded()
    {
        var kept = 0;
        for (var i = 0; i < _runs.Count; i++)
        {
            // Closes the gaps in order: of A, dead B and C, C moves to index 1 and the last slot
            // is cut off.
            if (_runs[i].IsDead)
                _runs[i].Clear();
            else
                _runs[kept++] = _runs[i];
        }
        _runs.RemoveRange(kept, _runs.Count - kept);
    }
}
