namespace Mirevo.Client.Battle;

/// <summary>
/// Commands on their way from systems and jobs to a command system. Every job that writes into the queue is registered on it,
/// so that the reader waits for exactly those. Copies are the same queue.
/// </summary>
public readonly struct EntityCommandQueue<T>(Lifetime allocator) : IDisposable
{
    readonly RawList<JobHandle> __jobHandles = new(allocator);
    readonly RawQueue<T> __commands = new(allocator);

    public bool isCreated => __commands.IsCreated;

    /// <summary>For one reader, or for one writer at a time, once the registered jobs are done: waits for them.</summary>
    public RawQueue<T> commands
    {
        get
        {
            foreach (var handle in __jobHandles) handle.Complete();
            __jobHandles.Clear();
            return __commands;
        }
    }

    /// <summary>For one thread at a time.</summary>
    public Writer writer => new(__commands);

    /// <summary>For any number of jobs at the same time.</summary>
    public ParallelWriter parallelWriter => new(__commands.AsParallelWriter());

    public void AddJobHandleForProducer(JobHandle producerJob) => __jobHandles.Add(producerJob);

    /// <summary>Does not wait for jobs: none may write into the queue any more.</summary>
    public void Dispose()
    {
        __jobHandles.Dispose();
        __commands.Dispose();
    }

    public readonly struct Writer(RawQueue<T> queue)
    {
        readonly RawQueue<T> __commands = queue;

        public void Enqueue(T value) => __commands.Enqueue(value);
    }

    public readonly struct ParallelWriter(RawQueue<T>.ParallelWriter queue)
    {
        readonly RawQueue<T>.ParallelWriter __commands = queue;

        public void Enqueue(T value) => __commands.Enqueue(value);
    }
}
