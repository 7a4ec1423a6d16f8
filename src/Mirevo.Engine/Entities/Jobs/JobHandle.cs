namespace Mirevo.Engine;

/// <summary>Work that may still run. The zero handle is done.</summary>
public readonly struct JobHandle
{
    readonly PendingWork? _work;

    internal JobHandle(PendingWork work) => _work = work;

    public bool IsDone => _work is null || _work.IsDone;

    /// <summary>Waits until it is done. A failure of the job is raised here, the first time.</summary>
    public void Complete() => _work?.Complete();

    /// <summary>Done when all of them are.</summary>
    public static JobHandle Combine(params ReadOnlySpan<JobHandle> handles)
    {
        var running = default(JobHandle);
        foreach (var handle in handles)
        {
            if (handle._work is null || handle._work == running._work)
                continue;
            running = running._work is null ? handle : new(new CombinedWork(running, handle));
        }
        return running;
    }

    internal void Wait() => _work?.Wait();
}
