using System.Runtime.ExceptionServices;

namespace Mirevo.Engine;

/// <summary>Work that the calling thread does together with helpers from the thread pool.</summary>
sealed class SplitWork<T> : IThreadPoolWorkItem where T : struct, IWork
{
    const int Helpers = 3;

    static readonly Stack<SplitWork<T>> spares = new();

    T work;
    int pieces, next, left, holders;
    Exception? failure;

    /// <summary>Returns when all pieces are done. The first failure is raised here; the other pieces are done all the same.</summary>
    public static void Run(in T work, int pieces)
    {
        SplitWork<T> split;
        lock (spares) split = spares.TryPop(out var spare) ? spare : new();
        var helpers = Math.Min(Helpers, pieces - 1);
        (split.work, split.pieces, split.next, split.left, split.holders) = (work, pieces, 0, pieces, helpers + 1);
        for (var i = 0; i < helpers; i++) ThreadPool.UnsafeQueueUserWorkItem(split, preferLocal: false);

        split.DoPieces();
        var wait = new SpinWait();
        while (Volatile.Read(ref split.left) > 0) wait.SpinOnce(sleep1Threshold: -1);
        var failure = split.failure;
        split.Release();
        if (failure is not null) ExceptionDispatchInfo.Throw(failure);
    }

    void IThreadPoolWorkItem.Execute()
    {
        DoPieces();
        Release();
    }

    void DoPieces()
    {
        if (Volatile.Read(ref next) >= pieces) return;
        var mine = work;
        for (int piece; (piece = Interlocked.Increment(ref next) - 1) < pieces;)
        {
            try { mine.Do(piece); }
            catch (Exception exception) { Interlocked.CompareExchange(ref failure, exception, null); }
            Interlocked.Decrement(ref left);
        }
    }

    /// <summary>A helper may only get its turn when all is done: until then nobody else may use this object.</summary>
    void Release()
    {
        if (Interlocked.Decrement(ref holders) > 0) return;
        work = default;
        failure = null;
        lock (spares) spares.Push(this);
    }
}
