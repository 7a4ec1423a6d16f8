namespace Mirevo.Client.Framework;

/// <summary>Receives a new entity and the data that was passed with the request.</summary>
public delegate void ForeachIter<T>(ref Entity entity, ref T userData);

public interface IBatchCreateEntity
{
    void Run(Entity performerEntity, int index, EntityManager entityManager);
}

public static class BatchCreateEntityHelper
{
    /// <summary>Creates all entities at once, then lets the record set up each of them.</summary>
    public static void RunCreateEntity<T>(T createEntityData, EntityManager entityManager, Archetype archetype, int count)
        where T : IBatchCreateEntity
    {
        using var entities = new RawArray<Entity>(count, Lifetime.Frame);
        entityManager.Create(archetype, entities.AsSpan());
        for (var i = 0; i < count; i++)
            createEntityData.Run(entities[i], i, entityManager);
    }
}
