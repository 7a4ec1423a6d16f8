/*
 * Stores handlers in an array whose slots are numbered by a UniqueIndex. Create takes a slot,
 * Remove empties it for reuse, and CallHandler walks the array from slot 0.
 */
namespace Mirevo.Client.Framework;

public partial class CEventManager
{
    /// <summary>All handlers of one event type, by slot.</summary>
    public class HandlerGroup(Type type)
    {
        const int FirstSlots = 10;
        const int MoreSlots = 5;

        public readonly Type type = type;
        readonly UniqueIndex _index_pool = new(FirstSlots);
        IHandler?[] _handlers = new IHandler?[FirstSlots];

        public IHandler Create<T>(OnEventRecv<T> recv) where T : IEvent
        {
            if (!_index_pool.CanAlloc)
            {
                _index_pool.Grow(MoreSlots);
                // Array and pool must grow by the same number, so that each key has a slot. The
                // 11th handler makes 10 slots 15 and gets slot 14.
                Array.Resize(ref _handlers, _handlers.Length + MoreSlots);
            }
            var key = _index_pool.Alloc();
            return _handlers[key] = new RealHandler<T>(key, recv);
        }

        public void Remove(IHandler h)
        {
            _handlers[h.Key] = null;
            _index_pool.Free(h.Key);
        }

        /// <summary>Handlers can be added and removed during this. Each slot is read when it is its turn.</summary>
        public void CallHandler<T>(object? s, T e) where T : IEvent
        {
            for (var slot = 0; slot < _handlers.Length; slot++)
            {
                // The typed call avoids boxing the event. Call serves handlers whose T differs
                // from the static type used here.
                if (_handlers[slot] is RealHandler<T> known)
                    known.recv?.Invoke(s, e);
                else
                    _handlers[slot]?.Call(s, e);
            }
        }
    }
}
