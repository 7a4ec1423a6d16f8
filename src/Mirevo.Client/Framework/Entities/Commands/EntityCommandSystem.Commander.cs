namespace Mirevo.Client.Framework;

public abstract partial class EntityCommandSystem
{
    /// <summary>Creates queues and keeps them until they are played back. Finished queues pass their memory on to new ones.</summary>
    sealed class Commander<T> : IEntityCommandFactory<T>, IDisposable
    {
        readonly Queue<EntityCommandQueue<T>> _values = new();

        public EntityCommandQueue<T> Create()
        {
            var queue = new EntityCommandQueue<T>(Lifetime.Job);
            _values.Enqueue(queue);
            return queue;
        }

        public void Dispose()
        {
            while (_values.TryDequeue(out var queue))
                queue.Dispose();
        }

        public sealed class CommandContext(Commander<T> commander) : IEntityCommandContext<T>
        {
            /// <summary>The commands of the oldest queue. Only created once its jobs are done.</summary>
            RawQueue<T> _commands;

            public Commander<T> commander { get; } = commander;

            public bool TryDequeue(out T command)
            {
                while (commander._values.TryPeek(out var queue))
                {
                    if (!_commands.IsCreated)
                        _commands = queue.commands;
                    var found = _commands.TryDequeue(out command!);
                    if (_commands.Count == 0)
                        commander._values.Dequeue().Dispose();
                    if (found)
                        return true;
                }
                command = default!;
                return false;
            }
        }
    }

    /// <summary>A commander with its waiting queues.</summary>
    sealed class Commander<TCommand, TEntityCommander>(TEntityCommander instance) : ICommander
        where TEntityCommander : IEntityCommander<TCommand>
    {
        readonly Commander<TCommand>.CommandContext _context = new(new());
        TEntityCommander _instance = instance;

        public IEntityCommandFactory<TCommand> instance => _context.commander;

        public void Execute(EntityCommandSystem system) => _instance.Execute(_context, system);

        public void Dispose() => _context.commander.Dispose();
    }
}
