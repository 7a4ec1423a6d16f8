/*
 * Copies the entities into a rented array, which ends the lock of the walk over chunks before the
 * caller's loop begins. MoveNext then tests each entity again just before its turn.
 */
using System.Buffers;

namespace Mirevo.Engine;

/// <summary>Entities of a query as they were when the walk began. Anything may happen to the storage during it.</summary>
public ref struct Snapshot
{
    readonly Query _query;
    readonly Entity[] _entities;
    readonly int _count;
    int _next;

    internal Snapshot(Query query)
    {
        _query = query;
        // Count ignores the change filter, so it is an upper bound; _count tells how many entries
        // are really filled.
        _entities = ArrayPool<Entity>.Shared.Rent(query.Count);
        foreach (var chunk in query)
        {
            chunk.Entities.CopyTo(_entities.AsSpan(_count));
            _count += chunk.Count;
        }
    }

    public Entity Current { get; private set; }

    /// <summary>
    /// The copy shares the rented array, so only one of the two may be disposed; foreach disposes
    /// the copy.
    /// </summary>
    public readonly Snapshot GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < _count)
        {
            var entity = _entities[_next++];
            if (!_query.World.Entities.Matches(entity, _query))
                continue;
            Current = entity;
            return true;
        }
        return false;
    }

    public readonly void Dispose() => ArrayPool<Entity>.Shared.Return(_entities);
}
