/*
 * Queues entity changes by kind, with one list per runner type, and applies them in PlayBack.
 * AddComponent and RemoveComponent are shortcuts for Create with the built-in runners, which pass
 * their whole list to the entity manager in one call. Lists are emptied by playback but stay in
 * the map until Dispose.
 */
namespace Mirevo.Client.Framework;

/// <summary>Collects commands on the main thread. The owner decides when to play them back.</summary>
public sealed class MainThreadEntityCommandRunner : IDisposable
{
    /// <summary>
    /// The order of first use decides the order of playback, not the order of the commands. Add A
    /// to entity 1, remove B from entity 2, add A to entity 3: both adds run before the removal,
    /// and this order also holds for later playbacks.
    /// </summary>
    readonly OrderedDictionary<Type, IExecuter> _map = [];

    public interface IRunner<TCommand>
    {
        void Run(RawList<TCommand> cmdList, EntityManager entityManager);
    }

    interface IExecuter : IDisposable
    {
        void Run(EntityManager entityManager);
    }

    /// <summary>Returns the list for this kind of runner. It is the same list every time.</summary>
    public RawList<TCommand> Create<TCommand, TRunner>() where TRunner : IRunner<TCommand>, new()
    {
        if (!_map.TryGetValue(typeof(TRunner), out var executer))
            _map.Add(typeof(TRunner), executer = new RunnerQueue<TCommand, TRunner>());
        // The key is the runner type alone, so a runner type must be used with the same command
        // type each time, or this cast throws.
        return ((RunnerQueue<TCommand, TRunner>)executer).commands;
    }

    public void AddComponent<T>(Entity entity) => Create<Entity, AddComponentRunner<T>>().Add(entity);

    public void RemoveComponent<T>(Entity entity) => Create<Entity, RemoveComponentRunner<T>>().Add(entity);

    public void PlayBack(EntityManager entityManager)
    {
        // A runner must not request a new kind of list here, since adding to the map breaks the
        // enumeration.
        foreach (var executer in _map.Values)
            executer.Run(entityManager);
    }

    public void Dispose()
    {
        foreach (var executer in _map.Values)
            executer.Dispose();
        _map.Clear();
    }

    sealed class RunnerQueue<TCommand, TRunner> : IExecuter where TRunner : IRunner<TCommand>, new()
    {
        public readonly RawList<TCommand> commands = new(Lifetime.Persistent);
        readonly TRunner _instance = new();

        public void Run(EntityManager entityManager)
        {
            // Runs for an empty list too, so runners have to accept one.
            _instance.Run(commands, entityManager);
            commands.Clear();
        }

        public void Dispose() => commands.Dispose();
    }

    struct AddComponentRunner<T> : IRunner<Entity>
    {
        public readonly void Run(RawList<Entity> cmdList, EntityManager entityManager) => entityManager.Add<T>(cmdList);
    }

    struct RemoveComponentRunner<T> : IRunner<Entity>
    {
        public readonly void Run(RawList<Entity> cmdList, EntityManager entityManager) => entityManager.Remove<T>(cmdList);
    }
}
