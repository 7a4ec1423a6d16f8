/*
 * Enabling collects the node and its components, pushes those with an index component into the
 * object table and requests an entity of the matching archetype. OnCreateOK then writes the
 * handles into the new entity. _handles and _setters are filled together: one serves to give the
 * handles back, the other to write them. Disabling only tags the entity, while destroying releases
 * the handles and requests its destruction.
 */
namespace Mirevo.Client.Framework;

/// <summary>
/// Gives its node an entity. The entity's data refers to the node and its components by handle, if their classes
/// have index components. The entity is hidden while this component is disabled.
/// </summary>
public class EntityComponentData : Component
{
    readonly List<ulong> _handles = [];
    readonly List<IHandleSetter> _setters = [];
    Archetype? _type;
    bool _isAwaited;

    public Entity Entity { get; private set; }

    public void BuildEntityArchetype(bool isForce)
    {
        if (!isForce && _type is { IsValid: true } || World.Default?.Entities is not { } entities)
            return;
        Release();
        _setters.Clear();
        List<Component> components = [];
        Node.GetEntityComponents(components);
        List<ComponentType> types = [];
        foreach (var part in components.Prepend<object>(Node))
        {
            // The lookup needs the exact class, so a class derived from Node is looked up as Node.
            var source = part is Node ? typeof(Node) : part.GetType();
            if (!EntityComponentObjectManager.instance.TryGetDestTypeByComponentType(source, out var type))
                continue;
            // The struct stays boxed behind the interface, so the handle set here is still in it
            // when OnCreateOK calls SetData.
            var setter = (IHandleSetter)Activator.CreateInstance(type!)!;
            var handle = EntityComponentObjectManager.instance.Push(part);
            setter.SetHandle(handle);
            _handles.Add(handle);
            _setters.Add(setter);
            types.Add(ComponentType.Of(type!));
        }
        _type = entities.GetArchetype([.. types]);
    }

    public void OnCreateOK(Entity entity)
    {
        if (World.Default?.Entities is not { } entities)
            return;
        _isAwaited = false;
        // If the node was destroyed during the wait, HookDestroy had no Entity to destroy yet.
        if (IsDestroyed)
        {
            entities.Destroy(entity);
            return;
        }
        Entity = entity;
        foreach (var setter in _setters)
            setter.SetData(entities, entity);
        // HookDisable can't tag an entity that doesn't exist yet, so a disable during the wait
        // takes effect here.
        if (!IsActive)
            entities.Add<DisabledTag>(entity);
    }

    protected override void HookEnable()
    {
        BuildEntityArchetype(false);
        if (EndOfFrameSystem.s_instance is not { } system || _type is null)
            return;
        if (Entity != default)
            system.RemoveComponent<DisabledTag>(Entity, false);
        else if (!_isAwaited)
            system.CreateEntity(_type, OnCreateOK, false);
        // Enabling, disabling and enabling again before OnCreateOK runs makes one request, not
        // two.
        _isAwaited = Entity == default;
    }

    protected override void HookDisable()
    {
        if (Entity != default)
            EndOfFrameSystem.s_instance?.AddComponent<DisabledTag>(Entity, false);
    }

    protected override void HookDestroy()
    {
        Release();
        if (Entity != default)
            EndOfFrameSystem.s_instance?.DestroyEntity(Entity, false);
    }

    void Release()
    {
        foreach (var handle in _handles)
            EntityComponentObjectManager.instance.Remove(handle);
        _handles.Clear();
    }
}
