namespace Mirevo.Client.Framework;

/// <summary>
/// Passes commands from systems and jobs to a command system. Register every job that writes into the queue,
/// so the reader knows which jobs to wait for. Copies share the same queue.
/// </summary>
public readonly struct EntityCommandQueue<T>(Lifetime allocator) : IDisposable
{
    readonly RawList<JobHandle> _jobHandles = new(allocator);
    readonly RawQueue<T> _commands = new(allocator);

    public bool isCreated => _commands.IsCreated;

    /// <summary>For one reader or writer at a time. Waits for the registered jobs first.</summary>
    public RawQueue<T> commands
    {
        get
        {
            foreach (var handle in _jobHandles)
                handle.Complete();
            _jobHandles.Clear();
            return _commands;
        }
    }

    /// <summary>For one thread at a time.</summary>
    public Writer writer => new(_commands);

    /// <summary>For any number of jobs at once.</summary>
    public ParallelWriter parallelWriter => new(_commands.AsParallelWriter());

    public void AddJobHandleForProducer(JobHandle producerJob) => _jobHandles.Add(producerJob);

    /// <summary>Doesn't wait for jobs, so make sure none still writes into the queue.</summary>
    public void Dispose()
    {
        _jobHandles.Dispose();
        _commands.Dispose();
    }

    public readonly struct Writer(RawQueue<T> queue)
    {
        readonly RawQueue<T> _commands = queue;

        public void Enqueue(T value) => _commands.Enqueue(value);
    }

    public readonly struct ParallelWriter(RawQueue<T>.ParallelWriter queue)
    {
        readonly RawQueue<T>.ParallelWriter _commands = queue;

        public void Enqueue(T value) => _commands.Enqueue(value);
    }
}
