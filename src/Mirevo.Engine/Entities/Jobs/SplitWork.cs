using System.Runtime.ExceptionServices;

namespace Mirevo.Engine;

/// <summary>Work that the calling thread does together with helpers from the thread pool.</summary>
sealed class SplitWork<T> : IThreadPoolWorkItem where T : struct, IWork
{
    const int Helpers = 3;

    static readonly Stack<SplitWork<T>> _spares = new([new(), new()]);

    T _work;
    int _pieces, _next, _left, _holders;
    Exception? _failure;

    /// <summary>Returns when all pieces are done. The first failure is raised here; the other pieces are done all the same.</summary>
    public static void Run(in T work, int pieces)
    {
        SplitWork<T>? shared;
        lock (_spares)
            _spares.TryPop(out shared);
        var failure = shared is null ? DoAlone(work, pieces) : shared.DoTogether(work, pieces);
        if (failure is not null)
            ExceptionDispatchInfo.Throw(failure);
    }

    /// <summary>When helpers have not even come for earlier work, the machine is busy and they would be of no use now.</summary>
    static Exception? DoAlone(T work, int pieces)
    {
        Exception? failure = null;
        for (var piece = 0; piece < pieces; piece++)
        {
            try { work.Do(piece); }
            catch (Exception exception) { failure ??= exception; }
        }
        return failure;
    }

    Exception? DoTogether(in T all, int count)
    {
        var helpers = Math.Min(Helpers, count - 1);
        (_work, _pieces, _next, _left, _holders) = (all, count, 0, count, helpers + 1);
        for (var i = 0; i < helpers; i++)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);

        DoPieces();
        var wait = new SpinWait();
        while (Volatile.Read(ref _left) > 0)
            wait.SpinOnce(sleep1Threshold: -1);
        var first = _failure;
        Release();
        return first;
    }

    void IThreadPoolWorkItem.Execute()
    {
        DoPieces();
        Release();
    }

    void DoPieces()
    {
        if (Volatile.Read(ref _next) >= _pieces)
            return;
        var mine = _work;
        for (int piece; (piece = Interlocked.Increment(ref _next) - 1) < _pieces;)
        {
            try { mine.Do(piece); }
            catch (Exception exception) { Interlocked.CompareExchange(ref _failure, exception, null); }
            Interlocked.Decrement(ref _left);
        }
    }

    /// <summary>A helper may only get its turn when all is done: until then nobody else may use this object.</summary>
    void Release()
    {
        if (Interlocked.Decrement(ref _holders) > 0)
            return;
        _work = default;
        _failure = null;
        lock (_spares)
            _spares.Push(this);
    }
}
