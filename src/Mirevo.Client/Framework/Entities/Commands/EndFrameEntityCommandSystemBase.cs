namespace Mirevo.Client.Framework;

/// <summary>
/// A barrier: collects changes to entities during a frame and applies them in a few batches when it updates.
/// Adding and removing the same component before a playback cancel each other out.
/// </summary>
public abstract partial class EndFrameEntityCommandSystemBase : EntityCommandSystem
{
    readonly CreateEntityCommander _createEntityCommander = new();
    readonly SetComponentCommander _setComponentCommander = new();
    readonly HashSet<Entity> _destroyEntityCommander = [];
    readonly PendingComponents _addComponentCommanders = new();
    readonly PendingComponents _removeComponentCommanders = new();

    /// <param name="action">Receives the new entity.</param>
    public EntityCommandResult CreateEntity(Archetype entityArchetype, Action<Entity>? action, bool isImmediate)
    {
        if (!isImmediate)
        {
            _createEntityCommander.Set(entityArchetype, action);
            return EntityCommandResult.Delay;
        }
        var entity = Entities.Create(entityArchetype);
        action?.Invoke(entity);
        return EntityCommandResult.Immediate;
    }

    /// <summary>Drops the entity's waiting changes if it is destroyed immediately. Otherwise they are applied first.</summary>
    public EntityCommandResult DestroyEntity(Entity entity, bool isImmediate)
    {
        if (!isImmediate)
        {
            _destroyEntityCommander.Add(entity);
            return EntityCommandResult.Delay;
        }
        _setComponentCommander.Remove(entity);
        _addComponentCommanders.Remove(entity);
        _removeComponentCommanders.Remove(entity);
        Entities.Destroy(entity);
        return EntityCommandResult.Immediate;
    }

    /// <summary>Fails if the entity is already gone or about to be destroyed.</summary>
    public EntityCommandResult DestroyEntityIfExists(Entity entity, bool isImmediate)
        => !Entities.Exists(entity) || _destroyEntityCommander.Contains(entity)
            ? EntityCommandResult.Fail
            : DestroyEntity(entity, isImmediate);

    public EntityCommandResult AddComponent<T>(Entity entity, bool isImmediate)
    {
        var type = ComponentType.Of<T>();
        if (_removeComponentCommanders.Remove(type, entity) && Entities.Has<T>(entity))
            return EntityCommandResult.Immediate;
        if (isImmediate)
        {
            Entities.Add<T>(entity);
            return EntityCommandResult.Immediate;
        }
        _addComponentCommanders.Add(type, entity);
        return EntityCommandResult.Delay;
    }

    public EntityCommandResult AddComponentData<T>(Entity entity, T value, bool isImmediate) where T : struct
    {
        var result = AddComponent<T>(entity, isImmediate);
        if (result == EntityCommandResult.Delay)
            _setComponentCommander.SetComponentData(entity, value);
        else
            SetNow(entity, value);
        return result;
    }

    /// <summary>
    /// Fails if the entity has the component. Also fails if it is about to get it and <paramref name="isImmediate"/> is true.
    /// </summary>
    public EntityCommandResult AddComponentIfNotExists<T>(Entity entity, bool isImmediate)
    {
        var type = ComponentType.Of<T>();
        var wasLeaving = _removeComponentCommanders.Remove(type, entity);
        if (Entities.Has<T>(entity))
            return wasLeaving ? EntityCommandResult.Immediate : EntityCommandResult.Fail;
        if (isImmediate && _addComponentCommanders.Contains(type, entity))
            return EntityCommandResult.Fail;
        return AddComponent<T>(entity, isImmediate);
    }

    /// <summary>Sets the value immediately if the component exists. Otherwise adds it with the value at the next playback.</summary>
    public EntityCommandResult AddOrSetComponentDataDelay<T>(Entity entity, T value) where T : struct
    {
        if (!Entities.Has<T>(entity))
            return AddComponentData(entity, value, false);
        _removeComponentCommanders.Remove(ComponentType.Of<T>(), entity); // or the new value would be removed too
        SetNow(entity, value);
        return EntityCommandResult.Immediate;
    }

    /// <summary>Components that outlive their entity are always removed immediately.</summary>
    public EntityCommandResult RemoveComponent<T>(Entity entity, bool isImmediate)
    {
        var type = ComponentType.Of<T>();
        _setComponentCommander.Remove(entity, type);
        if (_addComponentCommanders.Remove(type, entity) && !Entities.Has<T>(entity))
            return EntityCommandResult.Immediate;
        if (isImmediate || type.IsState)
        {
            Entities.Remove<T>(entity);
            return EntityCommandResult.Immediate;
        }
        _removeComponentCommanders.Add(type, entity);
        return EntityCommandResult.Delay;
    }

    /// <summary>
    /// Fails if the entity doesn't have the component. Also fails if it is about to lose it and <paramref name="isImmediate"/> is true.
    /// </summary>
    public EntityCommandResult RemoveComponentIfExists<T>(Entity entity, bool isImmediate)
    {
        var type = ComponentType.Of<T>();
        if (Entities.Has<T>(entity))
        {
            var isLeaving = isImmediate && _removeComponentCommanders.Contains(type, entity);
            return isLeaving ? EntityCommandResult.Fail : RemoveComponent<T>(entity, isImmediate);
        }
        _setComponentCommander.Remove(entity, type);
        return _addComponentCommanders.Remove(type, entity) ? EntityCommandResult.Immediate : EntityCommandResult.Fail;
    }

    /// <summary>
    /// Plays back all changes. If a step fails, its commands are dropped, or they would fail again in every frame.
    /// The steps after it run in the next update.
    /// </summary>
    protected override void OnUpdate()
    {
        try
        {
            base.OnUpdate();
            _createEntityCommander.Execute(Entities);
            _addComponentCommanders.Play(Entities, static (entities, batch, type) => entities.Add(batch, type));
            _setComponentCommander.Execute(Entities);
            _removeComponentCommanders.Play(Entities, static (entities, batch, type) => entities.Remove(batch, type));
            if (_destroyEntityCommander.Count == 0)
                return;
            using var ended = _destroyEntityCommander.ToBatch();
            Entities.Destroy(ended);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{GetType().Name}, playback");
        }
    }

    /// <summary>Also drops a waiting older value, which would overwrite this one later.</summary>
    void SetNow<T>(Entity entity, in T value) where T : struct
    {
        _setComponentCommander.Remove(entity, ComponentType.Of<T>());
        Entities.SetIfPresent(entity, value);
    }
}
