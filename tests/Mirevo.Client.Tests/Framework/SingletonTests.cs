namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class SingletonTests : IDisposable
{
    static readonly List<string> _calls = [];

    readonly Game _game = new();

    public SingletonTests() => _calls.Clear();

    public void Dispose()
    {
        Plain.DestroyInstance();
        _game.Dispose();
    }

    [Fact]
    public void PlainSingletonLivesFromFirstUseToItsEnd()
    {
        Assert.False(Plain.HasInstance);
        var first = Plain.Instance;
        Assert.Same(first, Plain.CreateInstance());
        Plain.DestroyInstance();
        Plain.DestroyInstance();
        Assert.NotSame(first, Plain.Instance);
        Assert.Equal(["init True", "end True", "init True"], _calls);
        Assert.Null(Unmarked.Instance);
    }

    [Fact]
    public void WhatAManagerBeginsEndsWithItAndCanBeginAgain()
    {
        for (var life = 0; life < 2; life++)
        {
            _calls.Clear();
            Busy.CreateInstance();
            Busy.News.Invoke();
            _game.Run();
            Assert.Equal(["news", "frame"], _calls);
            Busy.DestroyInstance();
            Busy.News.Invoke();
            _game.Run();
            Assert.Equal(["news", "frame", "over"], _calls);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ComponentSingletonStandsUnderBootWhenThereIsOne(bool withBoot)
    {
        var boot = withBoot ? new Node("Boot") : null;
        var node = Part.Instance.Node;
        Assert.Equal("Part", node.Name);
        Assert.Same(boot, node.Parent);
    }

    [Fact]
    public void SecondComponentEndsAndLeavesTheFirst()
    {
        var first = Part.Instance;
        var other = new Node("other");
        other.Add<Part>();
        Assert.Same(first, Part.Instance);
        Assert.Empty(other.Components);
        Assert.Equal(["init"], _calls);
    }

    [Fact]
    public void ComponentThatTheEngineDestroyedIsMadeAgain()
    {
        var boot = new Node("Boot");
        var first = Part.Instance;
        boot.DestroyNow();
        Assert.False(Part.HasInstance);
        Assert.NotSame(first, Part.Instance);
        Assert.Equal(["init", "end", "init"], _calls);
    }

    [Fact]
    public void UpdaterCallsFirstInTheFrameAndLast()
    {
        Scheduler.DestroyInstance(); // listens to the updater: the next test makes both
        GlobalUpdator.DestroyInstance();
        var early = new Node("early").Add<Ticker>();
        var updater = GlobalUpdator.Instance;
        updater.UpdateCallback.Add(() => _calls.Add("update"));
        updater.LateFrameCallback2.Add(() => _calls.Add("late 2"));
        updater.LateFrameCallback1.Add(() => _calls.Add("late 1"));
        updater.LateFrameCallback.Add(() => _calls.Add("late 0"));

        _game.Run();
        _calls.Clear();
        _game.Run();

        Assert.Equal(["update", "tick", "late tick", "late 0", "late 1", "late 2"], _calls);
        Assert.True(early.IsActive);
    }

    [AutoCreateSingleton]
    class Plain : Singleton<Plain>
    {
        public override void Initialize() => _calls.Add($"init {Instance == this}");
        public override void Uninitialize() => _calls.Add($"end {Instance == this}");
    }

    class Busy : Singleton<Busy>
    {
        public static readonly Signal News = new();

        public override void Initialize()
        {
            When(News, () => _calls.Add("news"));
            Repeat(() => _calls.Add("frame"));
            AtEnd(() => _calls.Add("over"));
        }
    }

    class Unmarked : Singleton<Unmarked>;

    [AutoCreateSingleton]
    class Part : ComponentSingleton<Part>
    {
        public override void Initialize() => _calls.Add("init");
        public override void Uninitialize() => _calls.Add("end");
    }

    class Ticker : Component
    {
        protected override void HookUpdate() => _calls.Add("tick");
        protected override void HookLateUpdate() => _calls.Add("late tick");
    }
}
