namespace Mirevo.Client.Battle;

/// <summary>
/// Gives objects back to their pools when a frame is over, so that none vanishes while others still work with it. That also ends their
/// entities.
/// </summary>
[RunIn(typeof(PresentationGroup))]
[RunAfter(typeof(EndOfFrameSystem))]
public sealed class EndOfFrameFreePoolSystem : EntitySystem
{
    readonly List<RawQueue<Entity>> __freeQueueNodes = [];
    RawQueue<Entity> __mainThreadNodes;

    /// <summary>Ends all pools after each frame, while a battle is cleared away.</summary>
    public bool isAutoFree;

    /// <summary>The jobs that still write into the queues.</summary>
    public JobHandle jobHandle { get; set; }

    /// <summary>Takes entities with a <see cref="PoolNodePerformer"/>.</summary>
    public RawQueue<Entity> mainThreadFreeQueueNodes => __mainThreadNodes;

    /// <summary>A queue for this frame, for jobs.</summary>
    public RawQueue<Entity> GetFreeQueues()
    {
        var queue = new RawQueue<Entity>(Lifetime.Persistent);
        __freeQueueNodes.Add(queue);
        return queue;
    }

    public void AddJobHandleForProducer(JobHandle handle)
    {
        jobHandle.Complete();
        jobHandle = handle;
    }

    protected override void OnCreate() => __mainThreadNodes = new(Lifetime.Persistent);

    protected override void OnUpdate()
    {
        jobHandle.Complete();
        jobHandle = default;
        foreach (var queue in __freeQueueNodes)
        {
            Free(queue);
            queue.Dispose();
        }
        __freeQueueNodes.Clear();
        Free(__mainThreadNodes);
        if (isAutoFree) PoolResProcessor.Clear(false);
    }

    protected override void OnDestroy()
    {
        foreach (var queue in __freeQueueNodes) queue.Dispose();
        __freeQueueNodes.Clear();
        __mainThreadNodes.Dispose();
    }

    void Free(RawQueue<Entity> queue)
    {
        while (queue.TryDequeue(out var entity))
            if (Entities.GetObject<PoolNodePerformer>(entity) is { } performer) performer.attachNode.FreeSelf(false);
    }
}
