/*
 * Gathers required, forbidden and alternative types in three sets, which Build turns into a
 * filter; the world's archetype store supplies the match for it. Calls add to the sets and return
 * the same builder, so their order doesn't matter, except that the last Changed wins. A query
 * built for a system is also handed to that system, whose last seen version decides what counts as
 * changed.
 */
namespace Mirevo.Engine;

/// <summary>Describes a query type by type. Build it once and keep the result.</summary>
public sealed class QueryBuilder
{
    readonly World _world;
    readonly EntitySystem? _owner;
    TypeSet _all, _none, _any;
    bool _withDisabled;
    /// <summary>
    /// Zero means that no change is asked for; the query then accepts each chunk of its archetypes.
    /// </summary>
    int _changed;

    internal QueryBuilder(World world, EntitySystem? owner)
    {
        _world = world;
        _owner = owner;
    }

    public QueryBuilder With(params ReadOnlySpan<ComponentType> types) { Join(ref _all, types); return this; }
    public QueryBuilder With<A>() => With(ComponentType.Of<A>());
    public QueryBuilder With<A, B>() => With<A>().With<B>();
    public QueryBuilder With<A, B, C>() => With<A, B>().With<C>();
    public QueryBuilder With<A, B, C, D>() => With<A, B>().With<C, D>();
    public QueryBuilder With<A, B, C, D, E>() => With<A, B, C>().With<D, E>();
    public QueryBuilder With<A, B, C, D, E, F>() => With<A, B, C>().With<D, E, F>();

    public QueryBuilder Without(params ReadOnlySpan<ComponentType> types) { Join(ref _none, types); return this; }
    public QueryBuilder Without<A>() => Without(ComponentType.Of<A>());
    public QueryBuilder Without<A, B>() => Without<A>().Without<B>();
    public QueryBuilder Without<A, B, C>() => Without<A, B>().Without<C>();
    public QueryBuilder Without<A, B, C, D>() => Without<A, B>().Without<C, D>();

    /// <summary>At least one of these.</summary>
    public QueryBuilder Any(params ReadOnlySpan<ComponentType> types) { Join(ref _any, types); return this; }
    public QueryBuilder Any<A, B>() => Any(ComponentType.Of<A>(), ComponentType.Of<B>());
    public QueryBuilder Any<A, B, C>() => Any<A, B>().Any(ComponentType.Of<C>());
    /// <summary>
    /// Both calls fill the same set, so one of the four types is enough, not one of each pair.
    /// </summary>
    public QueryBuilder Any<A, B, C, D>() => Any<A, B>().Any<C, D>();

    /// <summary>Only chunks in which the type may have been written since the system's previous update.</summary>
    public QueryBuilder Changed<A>()
    {
        if (_owner is null)
            throw new InvalidOperationException("Only a system's own query can know what has changed since its previous update.");
        // Holds one type only: after Changed<A>().Changed<B>() both are required, but only writes
        // to B count.
        _changed = ComponentInfo<A>.Id;
        return With<A>();
    }

    /// <summary>Finds entities with <see cref="DisabledTag"/> too.</summary>
    public QueryBuilder WithDisabled()
    {
        _withDisabled = true;
        return this;
    }

    public Query Build()
    {
        var disabled = ComponentInfo<DisabledTag>.Id;
        // Disabled entities are hidden unless the caller asked for them or named the tag itself.
        // With<DisabledTag>() therefore finds them without WithDisabled, where forbidding the tag
        // as well would match nothing.
        var hides = !_withDisabled && !_all.Has(disabled) && !_any.Has(disabled);
        var filter = new QueryFilter(_all, hides ? _none.With(disabled) : _none, _any);
        // The change filter stays out of the match, which knows only archetypes; the query tests
        // it chunk by chunk.
        var query = new Query(_world, _world.Entities.Archetypes.Get(filter), _owner, _changed);
        _owner?.Own(query);
        return query;
    }

    static void Join(ref TypeSet set, ReadOnlySpan<ComponentType> types)
    {
        foreach (var type in types)
            set = set.With(type.Id);
    }
}
