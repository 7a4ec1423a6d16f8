/*
 * Wraps a typed callback so that handlers of different events share one interface, with the slot
 * and event type needed to remove them.
 */
namespace Mirevo.Client.Framework;

public partial class CEventManager
{
    public interface IHandler
    {
        /// <summary>The slot in the group of its event type.</summary>
        int Key { get; }

        Type EventType { get; }

        void Call(object? s, IEvent e);
    }

    public readonly struct RealHandler<T>(int key, OnEventRecv<T>? recv) : IHandler where T : IEvent
    {
        public readonly int key = key;
        public readonly OnEventRecv<T>? recv = recv;

        public int Key => key;

        public Type EventType => typeof(T);

        /// <summary>
        /// Throws if the event isn't a T.
        /// </summary>
        public void Call(object? s, IEvent e) => recv?.Invoke(s, (T)e);
    }
}
