/*
 * Puts one heavy frame's load on the entity storage. The constructor prepares queries, archetype
 * and barrier once; Run then moves entities in a job, changes the storage directly, and queues
 * further changes that the barrier carries out at the end. The entities given must number at least
 * 4000, since Run reaches index 3999.
 */
using Mirevo.Client.Framework;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Entities;

/// <summary>What a frame of a battle does to the storage, some ten times as much of it.</summary>
sealed class BusyFrame
{
    readonly World _world;
    readonly Entity[] _entities;
    readonly Entity[] _guests = new Entity[500];
    readonly Query _moving, _marked;
    readonly Archetype _archetype;
    readonly Barrier _barrier;
    readonly Action<Entity> _endAgain;

    public BusyFrame(World world, Entity[] entities)
    {
        _world = world;
        _entities = entities;
        _moving = world.Find().With<Place, Speed, Age>().Build();
        _marked = world.Find().With<Mark>().Build();
        _archetype = world.Entities.GetArchetype(typeof(Place), typeof(Health));
        _barrier = world.GetOrCreate<Barrier>();
        // Made once, so that Run does not allocate a delegate for each entity it creates.
        _endAgain = entity => _barrier.DestroyEntity(entity, false);
    }

    public void Run()
    {
        var old = _barrier.CreateRemoveComponentCommander<Owner>().Create();
        var job = new MoveJob { Old = old.parallelWriter };
        // Makes the job known to the queue it writes to.
        old.AddJobHandleForProducer(Jobs.Run(ref job, _moving));

        _world.Entities.Create(_archetype, _guests);
        _world.Entities.Add<Mark>(_entities.AsSpan(0, 2000));
        foreach (var entity in _marked.Each())
            _world.Entities.Add(entity, new Owner { Value = entity });
        // Takes the mark off again, so that the next run can add it anew.
        _world.Entities.Remove<Mark>(_marked);
        _world.Entities.Destroy(_guests);

        for (var i = 0; i < 500; i++)
        {
            // Entities 3000 to 3499 are given Health and 3500 to 3999 lose it where they have it.
            _barrier.AddOrSetComponentDataDelay(_entities[3000 + i], new Health { Now = i });
            _barrier.RemoveComponentIfExists<Health>(_entities[3500 + i], false);
            _barrier.CreateEntity(_archetype, _endAgain, false);
        }
        // Has to come last: it applies what the job and the loop above have queued.
        _barrier.Update();
    }

    struct MoveJob : IChunkJob
    {
        public EntityCommandQueue<Entity>.ParallelWriter Old;

        public readonly void Execute(in Chunk chunk, int chunkIndex, int firstEntity)
        {
            var places = chunk.Write<Place>();
            var ages = chunk.Write<Age>();
            var speeds = chunk.Read<Speed>();
            for (var i = 0; i < places.Length; i++)
            {
                places[i].Value += speeds[i].Value;
                // Every twentieth run queues the entity to lose its Owner: an age of 19 becomes 20
                // and qualifies, then 40.
                if ((ages[i].Seconds += 1) % 20 == 0)
                    Old.Enqueue(chunk.Entities[i]);
            }
        }
    }

    /// <summary>
    /// Kept out of automatic creation, because BusyFrame fetches it and updates it by hand.
    /// </summary>
    [NoAutoCreate]
    sealed class Barrier : EndFrameEntityCommandSystemBase;
}
