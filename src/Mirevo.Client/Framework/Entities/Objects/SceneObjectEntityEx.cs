namespace Mirevo.Client.Framework;

/// <summary>Gives its node an entity, which holds the node and its other components as objects.</summary>
public class SceneObjectEntityEx : Component
{
    readonly List<Component> _components = [];
    Archetype? _type;
    Renderer[]? _renderers;

    /// <summary>Null before it is created and after the node is deactivated.</summary>
    public Entity Entity { get; private set; }

    /// <summary>The renderers of the node and its children, except those that were inactive at the first call.</summary>
    public Renderer[] renderers
        => _renderers ??= [.. Node.GetAllBelow<Renderer>(includeInactive: true).Where(renderer => renderer.Enabled)];

    /// <summary>Creates the entity immediately.</summary>
    public static Entity EntityOnEnableImediate(SceneObjectEntityEx node, EntityManager entityManager)
    {
        if (node.GetEntityArchetype(false) is not { } archetype)
            return default;
        var entity = entityManager.Create(archetype);
        node.OnCreateOK(entity);
        return entity;
    }

    public void RebuildEntityArchetype()
    {
        if (World.Default?.Entities is not { } entities)
            return;
        Node.GetEntityComponents(_components);
        _type = entities.GetArchetype([typeof(Node), .. _components.Select(component => component.GetType())]);
    }

    /// <summary>Null if there is no default world.</summary>
    public Archetype? GetEntityArchetype(bool isForceRebuild)
    {
        if (isForceRebuild || _type is not { IsValid: true })
            RebuildEntityArchetype();
        return _type;
    }

    /// <summary>Connects the node to its new entity.</summary>
    public void OnCreateOK(Entity entity)
    {
        if (World.Default?.Entities is not { } entities)
            return;
        Entity = entity;
        entities.SetComponentObject(entity, typeof(Node), Node);
        foreach (var component in _components)
            entities.SetComponentObject(entity, component.GetType(), component);
    }

    protected override void HookDisable()
    {
        if (Entity == default || EndOfFrameSystem.s_instance is not { } system)
            return;
        system.Entities.Destroy(Entity);
        Entity = default;
    }
}
