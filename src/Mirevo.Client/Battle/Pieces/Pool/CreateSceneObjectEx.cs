namespace Mirevo.Client.Battle;

/// <summary>Gives nodes their entities, all of one kind in a single step.</summary>
/// <typeparam name="T">Comes back with the new entity.</typeparam>
/// <param name="begin">Called with each new entity.</param>
public abstract class CreateSceneObjectEx<T>(EntityManager entityManager, ForeachIter<T> begin)
{
    readonly OrderedDictionary<Archetype, List<(SceneObjectEntityEx Node, T Data)>> _createCallbacks = [];

    /// <summary>Errors of a callback reach the caller. The nodes after it stay without an entity.</summary>
    protected void Create()
    {
        try
        {
            for (var i = 0; i < _createCallbacks.Count; i++)
                Create(_createCallbacks.GetAt(i).Key, _createCallbacks.GetAt(i).Value);
        }
        finally
        {
            foreach (var group in _createCallbacks.Values)
            {
                group.Clear();
                ObjectPool<List<(SceneObjectEntityEx, T)>>.DefaultRecycle(group);
            }
            _createCallbacks.Clear();
        }
    }

    protected void PushArchetype(Node node, T userData)
    {
        var excom = node.GetOrAdd<SceneObjectEntityEx>();
        if (excom.GetEntityArchetype(false) is not { } archetype)
            return;
        if (!_createCallbacks.TryGetValue(archetype, out var group))
            _createCallbacks.Add(archetype, group = ObjectPool<List<(SceneObjectEntityEx, T)>>.DefaultAlloc());
        group.Add((excom, userData));
    }

    void Create(Archetype archetype, List<(SceneObjectEntityEx Node, T Data)> group)
    {
        using var entities = new RawArray<Entity>(group.Count, Lifetime.Job);
        entityManager.Create(archetype, entities.AsSpan());
        for (var i = 0; i < group.Count; i++)
        {
            var (entity, data) = (entities[i], group[i].Data);
            group[i].Node.OnCreateOK(entity);
            begin(ref entity, ref data);
        }
    }
}
