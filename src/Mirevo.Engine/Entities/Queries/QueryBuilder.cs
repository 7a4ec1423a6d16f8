namespace Mirevo.Engine;

/// <summary>Describes a query type by type. Build it once and keep the result.</summary>
public sealed class QueryBuilder
{
    readonly World world;
    readonly EntitySystem? owner;
    TypeSet all, none, any;
    bool withDisabled;
    int changed;

    internal QueryBuilder(World world, EntitySystem? owner)
    {
        this.world = world;
        this.owner = owner;
    }

    public QueryBuilder With(params ReadOnlySpan<ComponentType> types) { Join(ref all, types); return this; }
    public QueryBuilder With<A>() => With(ComponentType.Of<A>());
    public QueryBuilder With<A, B>() => With<A>().With<B>();
    public QueryBuilder With<A, B, C>() => With<A, B>().With<C>();
    public QueryBuilder With<A, B, C, D>() => With<A, B>().With<C, D>();
    public QueryBuilder With<A, B, C, D, E>() => With<A, B, C>().With<D, E>();
    public QueryBuilder With<A, B, C, D, E, F>() => With<A, B, C>().With<D, E, F>();

    public QueryBuilder Without(params ReadOnlySpan<ComponentType> types) { Join(ref none, types); return this; }
    public QueryBuilder Without<A>() => Without(ComponentType.Of<A>());
    public QueryBuilder Without<A, B>() => Without<A>().Without<B>();
    public QueryBuilder Without<A, B, C>() => Without<A, B>().Without<C>();
    public QueryBuilder Without<A, B, C, D>() => Without<A, B>().Without<C, D>();

    /// <summary>At least one of these.</summary>
    public QueryBuilder Any(params ReadOnlySpan<ComponentType> types) { Join(ref any, types); return this; }
    public QueryBuilder Any<A, B>() => Any(ComponentType.Of<A>(), ComponentType.Of<B>());
    public QueryBuilder Any<A, B, C>() => Any<A, B>().Any(ComponentType.Of<C>());
    public QueryBuilder Any<A, B, C, D>() => Any<A, B>().Any<C, D>();

    /// <summary>Only chunks in which the type may have been written since the system's previous update.</summary>
    public QueryBuilder Changed<A>()
    {
        if (owner is null)
            throw new InvalidOperationException("Only a system's own query can know what has changed since its previous update.");
        changed = ComponentInfo<A>.Id;
        return With<A>();
    }

    /// <summary>Finds entities with <see cref="DisabledTag"/> too.</summary>
    public QueryBuilder WithDisabled()
    {
        withDisabled = true;
        return this;
    }

    public Query Build()
    {
        var disabled = ComponentInfo<DisabledTag>.Id;
        var hides = !withDisabled && !all.Has(disabled) && !any.Has(disabled);
        var filter = new QueryFilter(all, hides ? none.With(disabled) : none, any);
        var query = new Query(world, world.Entities.Archetypes.Get(filter), owner, changed);
        owner?.Own(query);
        return query;
    }

    static void Join(ref TypeSet set, ReadOnlySpan<ComponentType> types)
    {
        foreach (var type in types)
            set = set.With(type.Id);
    }
}
