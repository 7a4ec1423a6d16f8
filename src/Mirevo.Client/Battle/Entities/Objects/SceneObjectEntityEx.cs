namespace Mirevo.Client.Battle;

/// <summary>Stands for its node among the entities: the entity has the node and the node's other components as objects.</summary>
public class SceneObjectEntityEx : Component
{
    readonly List<Component> __components = [];
    Archetype? __type;
    Renderer[]? __renderers;

    /// <summary>None before it is created and after the node was switched off.</summary>
    public Entity Entity { get; private set; }

    /// <summary>Of the node and all below it, but for those that were switched off when somebody first asked.</summary>
    public Renderer[] renderers
        => __renderers ??= [.. Node.GetAllBelow<Renderer>(includeInactive: true).Where(renderer => renderer.Enabled)];

    /// <summary>Creates and binds an entity at once.</summary>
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

    /// <summary>None without a default world.</summary>
    public Archetype? GetEntityArchetype(bool isForceRebuild)
    {
        if (isForceRebuild || __type is not { IsValid: true }) RebuildEntityArchetype();
        return __type;
    }

    /// <summary>Binds the node to an entity of its archetype.</summary>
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
