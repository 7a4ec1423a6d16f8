using System.Collections;

namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class LifeTests : IDisposable
{
    static readonly List<string> _log = [];

    readonly Game _game = new();

    public LifeTests() => _log.Clear();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void HooksRunInOrder()
    {
        var root = new Node("root");
        root.SetActive(false);
        root.Add<Speaker>().Word = "a";
        var child = new Node("child", root);
        child.Add<Speaker>().Word = "b";
        var hidden = new Node("hidden", root);
        hidden.SetActive(false);
        hidden.Add<Speaker>().Word = "c";

        Expect("root and child wake, parents first", () => root.SetActive(true), "a wake, a enable, b wake, b enable");
        Expect("start comes before the first update", () => _game.Run(), "a start, b start, a update, b update, a late, b late");
        Expect("the hidden one wakes when shown", () => hidden.SetActive(true), "c wake, c enable");
        Expect("hide", () => root.SetActive(false), "a disable, b disable, c disable");
        Expect("shown again: nothing wakes twice", () => root.SetActive(true), "a enable, b enable, c enable");
        Expect("teardown", () => root.DestroyNow(),
            "a disable, b disable, c disable, a destroy, b destroy, c destroy, a freed, b freed, c freed");
        Assert.True(root == null);
    }

    /// <summary>Pools take their things back when a window ends.</summary>
    [Fact]
    public void WhatATeardownSavesLivesOn()
    {
        var window = new Node("window");
        var part = new Node("part", window).Add<Speaker>();
        var saved = new Node("saved", window);
        saved.Add<Speaker>().Word = "saved";
        part.Deed = ("destroy", () => saved.Parent = null);
        window.DestroyNow();
        Assert.False(saved.IsDestroyed);
        Assert.DoesNotContain("saved destroy", _log);
    }

    [Fact]
    public void WhatWakesInAFrameUpdatesInTheNext()
    {
        Node? tip = null;
        void Press()
        {
            if (tip is not null)
                return;
            tip = new Node("tip");
            tip.Add<Speaker>();
        }
        Frame.On(FrameStep.Pointers, Press);

        Expect("the press that opens it", () => _game.Run(), "? wake, ? enable, ? start, ? late");
        Expect("next frame", () => _game.Run(), "? update, ? late");
        Frame.Off(FrameStep.Pointers, Press);
    }

    [Fact]
    public void CopyWakesWithItsOwnPartsAndValues()
    {
        var source = new Node("row");
        var speaker = source.Add<Speaker>();
        speaker.Friend = new Node("face", source).Add<Speaker>();
        (speaker.Word, speaker.Friend.Word, speaker.Heard) = ("a", "b", 5);
        _log.Clear();

        var copy = source.Copy();

        Assert.Equal("a wake, a enable, b wake, b enable", string.Join(", ", _log));
        Assert.Equal("row(Clone)", copy.Name);
        var twin = copy.Get<Speaker>()!;
        Assert.Same(copy.Child(0).Get<Speaker>(), twin.Friend);
        Assert.Equal(0, twin.Heard);
    }

    [Fact]
    public void LastOfTwoReplacementsInOneFrameStarts()
    {
        var node = new Node();
        node.Add<Speaker>().Word = "old";
        _game.Run();
        _log.Clear();

        node.Get<Speaker>().Destroy();
        Assert.Null(node.Get<Speaker>());
        node.Add<Speaker>().Word = "first";
        node.Get<Speaker>().Destroy();
        node.Add<Speaker>().Word = "second";
        _game.Run();

        Assert.Equal(
            "old disable, old destroy, old freed, first disable, first destroy, first freed, second start, second update, second late",
            string.Join(", ", _log.Where(line => !line.EndsWith("wake") && !line.EndsWith("enable"))));
    }

    [Fact]
    public void HookMaySwitchItsOwnObjectOff()
    {
        var root = new Node("root");
        root.SetActive(false);
        root.Add<Speaker>().Word = "a";
        root.Get<Speaker>()!.Deed = ("wake", () => root.SetActive(false));
        new Node("child", root).Add<Speaker>().Word = "b";

        root.SetActive(true);

        Assert.Equal("a wake", string.Join(", ", _log));
        Assert.False(root.ActiveSelf);
    }

    [Fact]
    public void WhoEndsWhileWakingHidesNobodyElse()
    {
        var root = new Node("root");
        root.SetActive(false);
        var first = new Node("first", root);
        first.Add<Speaker>().Deed = ("wake", first.DestroyNow);
        new Node("second", root).Add<Speaker>().Word = "b";

        root.SetActive(true);

        Assert.Contains("b enable", _log);
    }

    [Theory]
    [InlineData("disable")]
    [InlineData("destroy")]
    [InlineData("freed")]
    public void TeardownMayAskForItsOwnEnd(string hook)
    {
        var node = new Node("node");
        var (first, second) = (node.Add<Speaker>(), node.Add<Speaker>());
        (first.Word, second.Word) = ("a", "b");
        first.Deed = (hook, () =>
        {
            second.DestroyNow();
            node.DestroyNow();
        });
        new Node("child", node).Add<Speaker>().Word = "c";
        _log.Clear();

        node.DestroyNow();

        Assert.Equal("a destroy, a disable, a freed, b destroy, b disable, b freed, c destroy, c disable, c freed",
            string.Join(", ", _log.Order(StringComparer.Ordinal)));
    }

    [Fact]
    public void FailingHookStopsNobodyElse()
    {
        var lines = new List<string>();
        void Listen(LogKind kind, string text, string? trace) => lines.Add(text);
        Log.Written += Listen;
        var node = new Node("node");
        node.SetActive(false);
        node.Add<Speaker>().Deed = ("wake", () => throw new InvalidOperationException("broken"));
        node.Add<Speaker>().Word = "b";

        node.SetActive(true);
        Log.Written -= Listen;

        Assert.False(node.Get<Speaker>()!.Enabled);
        Assert.Equal("Speaker of 'node', wake: broken", Assert.Single(lines));
        Assert.Contains("b enable", _log);
    }

    [Fact]
    public void RoutinesWaitAndEndWithTheirNode()
    {
        var speaker = new Node().Add<Speaker>();
        speaker.StartRoutine(Steps());
        Assert.Contains("one", _log);
        Assert.DoesNotContain("two", _log);
        _game.Run(1, .1f);
        Assert.Contains("two", _log);
        _game.Run(2, .1f);
        Assert.DoesNotContain("inner", _log);
        _game.Run(1, .1f);
        Assert.Contains("inner", _log);
        speaker.Node.SetActive(false);
        speaker.Node.SetActive(true);
        _game.Run(5);
        Assert.DoesNotContain("three", _log);

        static IEnumerator Steps()
        {
            _log.Add("one");
            yield return null;
            _log.Add("two");
            yield return Wait.Seconds(.25f);
            yield return Inner();
            _log.Add("three");
        }

        static IEnumerator Inner()
        {
            _log.Add("inner");
            yield return null;
            yield return null;
        }
    }

    [Fact]
    public void CallsGoOnWhileHidden()
    {
        var speaker = new Node().Add<Speaker>();
        speaker.CallRepeating(speaker.Call, .1f, .1f);
        speaker.Node.SetActive(false);
        _game.Run(5, .1f);
        Assert.InRange(speaker.Heard, 4, 5);
        speaker.CancelCalls(speaker.Call);
        var heard = speaker.Heard;
        _game.Run(5, .1f);
        Assert.Equal(heard, speaker.Heard);
    }

    [Fact]
    public void WhatRepeatsWhileSeenEndsAndBeginsWithIt()
    {
        var clock = new Node().Add<Clock>();
        for (var i = 0; i < 3; i++)
        {
            clock.Node.SetActive(false);
            clock.Node.SetActive(true);
        }
        _game.Run(5, .1f);
        Assert.InRange(clock.Ticks, 4, 5);
        clock.Node.SetActive(false);
        var ticks = clock.Ticks;
        _game.Run(5, .1f);
        Assert.Equal(ticks, clock.Ticks);
        clock.Node.SetActive(true);
        _game.Run(5, .1f);
        Assert.InRange(clock.Ticks - ticks, 4, 5);
    }

    [Fact]
    public void WhatFollowsIsShownOnceBeforeThePicture()
    {
        Follower follower = null!;
        Expect("at once", () => follower = new Node("follower").Add<Follower>(), "shown");
        Expect("not yet", () => { Follower.News.Invoke(); Follower.News.Invoke(); Follower.OtherNews.Invoke(); }, "");
        Expect("once", () => _game.Run(2), "shown");
        Expect("closed meanwhile", () => { Follower.News.Invoke(); follower.Node.SetActive(false); _game.Run(); }, "");
        Expect("opened again", () => { follower.Node.SetActive(true); _game.Run(); }, "shown");
        Expect("the next news", () => { Follower.OtherNews.Invoke(); _game.Run(); }, "shown");
    }

    [Fact]
    public void ListeningEndsWithWhatBeganIt()
    {
        var listener = new Node("listener").Add<Listener>();
        _game.Run();
        _log.Clear();
        Expect("all listen", Listener.News.Invoke, "life, active, started");
        Expect("hidden", () => listener.Node.SetActive(false), "");
        Expect("what began once goes on", Listener.News.Invoke, "life, started");
        Expect("shown again, it looks at once", () => listener.Node.SetActive(true), "active");
        Expect("nobody listens twice", Listener.News.Invoke, "life, started, active");
        Expect("destroyed", () => { listener.Node.DestroyNow(); Listener.News.Invoke(); }, "");
    }

    [Fact]
    public void AFailingEndStopsNoOtherEnd()
    {
        var node = new Node("node");
        node.Add<Starter>().Deed = starter =>
        {
            starter.End(() => throw new InvalidOperationException("broken"));
            starter.End(() => _log.Add("ended"));
        };
        node.Add<Speaker>().Word = "b";
        node.SetActive(false);
        node.SetActive(true);
        _log.Clear();

        node.DestroyNow();

        Assert.Equal("ended, b disable, b destroy, b freed", string.Join(", ", _log));
    }

    [Fact]
    public void NothingBeginsForWhoIsNoLongerActive()
    {
        var starter = new Node("starter").Add<Starter>();
        starter.Node.SetActive(false);
        starter.Deed = static starter =>
        {
            starter.Node.SetActive(false); // a window that finds nothing to show
            starter.Listen();
        };
        starter.Node.SetActive(true);
        Expect("closed by its own hook", Listener.News.Invoke, "");

        starter.Node.DestroyNow();
        starter.Listen(); // an answer that comes late
        Expect("destroyed", Listener.News.Invoke, "");
    }

    [Fact]
    public void AFailingConditionEndsOnlyItsRoutine()
    {
        var speaker = new Node().Add<Speaker>();
        var failing = speaker.StartRoutine(Steps(Wait.Until(static () => throw new InvalidOperationException("broken")), "never"))!;
        speaker.StartRoutine(Steps(null, "other"));

        _game.Run(2);

        Assert.True(failing.IsOver);
        Assert.Contains("other", _log);
        Assert.DoesNotContain("never", _log);

        static IEnumerator Steps(Wait? wait, string then)
        {
            yield return wait;
            _log.Add(then);
        }
    }

    static void Expect(string what, Action action, string expected)
    {
        _log.Clear();
        action();
        Assert.Equal($"{what}: {expected}", $"{what}: {string.Join(", ", _log)}");
    }

    public sealed class Listener : Component
    {
        public static readonly Signal News = new();

        protected override void HookWake() => When(News, () => _log.Add("life"));

        protected override void HookEnable()
        {
            _log.Add("active");
            When(News, () => _log.Add("active"));
        }

        protected override void HookStart() => When(News, () => _log.Add("started"));
    }

    public sealed class Follower : Component
    {
        public static readonly Signal News = new(), OtherNews = new();

        protected override void HookEnable() => Follow(() => _log.Add("shown"), News, OtherNews);
    }

    public sealed class Starter : Component
    {
        [NotAuthored] public Action<Starter>? Deed;

        public void End(Action end) => AtEnd(end);
        public void Listen() => When(Listener.News, static () => _log.Add("heard"));

        protected override void HookEnable() => Deed?.Invoke(this);
    }

    public sealed class Clock : Component
    {
        public int Ticks { get; private set; }

        protected override void HookEnable() => Repeat(Tick, .1f, .1f);

        void Tick() => Ticks++;
    }

    public sealed class Speaker : Component
    {
        public string Word = "?";
        public Speaker? Friend;
        [NotAuthored] public int Heard;
        [NotAuthored] public (string Hook, Action Do)? Deed;

        protected override void HookWake() => Say("wake");
        protected override void HookEnable() => Say("enable");
        protected override void HookStart() => Say("start");
        protected override void HookUpdate() => Say("update");
        protected override void HookLateUpdate() => Say("late");
        protected override void HookDisable() => Say("disable");
        protected override void HookDestroy() => Say("destroy");
        protected override void HookFreed() => Say("freed");

        void Say(string what)
        {
            _log.Add($"{Word} {what}");
            if (Deed?.Hook == what)
                Deed.Value.Do();
        }

        public void Call() => Heard++;
    }
}
