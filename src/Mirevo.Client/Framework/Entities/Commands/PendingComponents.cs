namespace Mirevo.Client.Framework;

/// <summary>Entities that will gain (or lose) components. Duplicate requests are stored only once.</summary>
sealed class PendingComponents
{
    readonly Dictionary<ComponentType, HashSet<Entity>> _entitiesByType = [];

    public void Add(ComponentType type, Entity entity)
    {
        if (!_entitiesByType.TryGetValue(type, out var entities))
            _entitiesByType[type] = entities = [];
        entities.Add(entity);
    }

    public bool Contains(ComponentType type, Entity entity)
        => _entitiesByType.TryGetValue(type, out var entities) && entities.Contains(entity);

    public bool Remove(ComponentType type, Entity entity)
        => _entitiesByType.TryGetValue(type, out var entities) && entities.Remove(entity);

    public void Remove(Entity entity)
    {
        foreach (var entities in _entitiesByType.Values)
            entities.Remove(entity);
    }

    /// <summary>Passes on the entities of each component type in one batch, and forgets them.</summary>
    public void Play(EntityManager manager, Action<EntityManager, RawArray<Entity>, ComponentType> apply)
    {
        foreach (var (type, entities) in _entitiesByType)
        {
            if (entities.Count == 0)
                continue;
            using var batch = entities.ToBatch();
            apply(manager, batch, type);
        }
    }
}

static class EntitySetExt
{
    /// <summary>Moves the entities from the set into an array, which the caller has to dispose.</summary>
    public static RawArray<Entity> ToBatch(this HashSet<Entity> entities)
    {
        var batch = new RawArray<Entity>(entities.Count, Lifetime.Job);
        var i = 0;
        foreach (var entity in entities)
            batch[i++] = entity;
        entities.Clear();
        return batch;
    }
}
