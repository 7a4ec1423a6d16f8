/*
 * Runs the steps of RunRoutine as a scheduled routine, between OnStart and OnStop. It ends when
 * the steps run out, or earlier through Finish or Cancel. Both go through Stop, which acts only
 * while Running, so a second call does nothing.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>A short sequence at a turning point of a match.</summary>
public class Scenario
{
    Action? _finishCallback;
    Routine? _routine;

    public bool Running { get; private set; }

    /// <param name="callback">Called once, unless the scenario is cancelled.</param>
    public void Start(Action? callback)
    {
        // Taken even while running: a second Start replaces the callback but doesn't restart the
        // steps.
        _finishCallback = callback;
        if (Running)
            return;
        Running = true;
        OnStart();
        Scheduler.Instance.StartRoutine(Run(), ref _routine);
    }

    public void Finish()
    {
        if (!Stop())
            return;
        // Cleared before the call, so that a callback which starts this scenario again doesn't
        // lose its new one.
        var callback = _finishCallback;
        _finishCallback = null;
        callback?.Invoke();
    }

    public void Cancel()
    {
        if (Stop())
            _finishCallback = null;
    }

    protected virtual void OnStart() { }

    protected virtual void OnStop() { }

    protected virtual IEnumerator RunRoutine()
    {
        yield break;
    }

    IEnumerator Run()
    {
        var steps = RunRoutine();
        while (steps.MoveNext())
            yield return steps.Current;
        Finish();
    }

    bool Stop()
    {
        if (!Running)
            return false;
        Running = false;
        Scheduler.Instance.StopRoutine(ref _routine);
        OnStop();
        return true;
    }
}
