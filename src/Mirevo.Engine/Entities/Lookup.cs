/*
 * Finds the value of one type for a given entity: the table gives the entity's chunk and row, the
 * chunk gives the column of the type, and the row picks the item in it. Get, Write and Buffer go
 * through Locate, which throws when the entity or the type is missing; Has and TryGet answer false
 * instead. Write and Buffer also mark the column as written.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>Reads and writes one type of any entity, also in jobs. The references are valid until entities change their types.</summary>
public readonly struct Lookup<T>
{
    readonly World _world;
    readonly EntityTable _table;

    internal Lookup(World world, EntityTable table)
    {
        _world = world;
        _table = table;
    }

    public bool Has(Entity entity)
    {
        ref var place = ref _table.Find(entity);
        // An entity that the table doesn't know gives a null reference, which must be tested
        // before its chunk is read.
        return !Unsafe.IsNullRef(ref place) && place.Chunk!.Find(ComponentInfo<T>.Id).IsPresent;
    }

    public ref readonly T Get(Entity entity) => ref Find(entity, write: false);

    public ref T Write(Entity entity) => ref Find(entity, write: true);

    public bool TryGet(Entity entity, [MaybeNullWhen(false)] out T value)
    {
        var has = Has(entity);
        // A tag holds no value and Find would throw for it, so a tag that is present gives true
        // together with a default value.
        value = has && ComponentInfo<T>.Store != ComponentStore.Tag ? Get(entity) : default;
        return has;
    }

    internal EntityBuffer<T> Buffer(Entity entity)
    {
        // Always asks for writing, since the caller can alter the list later without coming
        // through here again.
        ref var place = ref Locate(entity, write: true, out var column);
        return new(Unsafe.As<BufferColumn<T>>(place.Chunk!.Sides[column.Side]), place.Row);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    unsafe ref T Find(Entity entity, bool write)
    {
        Guard.Storage(typeof(T));
        ref var place = ref Locate(entity, write, out var column);
        var chunk = place.Chunk!;
        // Plain values lie in the chunk's own memory, at the column's offset plus the row; side
        // values lie in a separate array with one item for each row.
        if (ComponentInfo<T>.Store == ComponentStore.Plain)
            return ref Unsafe.Add(ref Unsafe.AsRef<T>(chunk.Column(column.Offset)), place.Row);
        if (ComponentInfo<T>.Store == ComponentStore.Side)
            return ref Unsafe.As<SideColumn<T>>(chunk.Sides[column.Side]).Items[place.Row]!;
        throw new InvalidOperationException($"{typeof(T).Name} has no single value: ask with Has for a tag, and for a buffer take Buffer.");
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    ref EntityPlace Locate(Entity entity, bool write, out ColumnPlace column)
    {
        ref var place = ref _table.Find(entity);
        if (Unsafe.IsNullRef(ref place))
            throw Missing(entity);
        column = place.Chunk!.Find(ComponentInfo<T>.Id);
        if (!column.IsPresent)
            throw Missing(entity);
        // The mark is set before the caller holds the reference and covers the whole column of the
        // chunk. A query with Changed then accepts all rows of that chunk, even if nothing was
        // written.
        if (write)
            place.Chunk.Stamp(column, _world.Version);
        return ref place;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    InvalidOperationException Missing(Entity entity)
    {
        var state = !_world.Entities.Exists(entity) ? "has ended"
            : _world.Entities.IsRemnant(entity) ? "was destroyed and kept only a remnant"
            : "lacks it";
        return new($"{typeof(T).Name} was asked of {entity}, which {state}.");
    }
}
