namespace Mirevo.Client.Battle;

/// <summary>Gives its node an entity, which holds the node and its other components as objects.</summary>
public class SceneObjectEntityEx : Component
{
    readonly List<Component> __components = [];
    Archetype? __type;
    Renderer[]? __renderers;

    /// <summary>Null before it is created and after the node is deactivated.</summary>
    public Entity Entity { get; private set; }

    /// <summary>The renderers of the node and its children, except those that were inactive at the first call.</summary>
    public Renderer[] renderers
        => __renderers ??= [.. Node.GetAllBelow<Renderer>(includeInactive: true).Where(renderer => renderer.Enabled)];

    /// <summary>Creates the entity immediately.</summary>
    public static Entity EntityOnEnableImediate(SceneObjectEntityEx node, EntityManager entityManager)
    {
        if (node.GetEntityArchetype(false) is not { } archetype) return default;
        var entity = entityManager.Create(archetype);
        node.OnCreateOK(entity);
        return entity;
    }

    public void RebuildEntityArchetype()
    {
        if (World.Default?.Entities is not { } entities) return;
        Node.GetEntityComponents(__components);
        __type = entities.GetArchetype([typeof(Node), .. __components.Select(component => component.GetType())]);
    }

    /// <summary>Null if there is no default world.</summary>
    public Archetype? GetEntityArchetype(bool isForceRebuild)
    {
        if (isForceRebuild || __type is not { IsValid: true }) RebuildEntityArchetype();
        return __type;
    }

    /// <summary>Connects the node to its new entity.</summary>
    public void OnCreateOK(Entity entity)
    {
        if (World.Default?.Entities is not { } entities) return;
        Entity = entity;
        entities.SetComponentObject(entity, typeof(Node), Node);
        foreach (var component in __components) entities.SetComponentObject(entity, component.GetType(), component);
    }

    protected override void HookDisable()
    {
        if (Entity == default || EndOfFrameSystem.s_instance is not { } system) return;
        system.Entities.Destroy(Entity);
        Entity = default;
    }
}
