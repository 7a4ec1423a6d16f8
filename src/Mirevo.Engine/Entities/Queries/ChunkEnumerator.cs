/*
 * Goes through the archetypes in turn and through the chunks of each, leaving out those that the
 * query's change filter rejects. The constructor locks the world and Dispose unlocks it, so a walk
 * by hand must end with Dispose; foreach sees to that itself.
 */
namespace Mirevo.Engine;

/// <summary>Walks over the chunks of a query and keeps the storage closed for changes until it is disposed.</summary>
public ref struct ChunkEnumerator
{
    readonly Query _query;
    readonly List<Archetype> _archetypes;
    List<ChunkRows>? _chunks;
    int _archetype, _chunk;

    internal ChunkEnumerator(Query query, List<Archetype> archetypes)
    {
        _query = query;
        _archetypes = archetypes;
        query.World.Lock(query);
    }

    public Chunk Current { get; private set; }

    public bool MoveNext()
    {
        while (true)
        {
            // The list is null only before the first archetype; one without chunks just leads on
            // to the next.
            if (_chunks is not null && _chunk < _chunks.Count)
            {
                var rows = _chunks[_chunk++];
                if (!_query.Accepts(rows))
                    continue;
                Current = new(rows);
                return true;
            }
            if (_archetype == _archetypes.Count)
                return false;
            _chunks = _archetypes[_archetype++].Chunks;
            _chunk = 0;
        }
    }

    public readonly void Dispose() => _query.World.Unlock();
}
