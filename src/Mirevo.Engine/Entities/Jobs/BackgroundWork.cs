using System.Runtime.ExceptionServices;

namespace Mirevo.Engine;

/// <summary>What a handle waits for.</summary>
abstract class PendingWork
{
    public abstract bool IsDone { get; }

    public abstract void Wait();

    /// <summary>Waits; a failure is raised once, to the first who asks.</summary>
    public abstract void Complete();
}

/// <summary>A job that runs on while the main thread goes on.</summary>
sealed class BackgroundWork<T>(T work, JobHandle after) : PendingWork, IThreadPoolWorkItem where T : struct, IWork
{
    readonly ManualResetEventSlim _finished = new();
    T _work = work;
    Exception? _failure;

    public override bool IsDone => _finished.IsSet;

    public static JobHandle Start(T work, JobHandle after)
    {
        var background = new BackgroundWork<T>(work, after);
        ThreadPool.UnsafeQueueUserWorkItem(background, preferLocal: false);
        return new(background);
    }

    public override void Wait() => _finished.Wait();

    public override void Complete()
    {
        Wait();
        after.Complete(); // nobody else may ask for a failure that came before
        if (Interlocked.Exchange(ref _failure, null) is { } raised)
            ExceptionDispatchInfo.Throw(raised);
    }

    void IThreadPoolWorkItem.Execute()
    {
        Guard.Background(true);
        try
        {
            after.Wait();
            _work.Do(0);
        }
        catch (Exception exception) { _failure = exception; }
        Guard.Background(false);
        _finished.Set();
    }
}

sealed class CombinedWork(JobHandle first, JobHandle second) : PendingWork
{
    public override bool IsDone => first.IsDone && second.IsDone;

    public override void Wait()
    {
        first.Wait();
        second.Wait();
    }

    public override void Complete()
    {
        try { first.Complete(); }
        finally { second.Complete(); }
    }
}
