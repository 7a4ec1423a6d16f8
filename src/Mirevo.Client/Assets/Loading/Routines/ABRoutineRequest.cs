using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>A load that a routine can wait for.</summary>
public abstract class ABRoutineRequest<T> : Wait where T : ABRoutineRequest<T>
{
    public ABRoutineHandler? Handler;

    public override bool KeepWaiting => Handler != null && (Handler.IsRunning || !Handler.IsCompleted);

    /// <summary>The first step runs immediately.</summary>
    public T Start(IEnumerator routine)
    {
        OnStart();
        Handler = ABRoutineManager.Instance.StartHandler(routine, OnStop);
        return (T)this;
    }

    public void Stop()
    {
        if (Handler == null)
        {
            Log.Error("Stop error");
            return;
        }
        Handler.Stop(true);
        Handler = null;
    }

    protected virtual void OnStart() { }

    /// <summary>Called one frame after the end, or immediately when stopped.</summary>
    protected virtual void OnStop() => Handler = null;
}
