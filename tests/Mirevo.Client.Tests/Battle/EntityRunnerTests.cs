/*
 * Checks the helpers that run code over entity chunks and carry commands or data to systems. The
 * chunk tests build entities of several archetypes, so that each archetype brings a chunk of its
 * own, and look at which chunks a runner visits. The command tests check that collected commands
 * take effect once, at playback or at the system's update. The last two cover a byte stream of
 * fixed size and the numbering of strings.
 */
namespace Mirevo.Client.Tests.Battle;

public class EntityRunnerTests
{
    readonly World _world = new("test");

    [Fact]
    public void ARecordKeepsWhatItGathersAndStopsWhereItFinds()
    {
        Make(typeof(Amount));
        Make(typeof(Amount), typeof(Flag));
        Make(typeof(Amount), typeof(Kept));
        var query = _world.Find().With<Amount>().Build();

        var all = new Visit();
        // Visit is a struct, so its counts are seen here only if the runner works on this variable
        // and not on a copy.
        all.RunChunk(query);
        Assert.Equal(3, all.visited);
        var find = new Visit();
        find.RunFindChunk(query);
        // The second chunk has the Flag and ends the search: two visits, found at index 1. The
        // third chunk is not looked at.
        Assert.Equal((2, 1), (find.visited, find.foundIn));

        void Make(params ComponentType[] types) => _world.Entities.Create(_world.Entities.GetArchetype(types));
    }

    [Fact]
    public void StoredChunksRunInOrderAsOneJob()
    {
        _world.Entities.Create(_world.Entities.GetArchetype(typeof(Amount)), new Entity[3]);
        _world.Entities.Create(_world.Entities.GetArchetype(typeof(Amount), typeof(Flag)), new Entity[5]);
        using var chunks = _world.Find().With<Amount>().Build().ToChunks(Lifetime.Job);
        var first = new List<int>();
        var job = new JobChunkSingleRunner<Firsts> { chunks = chunks, instance = new() { first = first } };
        Jobs.Single(ref job);
        // Each chunk is told how many entities come before it: the first starts at 0, the second
        // at 3, after the three of the first.
        Assert.Equal([0, 3], first);
    }

    [Fact]
    public void CollectedCommandsArePlayedOnce()
    {
        var entity = _world.Entities.Create(_world.Entities.GetArchetype(typeof(Flag)));
        using var runner = new MainThreadEntityCommandRunner();
        runner.AddComponent<Amount>(entity);
        runner.RemoveComponent<Flag>(entity);
        runner.PlayBack(_world.Entities);
        Assert.True(_world.Entities.Has<Amount>(entity) && !_world.Entities.Has<Flag>(entity));

        // The Flag is put back so that a second playback of the old removal would be noticed.
        _world.Entities.Add<Flag>(entity);
        runner.PlayBack(_world.Entities);
        Assert.True(_world.Entities.Has<Flag>(entity));
    }

    [Fact]
    public void CommandsReachTheirHandlerTogether()
    {
        var system = _world.GetOrCreate<Sum>();
        system.GetExecuterCommandList<int, AddUp>().Add(2);
        system.GetExecuterCommandList<int, AddUp>().Add(3);
        system.Update();
        system.Update();
        // Both calls returned the same list, so one execution adds 2 and 3. The second Update
        // finds it empty and does not call the handler.
        Assert.Equal((5, 1), (system.total, system.calls));
    }

    [Fact]
    public void AStreamKeepsToItsSize()
    {
        // Exactly room for the int of 4 bytes and the long of 8, so a single further byte throws.
        var stream = new NativeDataStream(12);
        stream.PushData(7);
        stream.PushData(8L);
        Assert.Throws<InvalidOperationException>(() => stream.PushData((byte)1));
        // Skips the int, so that reading starts at the long.
        stream.SetOffset(4);
        Assert.Equal(8L, stream.ReadData<long>());
        stream.Dispose();
        // A second Dispose is allowed, but any use after it throws.
        stream.Dispose();
        Assert.Throws<ObjectDisposedException>(() => stream.SetOffset(0));
    }

    [Fact]
    public void StringsKeepTheirNumbers()
    {
        var (map, ids) = (new StringMap(), new String2IDGenerator());
        // StringMap counts from 1 and String2IDGenerator from 0, and a repeated "A" keeps its
        // number. In the map 0 belongs to no string, which is why GetValue(0) throws below.
        Assert.Equal([1, 2, 1, 3], new[] { "A", "B", "A", "" }.Select(map.GetKey));
        Assert.Equal([0, 1, 0, 2], new[] { "A", "B", "A", "" }.Select(ids.GetId));
        Assert.Equal("B", map.GetValue(2));
        Assert.Throws<ArgumentOutOfRangeException>(() => map.GetValue(0));
    }

    struct Visit : IChunkRunner, IChunkFindRunner
    {
        public int visited, foundIn;

        public void OnRun(Chunk chunk, int index) => visited++;

        /// <summary>
        /// Implemented explicitly because the two OnRun methods differ only in their return type.
        /// Returning true ends the search, with foundIn left at that chunk.
        /// </summary>
        bool IChunkFindRunner.OnRun(Chunk chunk, int index)
        {
            visited++;
            foundIn = index;
            return chunk.Has<Flag>();
        }
    }

    struct Firsts : IChunkJob
    {
        public List<int> first;
        public readonly void Execute(in Chunk chunk, int chunkIndex, int firstEntity) => first.Add(firstEntity);
    }

    [NoAutoCreate]
    sealed class Sum : BatchCommandSystem<Sum>
    {
        public int total, calls;
    }

    sealed class AddUp : IBatchCommand<int, Sum>
    {
        /// <summary>
        /// Gets the commands of one update as one list, so calls counts batches and not commands.
        /// </summary>
        public void OnExecute(RawList<int> commands, Sum system)
        {
            foreach (var command in commands)
                system.total += command;
            system.calls++;
        }
    }
}
