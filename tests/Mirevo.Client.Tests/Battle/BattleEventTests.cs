/*
 * Checks that listeners may register, leave, throw or send further events while an event is being
 * delivered. The first test uses BattleEventQueue, which delivers during the dispatch call; the
 * second uses BattleEventFilter, which collects events in OnProcess and delivers them in Update.
 * Both write names into _heard, whose order is the result.
 */
namespace Mirevo.Client.Tests.Battle;

public class BattleEventTests
{
    readonly List<string> _heard = [];

    sealed class Listener(Action act) : IEventHandler<AreaVisibleEvent>
    {
        public object? Token;

        public void OnProcess(ref AreaVisibleEvent eventData) => act();
    }

    /// <summary>Whoever is there when an event begins hears it, and a fault of one is no fault of the others.</summary>
    [Fact]
    public void ListenersMayComeAndGoWhileTheyAreTold()
    {
        var queue = new BattleEventQueue();
        var (leaving, isNested) = (new List<Listener>(), false);
        Add("first", () =>
        {
            // Runs at each event, so Remove also has to put up with a token that is already gone.
            foreach (var listener in leaving)
                BattleEventQueue.Remove<AreaVisibleEvent>(listener.Token);
            if (isNested)
                return;
            // Set before Tell, because the nested event calls this listener again and would
            // otherwise nest without end.
            isNested = true;
            Tell();
        });
        Add("faulty", () => throw new InvalidOperationException("on purpose"));
        leaving.Add(Add("leaving", () => { }));
        Add("inviting", () => { if (!_heard.Contains("late")) Add("late", () => { }); });

        Tell();
        // The outer event reaches "first", whose nested event runs through all five names, and
        // then the outer one goes on with the other four. "leaving" is removed but still hears
        // both events under way, and "late" joins both.
        Assert.Equal("first first faulty leaving inviting late faulty leaving inviting late", string.Join(' ', _heard));
        Tell();
        Assert.Equal(["first", "faulty", "inviting", "late"], _heard.Skip(10));

        Listener Add(string name, Action act)
        {
            // The name is noted before acting, so the listener that throws is heard too.
            var listener = new Listener(() =>
            {
                _heard.Add(name);
                act();
            });
            listener.Token = queue.AddAreaVisibleEventHandler(listener);
            return listener;
        }

        void Tell()
        {
            var news = new AreaVisibleEvent();
            queue.DispatchAreaVisibleEvent(ref news);
        }
    }

    /// <summary>Windows close at what they hear.</summary>
    [Fact]
    public void AWindowThatClosesDoesNotDeafenTheOthers()
    {
        var filter = new BattleEventFilter<AreaVisibleEvent>();
        // Declared before it is built because its own callback passes it to Filter; by the time
        // Update runs the callback, it is set.
        Listener closing = null!;
        closing = new Listener(() =>
        {
            _heard.Add("closing");
            filter.Filter(closing, BattleEventFilterType.All, add: false);
        });
        filter.Filter(closing, BattleEventFilterType.All, add: true);
        foreach (var name in new[] { "second", "third" })
            filter.Filter(new Listener(() => _heard.Add(name)), BattleEventFilterType.All, add: true);

        for (var i = 0; i < 2; i++)
        {
            var news = new AreaVisibleEvent();
            filter.OnProcess(ref news, BattleEventFilter<AreaVisibleEvent>.Everyone);
        }
        Assert.Empty(_heard);
        filter.Update();
        // The first event reaches all three. "closing" then leaves and the last listener takes its
        // place, so the second event goes to "third" before "second".
        Assert.Equal(["closing", "second", "third", "third", "second"], _heard);
    }
}
