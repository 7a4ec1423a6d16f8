namespace Mirevo.Client.Battle;

/// <summary>Gets a new entity and the data that travelled with the request for it.</summary>
public delegate void ForeachIter<T>(ref Entity entity, ref T userData);

public interface IBatchCreateEntity
{
    void Run(Entity performerEntity, int index, EntityManager entityManager);
}

public static class BatchCreateEntityHelper
{
    /// <summary>Creates the entities in one go, then lets the record fill each of them.</summary>
    public static void RunCreateEntity<T>(T createEntityData, EntityManager entityManager, Archetype archetype, int count)
        where T : IBatchCreateEntity
    {
        using var entities = new RawArray<Entity>(count, Lifetime.Frame);
        entityManager.Create(archetype, entities.AsSpan());
        for (var i = 0; i < count; i++) createEntityData.Run(entities[i], i, entityManager);
    }
}
