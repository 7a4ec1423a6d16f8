using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

public sealed partial class EntityManager
{
    readonly Dictionary<int, QueryMatch> _singletons = [];

    public bool Has<T>(Entity entity) => Lookup<T>().Has(entity);

    public bool Has(Entity entity, ComponentType type) => ArchetypeOf(entity) is { } archetype && archetype.Layout.Find(type.Id).IsPresent;

    public ref readonly T Get<T>(Entity entity) => ref Lookup<T>().Get(entity);

    public bool TryGet<T>(Entity entity, [MaybeNullWhen(false)] out T value) => Lookup<T>().TryGet(entity, out value);

    /// <summary>To be changed in place. Valid until entities come, go or change their types.</summary>
    public ref T Write<T>(Entity entity) => ref Lookup<T>().Write(entity);

    /// <summary>Access to one type of any entity, for jobs as well.</summary>
    public Lookup<T> Lookup<T>() => new(_world, _table);

    /// <summary>The list that the entity has for itself.</summary>
    public EntityBuffer<T> Buffer<T>(Entity entity) where T : struct, IEntityBuffer => Lookup<T>().Buffer(entity);

    /// <summary>The data of the one entity that has this type.</summary>
    public ref T Singleton<T>() => ref Write<T>(SingletonEntity<T>());

    public Entity SingletonEntity<T>()
    {
        var id = ComponentInfo<T>.Id;
        if (!_singletons.TryGetValue(id, out var match))
            _singletons[id] = match = Archetypes.Get(new QueryFilter(new TypeSet().With(id), default, default));
        var (count, found) = (0, default(Entity));
        foreach (var archetype in match.Archetypes)
        {
            if (archetype.Count > 0)
                found = archetype.Chunks[0].Entities[0];
            count += archetype.Count;
        }
        if (count != 1)
            throw new InvalidOperationException($"{count} entities have {typeof(T).Name}; there must be exactly one.");
        return found;
    }

    /// <summary>The entity's object of exactly this class; none when it has none.</summary>
    public T? GetObject<T>(Entity entity) where T : class => TryGet<T>(entity, out var value) ? value : null;

    /// <summary>Keeps an object under the given class, which it is or derives from. Replaces the one before.</summary>
    public void SetObject(Entity entity, Type type, object value)
    {
        Add(entity, ComponentType.Of(type));
        ref var place = ref _table.Find(entity);
        if (Unsafe.IsNullRef(ref place))
            return;
        var (chunk, column) = (place.Chunk!, place.Chunk!.Find(ComponentType.Of(type).Id));
        if (!column.IsPresent)
            return;
        chunk.Sides[column.Side].Set(place.Row, value);
        chunk.Stamp(column, _world.Version);
        chunk.Archetype.TouchOrder();
    }

    /// <summary>True when the type is new to the entity. A remnant takes only types that outlive their entity.</summary>
    public bool Add<T>(Entity entity) => Add(entity, ComponentType.Of<T>());

    /// <summary>An entity that has the type already gets the value all the same.</summary>
    public bool Add<T>(Entity entity, in T value) where T : struct
    {
        var copy = value; // it may lie in the very row that moves
        var isNew = !Has<T>(entity) && Add(entity, ComponentType.Of<T>()); // a value alone can be set at any time
        if (ComponentInfo<T>.Store != ComponentStore.Tag && Has<T>(entity))
            Write<T>(entity) = copy;
        return isNew;
    }

    public bool Add(Entity entity, ComponentType type) => Add(new ReadOnlySpan<Entity>(ref entity), type) > 0;

    public void Add<T>(ReadOnlySpan<Entity> entities) => Add(entities, ComponentType.Of<T>());

    public void Add<T>(Query query)
    {
        _world.RequireOpen("adding a component");
        if (query.LooksAtChanges)
        {
            using var all = query.ToList(Lifetime.Job);
            Add(all, ComponentType.Of<T>());
            return;
        }
        var type = ComponentType.Of<T>();
        var archetypes = query.Archetypes;
        for (var i = archetypes.Count - 1; i >= 0; i--) // it grows while entities move
            if (archetypes[i] is { Count: > 0 } from && (!from.IsRemnant || type.IsState) && Archetypes.StepWith(from, type.Id) is { } step)
                MoveAll(from, step);
    }

    /// <summary>Returns for how many entities the type was new.</summary>
    public int Add(ReadOnlySpan<Entity> entities, ComponentType type)
    {
        _world.RequireOpen("adding a component");
        var added = 0;
        Archetype? from = null;
        ArchetypeStep? step = null;
        foreach (var entity in entities)
        {
            ref var place = ref _table.Find(entity);
            if (Unsafe.IsNullRef(ref place))
                continue;
            if (place.Chunk!.Archetype != from)
            {
                from = place.Chunk.Archetype;
                step = from.IsRemnant && !type.IsState ? null : Archetypes.StepWith(from, type.Id);
            }
            if (step is null)
                continue;
            Move(ref place, entity, step);
            added++;
        }
        return added;
    }

    /// <summary>True when the entity had the type.</summary>
    public bool Remove<T>(Entity entity) => Remove(entity, ComponentType.Of<T>());

    public bool Remove(Entity entity, ComponentType type) => Remove(new ReadOnlySpan<Entity>(ref entity), type) > 0;

    public void Remove<T>(ReadOnlySpan<Entity> entities) => Remove(entities, ComponentType.Of<T>());

    public void Remove<T>(Query query)
    {
        _world.RequireOpen("removing a component");
        var type = ComponentType.Of<T>();
        var archetypes = query.Archetypes;
        if (query.LooksAtChanges || archetypes.Exists(archetype => archetype.IsRemnant))
        {
            using var all = query.ToList(Lifetime.Job);
            Remove(all, type);
            return;
        }
        for (var i = archetypes.Count - 1; i >= 0; i--)
            if (archetypes[i] is { Count: > 0 } from && Archetypes.StepWithout(from, type.Id) is { } step)
                MoveAll(from, step);
    }

    /// <summary>Returns how many entities had the type.</summary>
    public int Remove(ReadOnlySpan<Entity> entities, ComponentType type)
    {
        _world.RequireOpen("removing a component");
        var removed = 0;
        Archetype? from = null;
        ArchetypeStep? step = null;
        var isEnd = false;
        foreach (var entity in entities)
        {
            ref var place = ref _table.Find(entity);
            if (Unsafe.IsNullRef(ref place))
                continue;
            if (place.Chunk!.Archetype != from)
            {
                from = place.Chunk.Archetype;
                step = Archetypes.StepWithout(from, type.Id);
                isEnd = from.IsRemnant && step is { Target.HasState: false };
            }
            if (step is null)
                continue;
            if (isEnd)
                Free(ref place, entity);
            else
                Move(ref place, entity, step);
            removed++;
        }
        return removed;
    }
}
