namespace Mirevo.Engine;

/// <summary>Walks over the chunks of a query and keeps the storage closed for changes until it is disposed.</summary>
public ref struct ChunkEnumerator
{
    readonly Query query;
    readonly List<Archetype> archetypes;
    List<ChunkRows>? chunks;
    int archetype, chunk;

    internal ChunkEnumerator(Query query, List<Archetype> archetypes)
    {
        this.query = query;
        this.archetypes = archetypes;
        query.World.Lock(query);
    }

    public Chunk Current { get; private set; }

    public bool MoveNext()
    {
        while (true)
        {
            if (chunks is not null && chunk < chunks.Count)
            {
                var rows = chunks[chunk++];
                if (!query.Accepts(rows))
                    continue;
                Current = new(rows);
                return true;
            }
            if (archetype == archetypes.Count)
                return false;
            chunks = archetypes[archetype++].Chunks;
            chunk = 0;
        }
    }

    public readonly void Dispose() => query.World.Unlock();
}
