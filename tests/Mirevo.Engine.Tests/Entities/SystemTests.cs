namespace Mirevo.Engine.Tests.Entities;

public class SystemTests
{
    readonly World _world = new("test");

    [Theory]
    [InlineData(typeof(NoQuery), false, true)]
    [InlineData(typeof(TwoQueries), false, false)]
    [InlineData(typeof(TwoQueries), true, true)]
    [InlineData(typeof(Always), false, true)]
    public void UpdatesWhenItHasSomethingToDo(Type type, bool hasEntity, bool expected)
    {
        var system = (Counter)_world.GetOrCreate(type);
        if (hasEntity)
            _world.Entities.Create(_world.Entities.GetArchetype(typeof(Mark)));

        system.Update();
        Assert.Equal(expected ? 1 : 0, system.Updates);

        system.Enabled = false;
        system.Update();
        Assert.Equal(expected ? 1 : 0, system.Updates);
        system.Enabled = true;
        system.Update();
        Assert.Equal(expected ? 2 : 0, system.Updates);
    }

    [Fact]
    public void UpdatesNestAndEachKeepsItsOwnCommands()
    {
        var outer = _world.GetOrCreate<Outer>();
        outer.Target = _world.Entities.Create(_world.Entities.GetArchetype());

        outer.Update();

        Assert.Equal(["outer begins", "inner", "inner's mark is there", "outer's mark is not"], outer.Story);
        Assert.True(_world.Entities.Has<LeftMark>(outer.Target));
        Assert.Null(_world.Running);
    }

    [Fact]
    public void AFailingMemberStopsNobodyElse()
    {
        var group = _world.GetOrCreate<Group>();
        group.Add(_world.GetOrCreate<Failing>());
        group.Add(_world.GetOrCreate<NoQuery>());
        group.Add(_world.GetOrCreate<NoQuery>());
        group.Update();
        Assert.Equal(1, _world.GetOrCreate<NoQuery>().Updates);
    }

    [Fact]
    public void SystemsOfACircleRunInTheOrderOfTheirNames()
    {
        var group = _world.GetOrCreate<Group>();
        foreach (var type in new[] { typeof(CircleB), typeof(NoQuery), typeof(CircleA), typeof(Always) })
            group.Add(_world.GetOrCreate(type));
        group.Sort();
        Assert.Equal(["Always", "NoQuery", "CircleA", "CircleB"], group.Members.Select(member => member.GetType().Name));
    }

    [Fact]
    public void SystemsEndInReverseOrderAndOnlyOnce()
    {
        var ends = new List<string>();
        _world.GetOrCreate<NoQuery>().Ended = () => ends.Add("first");
        _world.GetOrCreate<Always>().Ended = () => throw new InvalidOperationException("fails to end");
        _world.GetOrCreate<TwoQueries>().Ended = () => ends.Add("last");
        _world.Dispose();
        _world.Dispose();
        Assert.Equal(["last", "first"], ends);
    }

    abstract class Counter : EntitySystem
    {
        public int Updates;
        public Action? Ended;
        protected override void OnUpdate() => Updates++;
        protected override void OnDestroy() => Ended?.Invoke();
    }

    [NoAutoCreate]
    sealed class NoQuery : Counter;

    [NoAutoCreate]
    sealed class TwoQueries : Counter
    {
        protected override void OnCreate()
        {
            Find().With<Spot>().Build();
            Find().With<Mark>().Build();
        }
    }

    [NoAutoCreate, RunAlways]
    sealed class Always : Counter
    {
        protected override void OnCreate() => Find().With<Spot>().Build();
    }

    [NoAutoCreate, RunAfter(typeof(CircleB))]
    sealed class CircleA : Counter;

    [NoAutoCreate, RunAfter(typeof(CircleA))]
    sealed class CircleB : Counter;

    [NoAutoCreate]
    sealed class Group : EntitySystemGroup;

    [NoAutoCreate]
    sealed class Failing : EntitySystem
    {
        protected override void OnUpdate() => throw new InvalidOperationException("fails to update");
    }

    [NoAutoCreate]
    sealed class Outer : EntitySystem
    {
        public readonly List<string> Story = [];
        public Entity Target;

        protected override void OnUpdate()
        {
            Story.Add("outer begins");
            After.Add<LeftMark>(Target);
            World.GetOrCreate<Inner>().Update();
            if (Entities.Has<Mark>(Target))
                Story.Add("inner's mark is there");
            if (!Entities.Has<LeftMark>(Target))
                Story.Add("outer's mark is not");
        }
    }

    [NoAutoCreate]
    sealed class Inner : EntitySystem
    {
        protected override void OnUpdate()
        {
            var outer = World.GetOrCreate<Outer>();
            outer.Story.Add("inner");
            After.Add<Mark>(outer.Target);
        }
    }
}
