namespace Mirevo.Engine;

/// <summary>All entities with exactly the same types of components, in chunks of rows.</summary>
public sealed class Archetype
{
    readonly EntityTable entities;
    readonly ChunkLayout layout;
    List<ChunkRows> chunks = [];
    List<ChunkRows> spares = [];

    internal Archetype(World world, EntityTable entities, TypeSet set)
    {
        World = world;
        this.entities = entities;
        Set = set;
        Types = set.ToTypes();
        layout = new ChunkLayout(Types);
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

    internal ChunkLayout Layout => layout;

    /// <summary>In order; none is empty, and only the last one has room.</summary>
    internal List<ChunkRows> Chunks => chunks;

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
        var chunk = chunks.Count > 0 && chunks[^1].Count < chunks[^1].Capacity ? chunks[^1] : Open();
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
        var last = chunks[^1];
        var lastRow = last.Count - 1;
        if (last != chunk || lastRow != row)
        {
            last.MoveRow(lastRow, chunk, row);
            chunk.RowVersion = version;
            entities.Put(chunk.Entities[row], chunk, row);
        }
        last.Spoil(lastRow);
        last.Count = lastRow;
        Count--;
        OrderVersion++;
        if (lastRow > 0)
            return;
        chunks.RemoveAt(chunks.Count - 1);
        spares.Add(last);
    }

    /// <summary>Takes all rows away, whose values were moved before.</summary>
    internal void Empty()
    {
        for (var i = chunks.Count - 1; i >= 0; i--)
        {
            chunks[i].Count = 0;
            spares.Add(chunks[i]);
        }
        chunks.Clear();
        Count = 0;
        OrderVersion++;
    }

    /// <summary>Takes over all chunks of another archetype. It must be empty itself, as only the last chunk may have room.</summary>
    internal void TakeAll(Archetype from, ArchetypeStep step, uint version)
    {
        (chunks, from.chunks) = (from.chunks, chunks);
        (Count, from.Count) = (from.Count, 0);
        if (step.KeepsChunks)
            ExchangeSpares(from);
        foreach (var chunk in chunks)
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
        (spares, other.spares) = (other.spares, spares);
        foreach (var spare in spares)
            spare.GiveTo(this);
        foreach (var spare in other.spares)
            spare.GiveTo(other);
    }

    void Shape(ChunkRows chunk, Archetype from, ArchetypeStep step)
    {
        var at = spares.Count - 1;
        while (at >= 0 && spares[at].Capacity != chunk.Capacity)
            at--;
        var other = at >= 0 ? spares[at] : new ChunkRows(this, chunk.Capacity);
        if (at >= 0)
            spares.RemoveAt(at);
        chunk.TakeForm(other, step);
        from.spares.Add(other);
    }

    ChunkRows Open()
    {
        // Chunks close from the last one on, so the newest spare is the one that stood in this place.
        var chunk = spares.Count > 0 ? spares[^1] : new ChunkRows(this, layout.RowsOf(chunks.Count));
        if (spares.Count > 0)
            spares.RemoveAt(spares.Count - 1);
        chunks.Add(chunk);
        return chunk;
    }
}
