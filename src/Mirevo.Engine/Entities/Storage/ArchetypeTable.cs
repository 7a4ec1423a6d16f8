namespace Mirevo.Engine;

/// <summary>All archetypes of a world, and the queries that want to hear of new ones.</summary>
sealed class ArchetypeTable(World world, EntityTable entities)
{
    readonly Dictionary<TypeSet, Archetype> _bySet = [];
    readonly List<Archetype> _all = [];
    readonly Dictionary<QueryFilter, QueryMatch> _matches = [];

    public Archetype Get(TypeSet set)
    {
        if (_bySet.TryGetValue(set, out var archetype))
            return archetype;
        _bySet[set] = archetype = new Archetype(world, entities, set);
        _all.Add(archetype);
        foreach (var match in _matches.Values)
            match.Test(archetype);
        return archetype;
    }

    /// <summary>Equal questions share one answer.</summary>
    public QueryMatch Get(QueryFilter filter)
    {
        if (_matches.TryGetValue(filter, out var match))
            return match;
        _matches[filter] = match = new QueryMatch(filter);
        foreach (var archetype in _all)
            match.Test(archetype);
        return match;
    }

    /// <summary>The way to the archetype with one type more; none when the type is there already.</summary>
    public ArchetypeStep? StepWith(Archetype from, int type)
    {
        if (from.Layout.Find(type).IsPresent)
            return null;
        var known = from.Steps.Of(adding: true);
        if (!known.TryGetValue(type, out var step))
            known[type] = step = new(from, Get(from.Set.With(type)));
        return step;
    }

    /// <summary>The way to the archetype with one type less; none when the type is absent anyway.</summary>
    public ArchetypeStep? StepWithout(Archetype from, int type)
    {
        if (!from.Layout.Find(type).IsPresent)
            return null;
        var known = from.Steps.Of(adding: false);
        if (!known.TryGetValue(type, out var step))
            known[type] = step = new(from, Get(from.Set.Without(type)));
        return step;
    }

    /// <summary>The way to what stays of a destroyed entity; none when nothing does.</summary>
    public ArchetypeStep? StepToRemnant(Archetype from)
    {
        if (from.Steps.Remnant is { } known)
            return known;
        if (!from.HasState)
            return null;
        var state = TypeSet.Of([.. from.Types.Where(type => type.IsState), ComponentType.Of<RemnantTag>()]);
        return from.Steps.Remnant = new(from, Get(state));
    }
}

/// <summary>Marks a destroyed entity that still holds types which outlive it.</summary>
struct RemnantTag : IEntityData;
