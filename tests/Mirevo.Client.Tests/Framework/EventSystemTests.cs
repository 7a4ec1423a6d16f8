using Mirevo.Client.Framework.Events;
using EventSystem = Mirevo.Client.Framework.Events.EventSystem;

namespace Mirevo.Client.Tests.Framework;

public class EventSystemTests
{
    const int Hits = 1, Misses = 2;

    [Fact]
    public void EventsAreToldOnceInTheNextUpdate()
    {
        using var world = new World("test");
        var events = (EventSystem)world.GetOrCreate(typeof(EventSystem));
        var (heard, listener) = (new List<int>(), new Listener());
        listener.Heard = heard.Add;
        events.RegisterEventType(Hits, listener);
        events.GetEventQueue<Blow>(Hits).Enqueue(new Blow(7));
        events.GetEventQueue<Blow>(Misses).Enqueue(new Blow(8)); // nobody asks for these
        Assert.Empty(heard);
        events.Update();
        events.Update();
        Assert.Equal([7], heard);

        events.RegisterEventType(Misses, listener);
        events.UnRegisterEventType(Hits, listener);
        events.GetEventQueue<Blow>(Hits).Enqueue(new Blow(9));
        events.Update();
        Assert.Equal([7], heard);
    }

    readonly record struct Blow(int Strength) : IEvent;

    sealed class Listener : IEventHandler
    {
        public Action<int> Heard = static _ => { };

        public void OnProcess<T>(T eventData) where T : struct, IEvent
        {
            if (eventData is Blow blow)
                Heard(blow.Strength);
        }
    }
}
