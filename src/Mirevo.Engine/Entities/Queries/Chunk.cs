using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>
/// Some rows of a query: entities with the same types, their data in columns. It can be kept until entities come,
/// go or change their types. A column that the chunk lacks is an empty span.
/// </summary>
public readonly struct Chunk
{
    readonly ChunkRows _rows;

    internal Chunk(ChunkRows rows) => _rows = rows;

    public int Count => _rows.Count;

    public ReadOnlySpan<Entity> Entities => _rows.Entities;

    public bool Has<T>() => Place<T>().IsPresent;

    public ReadOnlySpan<T> Read<T>() => ComponentInfo<T>.Store == ComponentStore.Side
        ? SideItems<T>()!
        : _rows.Column<T>(Place<T>());

    /// <summary>Counts as a change of the whole column, whether anything is written or not.</summary>
    public Span<T> Write<T>()
    {
        var place = Place<T>();
        if (place.IsPresent)
            _rows.Stamp(place, _rows.Archetype.World.Version);
        return ComponentInfo<T>.Store == ComponentStore.Side ? SideItems<T>()! : _rows.Column<T>(place);
    }

    /// <summary>Objects of exactly this class; none where somebody added the type but has set no object yet.</summary>
    public ReadOnlySpan<T?> Objects<T>() where T : class => SideItems<T>();

    /// <summary>The list of one entity, to be read and written.</summary>
    public EntityBuffer<T> Buffer<T>(int row) where T : struct, IEntityBuffer
    {
        var place = Place<T>();
        if (!place.IsPresent)
            throw new InvalidOperationException($"Entities of {_rows.Archetype} have no buffer of {typeof(T).Name}.");
        _rows.Stamp(place, _rows.Archetype.World.Version);
        return new(Unsafe.As<BufferColumn<T>>(_rows.Sides[place.Side]), row);
    }

    ColumnPlace Place<T>()
    {
        Guard.Storage(typeof(T));
        return _rows.Find(ComponentInfo<T>.Id);
    }

    Span<T?> SideItems<T>() => Place<T>() is { IsPresent: true } place
        ? Unsafe.As<SideColumn<T>>(_rows.Sides[place.Side]).Items.AsSpan(0, _rows.Count)
        : [];
}
