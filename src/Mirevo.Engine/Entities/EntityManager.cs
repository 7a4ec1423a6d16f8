using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>
/// Makes and ends entities, and gives and takes their components. Whatever is asked of an entity that has ended,
/// or happened to it already, does nothing; only reading what is not there is an error.
/// </summary>
public sealed partial class EntityManager
{
    readonly World _world;
    readonly EntityTable _table = new();

    internal EntityManager(World world)
    {
        _world = world;
        Archetypes = new(world, _table);
    }

    internal ArchetypeTable Archetypes { get; }

    /// <summary>The order of the types does not matter, nor whether one is named twice. Keep the result.</summary>
    public Archetype GetArchetype(params ReadOnlySpan<ComponentType> types) => Archetypes.Get(TypeSet.Of(types));

    public Entity Create(Archetype archetype)
    {
        var entity = default(Entity);
        Create(archetype, new Span<Entity>(ref entity));
        return entity;
    }

    /// <summary>One entity for each place of the result. Their data begins with zeros.</summary>
    public void Create(Archetype archetype, Span<Entity> result)
    {
        _world.RequireOpen("creating entities");
        if (archetype.World != _world)
            throw new ArgumentException($"{archetype} belongs to another world.", nameof(archetype));
        while (!result.IsEmpty)
        {
            var chunk = archetype.Extend(result.Length, _world.Version, out var row, out var count);
            chunk.Clear(row, count);
            var made = result[..count];
            _table.Make(chunk, row, made);
            made.CopyTo(chunk.Entities[row..]);
            result = result[count..];
        }
    }

    /// <summary>At once. Types that outlive their entity stay behind as a remnant until the last of them is removed.</summary>
    public void Destroy(Entity entity) => Destroy(new ReadOnlySpan<Entity>(ref entity));

    public void Destroy(ReadOnlySpan<Entity> entities)
    {
        _world.RequireOpen("destroying entities");
        // Backwards, as lists mostly follow the rows: then there are few gaps to fill.
        for (var i = entities.Length - 1; i >= 0; i--)
            End(entities[i]);
    }

    public void Destroy(Query query)
    {
        using var all = query.ToList(Lifetime.Job);
        Destroy(all);
    }

    /// <summary>Also true for the remnant of a destroyed entity.</summary>
    public bool Exists(Entity entity) => !Unsafe.IsNullRef(ref _table.Find(entity));

    /// <summary>Destroyed, but some of its types outlived it.</summary>
    public bool IsRemnant(Entity entity) => ArchetypeOf(entity) is { IsRemnant: true };

    public Archetype? ArchetypeOf(Entity entity)
    {
        ref var place = ref _table.Find(entity);
        return Unsafe.IsNullRef(ref place) ? null : place.Chunk!.Archetype;
    }

    internal bool Matches(Entity entity, Query query) => ArchetypeOf(entity) is { } archetype && query.Accepts(archetype);

    void End(Entity entity)
    {
        ref var place = ref _table.Find(entity);
        if (Unsafe.IsNullRef(ref place))
            return;
        var archetype = place.Chunk!.Archetype;
        if (archetype.IsRemnant)
            return;
        if (Archetypes.StepToRemnant(archetype) is { } step)
            Move(ref place, entity, step);
        else
            Free(ref place, entity);
    }

    void Free(ref EntityPlace place, Entity entity)
    {
        var (chunk, row) = (place.Chunk!, place.Row);
        chunk.DropSides(row);
        chunk.Archetype.Close(chunk, row, _world.Version);
        _table.End(entity);
    }

    void Move(ref EntityPlace place, Entity entity, ArchetypeStep step)
    {
        var (chunk, row) = (place.Chunk!, place.Row);
        var target = step.Target.Extend(1, _world.Version, out var targetRow, out _);
        target.Entities[targetRow] = entity;
        step.Move(chunk, row, target, targetRow);
        place.Chunk = target;
        place.Row = targetRow;
        chunk.Archetype.Close(chunk, row, _world.Version);
    }

    /// <summary>Column by column, which is much faster than row by row.</summary>
    void MoveAll(Archetype from, ArchetypeStep step)
    {
        if (step is { TakesChunks: true, Target.Count: 0 })
        {
            step.Target.TakeAll(from, step, _world.Version);
            return;
        }
        foreach (var chunk in from.Chunks)
        {
            for (var row = 0; row < chunk.Count;)
            {
                var target = step.Target.Extend(chunk.Count - row, _world.Version, out var targetRow, out var count);
                var moved = target.Entities.Slice(targetRow, count);
                chunk.Entities.Slice(row, count).CopyTo(moved);
                step.Move(chunk, row, target, targetRow, count);
                for (var i = 0; i < count; i++)
                    _table.Put(moved[i], target, targetRow + i);
                row += count;
            }
        }
        from.Empty();
    }
}
