using System.Buffers;

namespace Mirevo.Engine;

/// <summary>Entities of a query as they were when the walk began. Anything may happen to the storage during it.</summary>
public ref struct Snapshot
{
    readonly Query query;
    readonly Entity[] entities;
    readonly int count;
    int next;

    internal Snapshot(Query query)
    {
        this.query = query;
        entities = ArrayPool<Entity>.Shared.Rent(query.Count);
        foreach (var chunk in query)
        {
            chunk.Entities.CopyTo(entities.AsSpan(count));
            count += chunk.Count;
        }
    }

    public Entity Current { get; private set; }

    public readonly Snapshot GetEnumerator() => this;

    public bool MoveNext()
    {
        while (next < count)
        {
            var entity = entities[next++];
            if (!query.World.Entities.Matches(entity, query))
                continue;
            Current = entity;
            return true;
        }
        return false;
    }

    public readonly void Dispose() => ArrayPool<Entity>.Shared.Return(entities);
}
