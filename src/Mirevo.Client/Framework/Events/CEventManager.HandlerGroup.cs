namespace Mirevo.Client.Framework;

public partial class CEventManager
{
    /// <summary>All handlers of one event type, by slot.</summary>
    public class HandlerGroup(Type type)
    {
        const int FirstSlots = 10;
        const int MoreSlots = 5;

        public readonly Type type = type;
        readonly UniqueIndex index_pool = new(FirstSlots);
        IHandler?[] handlers = new IHandler?[FirstSlots];

        public IHandler Create<T>(OnEventRecv<T> recv) where T : IEvent
        {
            if (!index_pool.CanAlloc)
            {
                index_pool.Grow(MoreSlots);
                Array.Resize(ref handlers, handlers.Length + MoreSlots);
            }
            var key = index_pool.Alloc();
            return handlers[key] = new RealHandler<T>(key, recv);
        }

        public void Remove(IHandler h)
        {
            handlers[h.Key] = null;
            index_pool.Free(h.Key);
        }

        /// <summary>Handlers can be added and removed during this. Each slot is read when it is its turn.</summary>
        public void CallHandler<T>(object? s, T e) where T : IEvent
        {
            for (var slot = 0; slot < handlers.Length; slot++)
            {
                if (handlers[slot] is RealHandler<T> known)
                    known.recv?.Invoke(s, e);
                else
                    handlers[slot]?.Call(s, e);
            }
        }
    }
}
