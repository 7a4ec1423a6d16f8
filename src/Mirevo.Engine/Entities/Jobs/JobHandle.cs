namespace Mirevo.Engine;

/// <summary>Work that may still run. The zero handle is done.</summary>
public readonly struct JobHandle
{
    readonly PendingWork? work;

    internal JobHandle(PendingWork work) => this.work = work;

    public bool IsDone => work is null || work.IsDone;

    /// <summary>Waits until it is done. A failure of the job is raised here, the first time.</summary>
    public void Complete() => work?.Complete();

    /// <summary>Done when all of them are.</summary>
    public static JobHandle Combine(params ReadOnlySpan<JobHandle> handles)
    {
        var running = default(JobHandle);
        foreach (var handle in handles)
        {
            if (handle.work is null || handle.work == running.work)
                continue;
            running = running.work is null ? handle : new(new CombinedWork(running, handle));
        }
        return running;
    }

    internal void Wait() => work?.Wait();
}
