using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>Which entities exist and in which row each one lies.</summary>
sealed class EntityTable
{
    EntityPlace[] places = new EntityPlace[1024];
    int[] free = new int[1024];
    int freeCount;
    int used = 1; // index 0 is no entity

    /// <summary>A null reference when the entity has ended. Valid until further entities are made.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ref EntityPlace Find(Entity entity)
    {
        if ((uint)entity.Index < (uint)places.Length)
        {
            ref var place = ref places[entity.Index];
            if (place.Version == entity.Version && place.Chunk is not null)
                return ref place;
        }
        return ref Unsafe.NullRef<EntityPlace>();
    }

    public void Make(ChunkRows chunk, int row, Span<Entity> entities)
    {
        for (var i = 0; i < entities.Length; i++)
        {
            if (freeCount == 0 && used == places.Length)
                Array.Resize(ref places, used * 2);
            var index = freeCount > 0 ? free[--freeCount] : used++;
            ref var place = ref places[index];
            place = new EntityPlace { Chunk = chunk, Row = row + i, Version = place.Version + 1 };
            entities[i] = new Entity(index, place.Version);
        }
    }

    public void Put(Entity entity, ChunkRows chunk, int row)
    {
        ref var place = ref places[entity.Index];
        place.Chunk = chunk;
        place.Row = row;
    }

    public void End(Entity entity)
    {
        places[entity.Index].Chunk = null;
        if (freeCount == free.Length)
            Array.Resize(ref free, freeCount * 2);
        free[freeCount++] = entity.Index;
    }
}

struct EntityPlace
{
    public ChunkRows? Chunk;
    public int Row;
    public int Version;
}
