namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class EventBusTests : IDisposable
{
    readonly List<string> _calls = [];

    public EventBusTests() => CEventManager.DestroyInstance();

    public void Dispose() => CEventManager.DestroyInstance();

    [Fact]
    public void HandlersAreCalledBySlot()
    {
        CEventManager.FireEvent(null, new Rain()); // nobody there yet
        var handlers = Enumerable.Range(1, 12)
            .Select(i => CEventManager.Instance.RegEventHandler<Rain>((_, _) => _calls.Add($"{i}"))).ToArray();
        Fire("1 2 3 4 5 6 7 8 9 10 12 11");
        CEventManager.Instance.UnregEventHandler(typeof(Rain), handlers[3]);
        CEventManager.Instance.RegEventHandler<Rain>((_, _) => _calls.Add("new"));
        Fire("1 2 3 new 5 6 7 8 9 10 12 11");
        IEvent unknown = new Rain();
        CEventManager.FireEvent(null, unknown);
        Assert.Equal(12, _calls.Count);
        CEventManager.FireEvent(null, new Snow());
        Assert.Equal(12, _calls.Count);
    }

    [Fact]
    public void OneRecordPerClassAndEvent()
    {
        CEventManager.RegEventHandler<Rain>(this, (_, _) => _calls.Add("first"));
        CEventManager.RegEventHandler<Rain>(this, (_, _) => _calls.Add("second"));
        Fire("first second");
        CEventManager.UnregEventHandler(this);
        Fire("second");

        CEventManager.RegEventHandler<Rain>(this, (_, _) => _calls.Add("third"));
        CEventManager.Instance.Logout();
        CEventManager.UnregEventHandler(this);
        Fire("third second");
    }

    void Fire(string expected)
    {
        CEventManager.FireEvent(this, new Rain());
        Assert.Equal(expected, string.Join(' ', _calls));
        _calls.Clear();
    }

    struct Rain : IEvent;
    struct Snow : IEvent;
}
