using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>A running load. Its node is destroyed one frame after it ends.</summary>
public class ABRoutineHandler : Component
{
    [NotAuthored] public Routine? Routine;
    [NotAuthored] public Action? StopCallback;

    public bool IsCompleted { get; private set; }

    public bool IsRunning { get; private set; }

    public Routine? StartHandler(IEnumerator routine, Action? stopCallback)
    {
        StopCallback = stopCallback;
        (IsCompleted, IsRunning) = (false, true);
        return Routine = StartRoutine(StartHandler_Async(routine));
    }

    /// <param name="isStopCor">Also stops the routine.</param>
    public void Stop(bool isStopCor)
    {
        var callback = StopCallback;
        StopCallback = null;
        callback?.Invoke();
        if (IsDestroyed)
            return;
        StopAllRoutines();
        Node.DestroyNow();
    }

    IEnumerator StartHandler_Async(IEnumerator routine)
    {
        try
        {
            yield return routine;
            (IsCompleted, IsRunning) = (true, false);
            yield return null;
        }
        finally
        {
            Stop(false); // a failed load must be reported too, or the count of running loads would be wrong
        }
    }
}
