using Mirevo.Client.Framework;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Entities;

/// <summary>What a frame of a battle does to the storage, some ten times as much of it.</summary>
sealed class BusyFrame
{
    readonly World world;
    readonly Entity[] entities;
    readonly Entity[] guests = new Entity[500];
    readonly Query moving, marked;
    readonly Archetype archetype;
    readonly Barrier barrier;
    readonly Action<Entity> endAgain;

    public BusyFrame(World world, Entity[] entities)
    {
        this.world = world;
        this.entities = entities;
        moving = world.Find().With<Place, Speed, Age>().Build();
        marked = world.Find().With<Mark>().Build();
        archetype = world.Entities.GetArchetype(typeof(Place), typeof(Health));
        barrier = world.GetOrCreate<Barrier>();
        endAgain = entity => barrier.DestroyEntity(entity, false);
    }

    public void Run()
    {
        var old = barrier.CreateRemoveComponentCommander<Owner>().Create();
        var job = new MoveJob { Old = old.parallelWriter };
        old.AddJobHandleForProducer(Jobs.Run(ref job, moving));

        world.Entities.Create(archetype, guests);
        world.Entities.Add<Mark>(entities.AsSpan(0, 2000));
        foreach (var entity in marked.Each())
            world.Entities.Add(entity, new Owner { Value = entity });
        world.Entities.Remove<Mark>(marked);
        world.Entities.Destroy(guests);

        for (var i = 0; i < 500; i++)
        {
            barrier.AddOrSetComponentDataDelay(entities[3000 + i], new Health { Now = i });
            barrier.RemoveComponentIfExists<Health>(entities[3500 + i], false);
            barrier.CreateEntity(archetype, endAgain, false);
        }
        barrier.Update();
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
                if ((ages[i].Seconds += 1) % 20 == 0)
                    Old.Enqueue(chunk.Entities[i]);
            }
        }
    }

    [NoAutoCreate]
    sealed class Barrier : EndFrameEntityCommandSystemBase;
}
