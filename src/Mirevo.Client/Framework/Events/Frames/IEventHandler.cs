namespace Mirevo.Client.Framework.Events;

public interface IEventHandler
{
    /// <typeparam name="T">The event itself and not its interface, so that it needs no memory.</typeparam>
    void OnProcess<T>(T eventData) where T : struct, IEvent;
}
