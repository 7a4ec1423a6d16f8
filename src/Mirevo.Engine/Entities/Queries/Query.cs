namespace Mirevo.Engine;

/// <summary>
/// All entities with certain types. Walking over it with foreach gives chunks, and no entity may come, go or change
/// its types meanwhile; <see cref="Each"/> allows that.
/// </summary>
public sealed class Query
{
    readonly QueryMatch _match;
    readonly EntitySystem? _owner;
    readonly int _changed;

    internal Query(World world, QueryMatch match, EntitySystem? owner, int changed)
    {
        World = world;
        _match = match;
        _owner = owner;
        _changed = changed;
    }

    /// <summary>No entity has the types, whether changed or not.</summary>
    public bool IsEmpty => _match.IsEmpty;

    /// <summary>Entities with the types, whether changed or not.</summary>
    public int Count
    {
        get
        {
            var count = 0;
            foreach (var archetype in _match.Archetypes)
                count += archetype.Count;
            return count;
        }
    }

    /// <summary>Another number as soon as entities come, go or change places, or one of them gets another object.</summary>
    public uint OrderVersion
    {
        get
        {
            var version = 0u;
            foreach (var archetype in _match.Archetypes)
                version += archetype.OrderVersion;
            return version;
        }
    }

    internal World World { get; }

    internal List<Archetype> Archetypes => _match.Archetypes;

    internal bool LooksAtChanges => _changed != 0;

    public ChunkEnumerator GetEnumerator()
    {
        Guard.MainThread(World, "walking over a query");
        return new(this, _match.Archetypes);
    }

    /// <summary>The entities as of now, one by one. Those that end or no longer match before their turn are left out.</summary>
    public Snapshot Each() => new(this);

    public RawList<Entity> ToList(Lifetime life = Lifetime.Frame)
    {
        var list = new RawList<Entity>(life);
        foreach (var chunk in this)
            list.AddRange(chunk.Entities);
        return list;
    }

    /// <summary>The chunks as of now. They are valid until entities come, go or change their types.</summary>
    public RawList<Chunk> ToChunks(Lifetime life = Lifetime.Frame)
    {
        var list = new RawList<Chunk>(life);
        foreach (var chunk in this)
            list.Add(chunk);
        return list;
    }

    internal bool Accepts(ChunkRows chunk)
        => _changed == 0 || (int)(chunk.WrittenAt(chunk.Find(_changed)) - _owner!.SeenVersion) > 0;

    internal bool Accepts(Archetype archetype) => _match.Accepts(archetype);

    public override string ToString() => $"the query of {_owner?.GetType().Name ?? "no system"} for {_match}";
}
