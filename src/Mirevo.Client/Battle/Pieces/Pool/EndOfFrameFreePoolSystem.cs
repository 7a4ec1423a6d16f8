namespace Mirevo.Client.Battle;

/// <summary>
/// Gives objects back to their pools when a frame is over, so that none vanishes while others still work with it. That also ends their
/// entities.
/// </summary>
[RunIn(typeof(PresentationGroup))]
[RunAfter(typeof(EndOfFrameSystem))]
public sealed class EndOfFrameFreePoolSystem : EntitySystem
{
    readonly List<RawQueue<Entity>> _freeQueueNodes = [];
    RawQueue<Entity> _mainThreadNodes;

    /// <summary>Ends all pools after each frame, while a battle is cleared away.</summary>
    public bool isAutoFree;

    /// <summary>The jobs that still write into the queues.</summary>
    public JobHandle jobHandle { get; set; }

    /// <summary>Takes entities with a <see cref="PoolNodePerformer"/>.</summary>
    public RawQueue<Entity> mainThreadFreeQueueNodes => _mainThreadNodes;

    /// <summary>A queue for this frame, for jobs.</summary>
    public RawQueue<Entity> GetFreeQueues()
    {
        var queue = new RawQueue<Entity>(Lifetime.Persistent);
        _freeQueueNodes.Add(queue);
        return queue;
    }

    public void AddJobHandleForProducer(JobHandle handle)
    {
        jobHandle.Complete();
        jobHandle = handle;
    }

    protected override void OnCreate() => _mainThreadNodes = new(Lifetime.Persistent);

    protected override void OnUpdate()
    {
        jobHandle.Complete();
        jobHandle = default;
        foreach (var queue in _freeQueueNodes)
        {
            Free(queue);
            queue.Dispose();
        }
        _freeQueueNodes.Clear();
        Free(_mainThreadNodes);
        if (isAutoFree)
            PoolResProcessor.Clear(false);
    }

    protected override void OnDestroy()
    {
        foreach (var queue in _freeQueueNodes)
            queue.Dispose();
        _freeQueueNodes.Clear();
        _mainThreadNodes.Dispose();
    }

    void Free(RawQueue<Entity> queue)
    {
        while (queue.TryDequeue(out var entity))
            if (Entities.GetObject<PoolNodePerformer>(entity) is { } performer)
                performer.attachNode.FreeSelf(false);
    }
}
