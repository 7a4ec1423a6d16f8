using Mirevo.Engine;

namespace Mirevo.Benchmarks.Entities;

/// <summary>What a frame of a battle does to the storage, some ten times as much of it.</summary>
sealed class BusyFrame(World world, Entity[] entities)
{
    readonly Query moving = world.Find().With<Place, Speed, Age>().Build();
    readonly Query marked = world.Find().With<Mark>().Build();
    readonly Archetype archetype = world.Entities.GetArchetype(ComponentType.Of<Place>(), ComponentType.Of<Health>());
    readonly Entity[] guests = new Entity[500];

    public void Run()
    {
        using var old = new RawQueue<Entity>(Lifetime.Job);
        var job = new MoveJob { Old = old.AsParallelWriter() };
        Jobs.Run(ref job, moving);

        world.Entities.Create(archetype, guests);
        world.Entities.Add<Mark>(entities.AsSpan(0, 2000));
        foreach (var entity in marked.Each()) world.Entities.Add(entity, new Owner { Value = entity });
        world.Entities.Remove<Owner>(marked);
        world.Entities.Remove<Mark>(marked);
        while (old.TryDequeue(out var entity)) world.Entities.Write<Age>(entity).Seconds = 0;
        world.Entities.Destroy(guests);
    }

    struct MoveJob : IChunkJob
    {
        public RawQueue<Entity>.ParallelWriter Old;

        public readonly void Execute(in Chunk chunk, int chunkIndex, int firstEntity)
        {
            var places = chunk.Write<Place>();
            var ages = chunk.Write<Age>();
            var speeds = chunk.Read<Speed>();
            for (var i = 0; i < places.Length; i++)
            {
                places[i].Value += speeds[i].Value;
                if ((ages[i].Seconds += 1) > 20) Old.Enqueue(chunk.Entities[i]);
            }
        }
    }
}
