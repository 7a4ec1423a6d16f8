namespace Mirevo.Client.Tests.Battle;

public class EntityCommandTests
{
    readonly World world = new("test");
    readonly Barrier system;
    readonly Entity[] all = new Entity[100];

    public EntityCommandTests()
    {
        system = world.GetOrCreate<Barrier>();
        world.Entities.Create(world.Entities.GetArchetype(typeof(Flag), typeof(KeptItem)), all);
    }

    [Fact]
    public void CommandsOfAllQueuesAreAppliedAtTheNextUpdate()
    {
        var add = system.CreateAddComponentDataCommander<Amount>();
        Assert.Same(add, system.CreateAddComponentDataCommander<Amount>());
        var (first, unused, second) = (add.Create(), add.Create(), add.Create());
        second.writer.Enqueue(new() { entity = all[1], value = new() { Value = 3 } });
        first.commands.Enqueue(new() { entity = all[1], value = new() { Value = 2 } });
        first.commands.Enqueue(new() { entity = all[2], value = new() { Value = 4 } });
        system.CreateDestroyEntityCommander().Create().commands.Enqueue(all[2]);
        system.CreateRemoveComponentCommander<Flag>().Create().commands.Enqueue(all[1]);
        system.CreateRemoveComponentCommander<KeptItem>().Create().commands.Enqueue(all[1]);
        system.CreateCreateEntityCommander().Create().commands.Enqueue(world.Entities.GetArchetype(typeof(Kept)));
        Assert.False(world.Entities.Has<Amount>(all[1]));

        system.Update();

        Assert.Equal(3, world.Entities.Get<Amount>(all[1]).Value);
        Assert.True(world.Entities.IsRemnant(all[2]));
        Assert.False(world.Entities.Has<Flag>(all[1]) || world.Entities.Has<KeptItem>(all[1]));
        Assert.Equal(0, world.Entities.Singleton<Kept>().Value);
        Assert.False(unused.isCreated, "its time is over");
    }

    [Fact]
    public void TheReaderWaitsForEveryRegisteredJob()
    {
        using var gate = new ManualResetEventSlim();
        var destroy = system.CreateDestroyEntityCommander().Create();
        var remove = system.CreateRemoveComponentCommander<Flag>().Create();
        var job = new SlowJob { gate = gate, entities = all, destroy = destroy.parallelWriter, remove = remove.parallelWriter };
        var handle = Jobs.Single(ref job, how: JobRun.Async);
        destroy.AddJobHandleForProducer(handle);
        remove.AddJobHandleForProducer(handle);
        Assert.False(handle.IsDone);

        ThreadPool.QueueUserWorkItem(_ => gate.Set());
        system.Update();
        Assert.All(all[..50], entity => Assert.True(world.Entities.IsRemnant(entity)));
        Assert.All(all[50..], entity => Assert.False(world.Entities.Has<Flag>(entity)));
    }

    [Fact]
    public void QueriesAreAskedWhenTheSystemUpdates()
    {
        var flags = world.Find().With<Flag>().Build();
        system.RemoveComponent<KeptItem>(flags, default);
        system.DestroyEntity(flags, default);
        world.Entities.Remove<Flag>(all[0]);
        system.Update();
        Assert.True(world.Entities.Has<KeptItem>(all[0]));
        Assert.All(all[1..], entity => Assert.False(world.Entities.Exists(entity)));
    }

    [Fact]
    public void OnlyWhatOutlivesItsEntityCountsAsState()
    {
        Assert.True(EntityCommandSystem.IsSystemStateComponent<Kept>() && EntityCommandSystem.IsSystemStateComponent<KeptItem>()
            && EntityCommandSystem.IsSystemStateComponent<KeptShare>());
        Assert.False(EntityCommandSystem.IsSystemStateComponent<Amount>() || EntityCommandSystem.IsSystemStateComponent<Node>());
    }

    struct SlowJob : ISingleJob
    {
        public ManualResetEventSlim gate;
        public Entity[] entities;
        public EntityCommandQueue<Entity>.ParallelWriter destroy, remove;

        public readonly void Execute()
        {
            gate.Wait();
            for (var i = 0; i < entities.Length; i++)
                (i < 50 ? destroy : remove).Enqueue(entities[i]);
        }
    }
}
