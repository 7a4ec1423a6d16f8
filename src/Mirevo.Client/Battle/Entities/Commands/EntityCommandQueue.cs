namespace Mirevo.Client.Battle;

/// <summary>
/// Passes commands from systems and jobs to a command system. Register every job that writes into the queue,
/// so the reader knows which jobs to wait for. Copies share the same queue.
/// </summary>
public readonly struct EntityCommandQueue<T>(Lifetime allocator) : IDisposable
{
    readonly RawList<JobHandle> __jobHandles = new(allocator);
    readonly RawQueue<T> __commands = new(allocator);

    public bool isCreated => __commands.IsCreated;

    /// <summary>For one reader or writer at a time. Waits for the registered jobs first.</summary>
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

    /// <summary>For any number of jobs at once.</summary>
    public ParallelWriter parallelWriter => new(__commands.AsParallelWriter());

    public void AddJobHandleForProducer(JobHandle producerJob) => __jobHandles.Add(producerJob);

    /// <summary>Doesn't wait for jobs, so make sure none still writes into the queue.</summary>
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
