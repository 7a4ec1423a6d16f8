namespace Mirevo.Client.Framework.Events;

public interface IEventHandler
{
    void OnProcess(IEvent eventData);
}
