namespace Mirevo.Engine.Tests.Entities;

public class QueryTests
{
    readonly World _world = new("test");

    [Fact]
    public void AnOpenChunkLoopRefusesChangesAndLosesNothing()
    {
        var entities = _world.Entities;
        var spots = _world.Find().With<Spot>().Build();
        var all = new Entity[10];
        entities.Create(entities.GetArchetype(typeof(Spot)), all);

        Action[] changes =
        [
            () => entities.Create(entities.GetArchetype()), () => entities.Destroy(all[1]), () => entities.Destroy(spots),
            () => entities.Add<Mark>(all), () => entities.Remove<Spot>(all[1]),
            () => entities.SetObject(all[1], typeof(Thing), new Thing()),
        ];
        foreach (var chunk in spots)
        {
            foreach (var change in changes)
                Assert.Contains("Each()", Assert.Throws<InvalidOperationException>(change).Message);
            Assert.Equal(all, chunk.Entities);
        }

        entities.Add<Mark>(all); // the loop is over
        Assert.Equal(10, spots.Count);
    }

    [Fact]
    public void ASnapshotLoopAllowsChangesAndLeavesOutWhatNoLongerMatches()
    {
        var entities = _world.Entities;
        var spots = _world.Find().With<Spot>().Build();
        var all = new Entity[6];
        entities.Create(entities.GetArchetype(typeof(Spot)), all);

        var seen = new List<Entity>();
        foreach (var entity in spots.Each())
        {
            seen.Add(entity);
            if (entity != all[0])
                continue;
            entities.Destroy(all[1]);
            entities.Remove<Spot>(all[2]);
            entities.Add<Mark>(all[3]);
            entities.Create(entities.GetArchetype(typeof(Spot)));
        }
        Assert.Equal([all[0], all[3], all[4], all[5]], seen);
    }

    [Theory]
    [InlineData("nothing", 0)]
    [InlineData("read", 0)]
    [InlineData("own write", 0)]
    [InlineData("chunk", 2)]
    [InlineData("entity", 2)]
    [InlineData("lookup", 2)]
    [InlineData("other type", 0)]
    [InlineData("row moved", 1)]
    [InlineData("other system", 2)]
    public void AChangeFilterSeesWritesSinceThePreviousUpdate(string what, int expected)
    {
        var entities = _world.Entities;
        var watcher = _world.GetOrCreate<Watcher>();
        var archetype = entities.GetArchetype(typeof(Spot), typeof(Small));
        var (first, second) = (entities.Create(archetype), entities.Create(archetype));
        watcher.Update();
        Assert.Equal(2, watcher.Seen);
        watcher.Writes = what == "own write";
        watcher.Update();

        switch (what)
        {
            case "read": entities.Get<Spot>(first); break;
            case "chunk": foreach (var chunk in watcher.All) chunk.Write<Spot>(); break;
            case "entity": entities.Write<Spot>(first); break;
            case "lookup": entities.Lookup<Spot>().Write(first); break;
            case "other type": entities.Write<Small>(first); break;
            case "row moved": entities.Add<Mark>(second); break;
            case "other system": _world.GetOrCreate<Writer>().Update(); break;
        }
        watcher.Update();
        Assert.Equal(expected, watcher.Seen);
        watcher.Update();
        Assert.Equal(0, watcher.Seen);
    }

    [NoAutoCreate, RunAlways]
    sealed class Watcher : EntitySystem
    {
        Query _changed = null!;
        public Query All = null!;
        public int Seen;
        public bool Writes;

        protected override void OnCreate()
        {
            _changed = Find().Changed<Spot>().Build();
            All = Find().With<Spot>().Build();
        }

        protected override void OnUpdate()
        {
            Seen = _changed.ToList().Count;
            if (!Writes)
                return;
            foreach (var chunk in All)
                chunk.Write<Spot>();
        }
    }

    [NoAutoCreate]
    sealed class Writer : EntitySystem
    {
        protected override void OnUpdate()
        {
            foreach (var chunk in World.Find().With<Spot>().Build())
                chunk.Write<Spot>();
        }
    }
}
