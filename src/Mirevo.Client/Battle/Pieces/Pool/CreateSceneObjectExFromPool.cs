namespace Mirevo.Client.Battle;

/// <summary>Collects objects from pools during an update and then gives them all their entities.</summary>
/// <inheritdoc/>
public sealed class CreateSceneObjectExFromPool<T>(EntityManager entityManager) : CreateSceneObjectEx<T>(entityManager)
{
    readonly List<(PoolResProcessor.PoolGameNode Node, T Data)> __poolNodes = [];

    public void Add(PoolResProcessor.PoolGameNode node, T userData) => __poolNodes.Add((node, userData));

    public int Count() => __poolNodes.Count;

    public void Run(ForeachIter<T>? callback)
    {
        if (__poolNodes.Count == 0) return;
        foreach (var (pooled, data) in __poolNodes)
        {
            if (pooled.node is not { IsDestroyed: false } node) continue;
            node.SetActive(true);
            node.GetOrAdd<PoolNodePerformer>().attachNode = pooled;
            PushArchetype(node, data);
        }
        __poolNodes.Clear();
        Create(callback);
    }
}
