namespace Mirevo.Client.Framework.Events;

/// <summary>The events of one type that wait for the next frame.</summary>
public abstract class EventQueue : IDisposable
{
    /// <summary>Tells all of them, also those that are raised meanwhile.</summary>
    public abstract void Run(List<IEventHandler> handlers);

    public abstract void Clear();

    public abstract void Dispose();
}

/// <inheritdoc/>
public sealed class EventQueue<T> : EventQueue where T : struct, IEvent
{
    public readonly RawQueue<T> eventQueues = new(Lifetime.Persistent);

    public override void Run(List<IEventHandler> handlers)
    {
        while (eventQueues.TryDequeue(out var eventData))
            for (var i = 0; i < handlers.Count; i++)
            {
                try
                {
                    handlers[i].OnProcess(eventData);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, typeof(T).Name);
                }
            }
    }

    public override void Clear() => eventQueues.Clear();

    public override void Dispose() => eventQueues.Dispose();
}
