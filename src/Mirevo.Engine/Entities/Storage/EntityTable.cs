/*
 * Maps an entity's index to the chunk and row where it lies. Make hands out indices, Put records a
 * move, and End returns an index to a stack from which Make takes first. A version per index tells
 * an entity from earlier ones that had the same index.
 */
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>Which entities exist and in which row each one lies.</summary>
sealed class EntityTable
{
    EntityPlace[] _places = new EntityPlace[1024];
    int[] _free = new int[1024];
    int _freeCount;
    int _used = 1; // index 0 is no entity

    /// <summary>A null reference when the entity has ended. Valid until further entities are made.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ref EntityPlace Find(Entity entity)
    {
        if ((uint)entity.Index < (uint)_places.Length)
        {
            ref var place = ref _places[entity.Index];
            if (place.Version == entity.Version && place.Chunk is not null)
                return ref place;
        }
        return ref Unsafe.NullRef<EntityPlace>();
    }

    public void Make(ChunkRows chunk, int row, Span<Entity> entities)
    {
        for (var i = 0; i < entities.Length; i++)
        {
            if (_freeCount == 0 && _used == _places.Length)
                Array.Resize(ref _places, _used * 2);
            var index = _freeCount > 0 ? _free[--_freeCount] : _used++;
            ref var place = ref _places[index];
            // The version outlives the entity and grows with each reuse: index 5 is first given
            // out with version 1, then with 2, so Find no longer accepts the old (5, 1).
            place = new EntityPlace { Chunk = chunk, Row = row + i, Version = place.Version + 1 };
            entities[i] = new Entity(index, place.Version);
        }
    }

    public void Put(Entity entity, ChunkRows chunk, int row)
    {
        ref var place = ref _places[entity.Index];
        place.Chunk = chunk;
        place.Row = row;
    }

    public void End(Entity entity)
    {
        // Without a chunk Find fails at once, though the version still matches until the index is
        // reused.
        _places[entity.Index].Chunk = null;
        if (_freeCount == _free.Length)
            Array.Resize(ref _free, _freeCount * 2);
        _free[_freeCount++] = entity.Index;
    }
}

struct EntityPlace
{
    public ChunkRows? Chunk;
    public int Row;
    public int Version;
}
