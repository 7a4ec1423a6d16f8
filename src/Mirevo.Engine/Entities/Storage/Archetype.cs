namespace Mirevo.Engine;

/// <summary>All entities with exactly the same types of components, in chunks of rows.</summary>
public sealed class Archetype
{
    readonly EntityTable _entities;
    readonly ChunkLayout _layout;
    List<ChunkRows> _chunks = [];
    List<ChunkRows> _spares = [];

    internal Archetype(World world, EntityTable entities, TypeSet set)
    {
        World = world;
        _entities = entities;
        Set = set;
        Types = set.ToTypes();
        _layout = new ChunkLayout(Types);
        IsRemnant = set.Has(ComponentInfo<RemnantTag>.Id);
        HasState = Types.Any(type => type.IsState);
    }

    /// <summary>False once its world has ended.</summary>
    public bool IsValid => !World.IsDisposed;

    /// <summary>Entities at present.</summary>
    public int Count { get; private set; }

    internal World World { get; }

    internal TypeSet Set { get; }

    internal ComponentType[] Types { get; }

    internal ChunkLayout Layout => _layout;

    /// <summary>In order; none is empty, and only the last one has room.</summary>
    internal List<ChunkRows> Chunks => _chunks;

    /// <summary>Rises when entities come, go or change places, or get another object.</summary>
    internal uint OrderVersion { get; private set; }

    internal ArchetypeSteps Steps { get; } = new();

    /// <summary>Its entities are destroyed and wait for the removal of what outlived them.</summary>
    internal bool IsRemnant { get; }

    internal bool HasState { get; }

    public override string ToString() => $"({Set})";

    /// <summary>Room for at most so many further rows, in one chunk. The new rows hold no valid data yet.</summary>
    internal ChunkRows Extend(int wanted, uint version, out int firstRow, out int count)
    {
        var chunk = _chunks.Count > 0 && _chunks[^1].Count < _chunks[^1].Capacity ? _chunks[^1] : Open();
        firstRow = chunk.Count;
        count = Math.Min(wanted, chunk.Capacity - firstRow);
        chunk.Count += count;
        chunk.RowVersion = version;
        Count += count;
        OrderVersion++;
        return chunk;
    }

    /// <summary>Takes a row away, whose values were moved or dropped before; the archetype's last row fills the gap.</summary>
    internal void Close(ChunkRows chunk, int row, uint version)
    {
        var last = _chunks[^1];
        var lastRow = last.Count - 1;
        if (last != chunk || lastRow != row)
        {
            last.MoveRow(lastRow, chunk, row);
            chunk.RowVersion = version;
            _entities.Put(chunk.Entities[row], chunk, row);
        }
        last.Spoil(lastRow);
        last.Count = lastRow;
        Count--;
        OrderVersion++;
        if (lastRow > 0)
            return;
        _chunks.RemoveAt(_chunks.Count - 1);
        _spares.Add(last);
    }

    /// <summary>Takes all rows away, whose values were moved before.</summary>
    internal void Empty()
    {
        for (var i = _chunks.Count - 1; i >= 0; i--)
        {
            _chunks[i].Count = 0;
            _spares.Add(_chunks[i]);
        }
        _chunks.Clear();
        Count = 0;
        OrderVersion++;
    }

    /// <summary>Takes over all chunks of another archetype. It must be empty itself, as only the last chunk may have room.</summary>
    internal void TakeAll(Archetype from, ArchetypeStep step, uint version)
    {
        (_chunks, from._chunks) = (from._chunks, _chunks);
        (Count, from.Count) = (from.Count, 0);
        if (step.KeepsChunks)
            ExchangeSpares(from);
        foreach (var chunk in _chunks)
        {
            if (step.KeepsChunks)
                chunk.GiveTo(this);
            else
                Shape(chunk, from, step);
            chunk.RowVersion = version;
        }
        OrderVersion++;
        from.OrderVersion++;
    }

    internal void TouchOrder() => OrderVersion++;

    /// <summary>Otherwise one would collect them, if all its entities come from the other one.</summary>
    void ExchangeSpares(Archetype other)
    {
        (_spares, other._spares) = (other._spares, _spares);
        foreach (var spare in _spares)
            spare.GiveTo(this);
        foreach (var spare in other._spares)
            spare.GiveTo(other);
    }

    void Shape(ChunkRows chunk, Archetype from, ArchetypeStep step)
    {
        var at = _spares.Count - 1;
        while (at >= 0 && _spares[at].Capacity != chunk.Capacity)
            at--;
        var other = at >= 0 ? _spares[at] : new ChunkRows(this, chunk.Capacity);
        if (at >= 0)
            _spares.RemoveAt(at);
        chunk.TakeForm(other, step);
        from._spares.Add(other);
    }

    ChunkRows Open()
    {
        // Chunks close from the last one on, so the newest spare is the one that stood in this place.
        var chunk = _spares.Count > 0 ? _spares[^1] : new ChunkRows(this, _layout.RowsOf(_chunks.Count));
        if (_spares.Count > 0)
            _spares.RemoveAt(_spares.Count - 1);
        _chunks.Add(chunk);
        return chunk;
    }
}
