/*
 * Receives events for the type numbers under which it is registered with EventSystem.
 */
namespace Mirevo.Client.Battle.Events;

public interface IEventHandler
{
    /// <summary>
    /// The event comes as a plain IEvent, so a handler must cast it to the concrete struct to reach
    /// its fields.
    /// </summary>
    void OnProcess(IEvent eventData);
}
