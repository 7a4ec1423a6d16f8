namespace Mirevo.Client.Framework;

/// <summary>Creates entities without telling anyone about them.</summary>
public struct CreateEntityCommander : IEntityCommander<Archetype>
{
    OrderedDictionary<Archetype, int>? _map;

    public void Execute(IEntityCommandContext<Archetype> context, EntityCommandSystem system)
    {
        _map ??= [];
        _map.Clear();
        while (context.TryDequeue(out var archetype))
            _map[archetype] = _map.GetValueOrDefault(archetype) + 1;
        for (var i = 0; i < _map.Count; i++)
        {
            var (archetype, count) = _map.GetAt(i);
            using var created = new RawArray<Entity>(count, Lifetime.Frame);
            system.Entities.Create(archetype, created.AsSpan());
        }
    }
}

public struct DestroyEntityCommander : IEntityCommander<Entity>
{
    public readonly void Execute(IEntityCommandContext<Entity> context, EntityCommandSystem system)
    {
        using var entities = context.Drain();
        system.Entities.Destroy(entities);
    }
}

public struct AddComponentCommander<T> : IEntityCommander<Entity>
{
    public readonly void Execute(IEntityCommandContext<Entity> context, EntityCommandSystem system)
    {
        using var entities = context.Drain();
        system.Entities.Add<T>(entities);
    }
}

/// <summary>If an entity is listed twice, the later value wins.</summary>
public struct AddComponentDataCommander<T> : IEntityCommander<EntityData<T>> where T : struct, IEntityData
{
    public readonly void Execute(IEntityCommandContext<EntityData<T>> context, EntityCommandSystem system)
    {
        using var commands = context.Drain();
        using var entities = new RawList<Entity>(Lifetime.Job);
        foreach (var command in commands)
            entities.Add(command.entity);
        system.Entities.Add<T>(entities);
        foreach (var command in commands)
            system.Entities.SetIfPresent(command.entity, command.value);
    }
}

public struct RemoveComponentCommander<T> : IEntityCommander<Entity>
{
    public readonly void Execute(IEntityCommandContext<Entity> context, EntityCommandSystem system)
    {
        using var entities = context.Drain();
        system.Entities.Remove<T>(entities);
    }
}

/// <summary>For components that outlive their entity. Removing the last one also removes the entity.</summary>
public struct RemoveSystemStatusComponentCommander<T> : IEntityCommander<Entity>
{
    public readonly void Execute(IEntityCommandContext<Entity> context, EntityCommandSystem system)
    {
        while (context.TryDequeue(out var entity))
            system.Entities.Remove<T>(entity);
    }
}

static class EntityCommandContextExt
{
    /// <summary>Returns all waiting commands in order. The caller has to dispose the list.</summary>
    public static RawList<T> Drain<T>(this IEntityCommandContext<T> context)
    {
        var commands = new RawList<T>(Lifetime.Job);
        while (context.TryDequeue(out var command))
            commands.Add(command);
        return commands;
    }
}
