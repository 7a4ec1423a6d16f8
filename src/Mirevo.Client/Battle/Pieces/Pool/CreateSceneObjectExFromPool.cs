/*
 * Holds pooled nodes from Add until Run, which activates them, notes on each the way back to its
 * pool, and sorts them by archetype through PushArchetype. Create of the base class then makes the
 * entities and calls begin for each.
 */
namespace Mirevo.Client.Battle;

/// <summary>Collects objects from pools during an update and then gives them all their entities.</summary>
/// <inheritdoc/>
public sealed class CreateSceneObjectExFromPool<T>(EntityManager entityManager, ForeachIter<T> begin)
    : CreateSceneObjectEx<T>(entityManager, begin)
{
    readonly List<(PoolResProcessor.PoolGameNode Node, T Data)> _poolNodes = [];

    public void Add(PoolResProcessor.PoolGameNode node, T userData) => _poolNodes.Add((node, userData));

    public int Count() => _poolNodes.Count;

    public void Run()
    {
        if (_poolNodes.Count == 0)
            return;
        foreach (var (pooled, data) in _poolNodes)
        {
            // May have been destroyed since Add; it then gets no entity and begin isn't called for
            // it.
            if (pooled.node is not { IsDestroyed: false } node)
                continue;
            node.SetActive(true);
            node.GetOrAdd<PoolNodePerformer>().attachNode = pooled;
            PushArchetype(node, data);
        }
        // Emptied before Create, so that what a callback adds stays for the next Run and an
        // exception leaves nothing to be handled twice.
        _poolNodes.Clear();
        Create();
    }
}
