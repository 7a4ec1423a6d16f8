/*
 * Checks the typed command queues of an entity command system, through Barrier. A commander hands
 * out queues, code or jobs fill them, and Update applies their content to the world. Jobs that
 * write to a queue must be registered with it, because Update waits for those before it reads.
 * Each test starts with a hundred entities that have Flag and KeptItem, where KeptItem makes a
 * destroyed entity stay on as a remnant.
 */
namespace Mirevo.Client.Tests.Battle;

public class EntityCommandTests
{
    readonly World _world = new("test");
    readonly Barrier _system;
    readonly Entity[] _all = new Entity[100];

    public EntityCommandTests()
    {
        _system = _world.GetOrCreate<Barrier>();
        _world.Entities.Create(_world.Entities.GetArchetype(typeof(Flag), typeof(KeptItem)), _all);
    }

    [Fact]
    public void CommandsOfAllQueuesAreAppliedAtTheNextUpdate()
    {
        var add = _system.CreateAddComponentDataCommander<Amount>();
        // There is one commander for each kind of command and component, so separate callers add
        // to the same set of queues.
        Assert.Same(add, _system.CreateAddComponentDataCommander<Amount>());
        var (first, unused, second) = (add.Create(), add.Create(), add.Create());
        // Written before the first queue on purpose. Queues are played in the order of their
        // creation, not of their writing, so this 3 overrides the 2 below.
        second.writer.Enqueue(new() { entity = _all[1], value = new() { Value = 3 } });
        first.commands.Enqueue(new() { entity = _all[1], value = new() { Value = 2 } });
        first.commands.Enqueue(new() { entity = _all[2], value = new() { Value = 4 } });
        _system.CreateDestroyEntityCommander().Create().commands.Enqueue(_all[2]);
        _system.CreateRemoveComponentCommander<Flag>().Create().commands.Enqueue(_all[1]);
        _system.CreateRemoveComponentCommander<KeptItem>().Create().commands.Enqueue(_all[1]);
        _system.CreateCreateEntityCommander().Create().commands.Enqueue(_world.Entities.GetArchetype(typeof(Kept)));
        Assert.False(_world.Entities.Has<Amount>(_all[1]));

        _system.Update();

        Assert.Equal(3, _world.Entities.Get<Amount>(_all[1]).Value);
        // It was given an Amount and an end in the same update; its KeptItem keeps it as a
        // remnant.
        Assert.True(_world.Entities.IsRemnant(_all[2]));
        Assert.False(_world.Entities.Has<Flag>(_all[1]) || _world.Entities.Has<KeptItem>(_all[1]));
        Assert.Equal(0, _world.Entities.Singleton<Kept>().Value);
        // Update ends the queues it has played, even one without commands, so a new one has to be
        // created for the next round.
        Assert.False(unused.isCreated, "its time is over");
    }

    [Fact]
    public void TheReaderWaitsForEveryRegisteredJob()
    {
        using var gate = new ManualResetEventSlim();
        var destroy = _system.CreateDestroyEntityCommander().Create();
        var remove = _system.CreateRemoveComponentCommander<Flag>().Create();
        var job = new SlowJob { gate = gate, entities = _all, destroy = destroy.parallelWriter, remove = remove.parallelWriter };
        var handle = Jobs.Single(ref job, how: JobRun.Async);
        // The job writes to both queues, so each of them needs the handle; a queue without it
        // could be read too early.
        destroy.AddJobHandleForProducer(handle);
        remove.AddJobHandleForProducer(handle);
        Assert.False(handle.IsDone);

        // Opened from another thread, because Update blocks this one until the job is done and the
        // job waits for the gate.
        ThreadPool.QueueUserWorkItem(_ => gate.Set());
        _system.Update();
        Assert.All(_all[..50], entity => Assert.True(_world.Entities.IsRemnant(entity)));
        Assert.All(_all[50..], entity => Assert.False(_world.Entities.Has<Flag>(entity)));
    }

    [Fact]
    public void QueriesAreAskedWhenTheSystemUpdates()
    {
        var flags = _world.Find().With<Flag>().Build();
        _system.RemoveComponent<KeptItem>(flags, default);
        _system.DestroyEntity(flags, default);
        // The query was handed over but not yet evaluated. Entity 0 drops out of it here and keeps
        // its KeptItem; the other 99 lose theirs and are destroyed, so not even remnants stay.
        _world.Entities.Remove<Flag>(_all[0]);
        _system.Update();
        Assert.True(_world.Entities.Has<KeptItem>(_all[0]));
        Assert.All(_all[1..], entity => Assert.False(_world.Entities.Exists(entity)));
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
