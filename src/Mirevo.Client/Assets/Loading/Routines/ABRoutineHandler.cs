using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>One running load. Its node ends one frame after it.</summary>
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

    /// <summary>Also ends the routine where it waits.</summary>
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
            Stop(false); // whoever counts running loads must also hear of one that failed
        }
    }
}
