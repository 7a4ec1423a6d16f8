namespace Mirevo.Client.Framework;

/// <summary>
/// Collects changes to entities from systems and jobs, and applies them when it updates.
/// To send commands, keep a factory for their kind and take a new queue from it in each update. Register
/// all jobs that write into the queue.
/// </summary>
public abstract partial class EntityCommandSystem : EntitySystem
{
    OrderedDictionary<Type, ICommander>? _commanders;

    /// <summary>Plays back all waiting commands of one kind.</summary>
    public interface ICommander : IDisposable
    {
        void Execute(EntityCommandSystem system);
    }

    public static bool IsSystemStateComponent<T>() => ComponentType.Of<T>().IsState;

    /// <summary>Returns the factory for this kind of commander. Only the first call's commander is used.</summary>
    public IEntityCommandFactory<TCommand> Create<TCommand, TEntityCommander>(TEntityCommander instance)
        where TEntityCommander : IEntityCommander<TCommand>
        => (Find<Commander<TCommand, TEntityCommander>>() ?? Register(new Commander<TCommand, TEntityCommander>(instance))).instance;

    public IEntityCommandFactory<Archetype> CreateCreateEntityCommander()
        => Create<Archetype, CreateEntityCommander>(default);

    public IEntityCommandFactory<Entity> CreateDestroyEntityCommander()
        => Create<Entity, DestroyEntityCommander>(default);

    public IEntityCommandFactory<Entity> CreateAddComponentCommander<T>()
        => Create<Entity, AddComponentCommander<T>>(default);

    public IEntityCommandFactory<EntityData<T>> CreateAddComponentDataCommander<T>() where T : struct, IEntityData
        => Create<EntityData<T>, AddComponentDataCommander<T>>(default);

    public IEntityCommandFactory<Entity> CreateRemoveComponentCommander<T>() => IsSystemStateComponent<T>()
        ? Create<Entity, RemoveSystemStatusComponentCommander<T>>(default)
        : Create<Entity, RemoveComponentCommander<T>>(default);

    /// <summary>Registers your own commander. There can be one of each class.</summary>
    public void Set<T>(T instance) where T : ICommander => Register(instance);

    /// <summary>Happens at the next update, for all entities that match at that time.</summary>
    public void RemoveComponent<T>(Query value, JobHandle inputDeps)
        => (Find<InternalRemoveComponentCommander<T>>() ?? Register(new InternalRemoveComponentCommander<T>())).Add(value, inputDeps);

    /// <summary>Happens at the next update, for all entities that match at that time.</summary>
    public void DestroyEntity(Query value, JobHandle inputDeps)
        => (Find<InternalDestroyEntityCommander>() ?? Register(new InternalDestroyEntityCommander())).Add(value, inputDeps);

    protected override void OnUpdate()
    {
        if (_commanders is null)
            return;
        for (var i = 0; i < _commanders.Count; i++)
            _commanders.GetAt(i).Value.Execute(this);
    }

    protected override void OnDestroy()
    {
        if (_commanders is null)
            return;
        foreach (var commander in _commanders.Values)
            commander.Dispose();
        _commanders = null;
    }

    T? Find<T>() where T : class, ICommander
        => _commanders is not null && _commanders.TryGetValue(typeof(T), out var commander) ? (T)commander : null;

    T Register<T>(T commander) where T : ICommander
    {
        (_commanders ??= []).Add(typeof(T), commander);
        return commander;
    }
}
