namespace Mirevo.Engine.Tests.Entities;

public class JobTests
{
    readonly World _world = new("test");

    [Theory]
    [InlineData(JobRun.Serial), InlineData(JobRun.Split), InlineData(JobRun.Auto)]
    public void AChunkJobReachesEveryEntityOnceAndKnowsItsNumber(JobRun how)
    {
        var entities = new Entity[20_000];
        _world.Entities.Create(_world.Entities.GetArchetype(typeof(Spot)), entities);
        var job = new Number();
        Jobs.Run(ref job, _world.Find().With<Spot>().Build(), how: how);
        for (var i = 0; i < entities.Length; i++)
            Assert.Equal(i + 1, _world.Entities.Get<Spot>(entities[i]).Value.X);
    }

    [Fact]
    public void FourThreadsWriteToOneQueueAndEachKeepsItsOrder()
    {
        using var queue = new RawQueue<(int Writer, int Number)>(Lifetime.Persistent);
        var job = new Write { Target = queue.AsParallelWriter() };
        Jobs.For(ref job, 4, 1, how: JobRun.Split);

        var next = new int[4];
        while (queue.TryDequeue(out var item))
            Assert.Equal(next[item.Writer]++, item.Number);
        Assert.Equal([5000, 5000, 5000, 5000], next);
    }

    [Fact]
    public void ABackgroundJobWaitsForTheOneBeforeItAndFailsWhereItIsAwaited()
    {
        using var gate = new ManualResetEventSlim();
        var order = new List<string>();
        var first = new Run { What = () => { gate.Wait(); order.Add("first"); } };
        var second = new Run { What = () => { order.Add("second"); throw new InvalidOperationException("second fails"); } };
        var third = new Run { What = () => order.Add("third") };

        var handle = Jobs.Single(ref first, how: JobRun.Async);
        var last = Jobs.Single(ref third, Jobs.Single(ref second, handle, JobRun.Async), JobRun.Async);
        var all = JobHandle.Combine(handle, last, default);
        Assert.False(all.IsDone);
        gate.Set();

        Assert.Equal("second fails", Assert.Throws<InvalidOperationException>(all.Complete).Message);
        Assert.Equal(["first", "second", "third"], order);
        all.Complete();
        Assert.True(all.IsDone && default(JobHandle).IsDone);
    }

    [Fact]
    public void AFailureInASplitJobComesOutAndLeavesTheStorageOpen()
    {
        _world.Entities.Create(_world.Entities.GetArchetype(typeof(Spot)), new Entity[5000]);
        var job = new Destroy { World = _world };
        var query = _world.Find().With<Spot>().Build();
        Assert.Throws<InvalidOperationException>(() => Jobs.Run(ref job, query, how: JobRun.Split));
        Assert.Equal(5000, query.Count);
        _world.Entities.Destroy(query);
        Assert.True(query.IsEmpty);
    }

    struct Number : IChunkJob
    {
        public readonly void Execute(in Chunk chunk, int chunkIndex, int firstEntity)
        {
            var spots = chunk.Write<Spot>();
            for (var i = 0; i < spots.Length; i++)
                spots[i].Value.X += firstEntity + i + 1;
        }
    }

    struct Destroy : IChunkJob
    {
        public World World;
        public readonly void Execute(in Chunk chunk, int chunkIndex, int firstEntity) => World.Entities.Destroy(chunk.Entities);
    }

    struct Write : IForJob
    {
        public RawQueue<(int, int)>.ParallelWriter Target;
        public readonly void Execute(int index)
        {
            for (var i = 0; i < 5000; i++)
                Target.Enqueue((index, i));
        }
    }

    struct Run : ISingleJob
    {
        public Action What;
        public readonly void Execute() => What();
    }
}
