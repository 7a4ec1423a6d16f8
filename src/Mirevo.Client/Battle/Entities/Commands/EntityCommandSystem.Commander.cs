/*
 * Collects commands of one kind in queues and lets an entity commander play them back. Create
 * hands out a queue and remembers it in creation order. Execute gives the commander a context
 * whose TryDequeue empties the oldest queue first and releases each one as it runs dry. Reading a
 * queue completes its registered jobs, so producers must register their handles before playback.
 * Dispose releases the queues that are still waiting.
 */
namespace Mirevo.Client.Battle;

public abstract partial class EntityCommandSystem
{
    /// <summary>Creates queues and keeps them until they are played back. Finished queues pass their memory on to new ones.</summary>
    sealed class Commander<T> : IEntityCommandFactory<T>, IDisposable
    {
        readonly Queue<EntityCommandQueue<T>> __values = new();

        public EntityCommandQueue<T> Create()
        {
            var queue = new EntityCommandQueue<T>(Lifetime.Job);
            __values.Enqueue(queue);
            return queue;
        }

        public void Dispose()
        {
            while (__values.TryDequeue(out var queue)) queue.Dispose();
        }

        public sealed class CommandContext(Commander<T> commander) : IEntityCommandContext<T>
        {
            /// <summary>The commands of the oldest queue. Only created once its jobs are done.</summary>
            RawQueue<T> __commands;

            public Commander<T> commander { get; } = commander;

            public bool TryDequeue(out T command)
            {
                while (commander.__values.TryPeek(out var queue))
                {
                    if (!__commands.IsCreated) __commands = queue.commands;
                    var found = __commands.TryDequeue(out command!);
                    // Releases a drained queue before its last command is returned. A queue that
                    // never got a command goes the same way, and the loop tries the next one.
                    if (__commands.Count == 0) commander.__values.Dequeue().Dispose();
                    if (found) return true;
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
        readonly Commander<TCommand>.CommandContext __context = new(new());
        /// <summary>
        /// Not readonly, because a struct commander would then run on a copy and lose changes to
        /// its own fields.
        /// </summary>
        TEntityCommander __instance = instance;

        public IEntityCommandFactory<TCommand> instance => __context.commander;

        public void Execute(EntityCommandSystem system) => __instance.Execute(__context, system);

        public void Dispose() => __context.commander.Dispose();
    }
}
