/*
 * Measures the entity store: walking chunks, changing component types, creating and destroying,
 * updating idle systems, and whole frames. Run goes through five sections, and each of them fills
 * a world of its own and disposes it, so no entities carry over. Times come from Measure as the
 * best of many runs, and several are set against PlainArrays, which does comparable work by hand.
 * The measured actions run again and again, so they have to leave the number of entities and their
 * types as they found them.
 */
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Entities;

sealed class EntityBenchmarks : IBenchmarkGroup
{
    const int Many = 100_000;
    const int Some = 10_000;

    /// <summary>Where a figure is close to its limit, a busy machine needs more runs to show the best of both.</summary>
    const int CloseRuns = 2000;

    public string Name => "entities";

    public void Run(Report report)
    {
        Walk(report);
        ChangeTypes(report);
        CreateAndDestroy(report);
        Idle(report);
        Frames(report);
    }

    static void Walk(Report report)
    {
        using var world = new World("walk");
        var entities = Fill(world, Many);
        var query = world.Find().With<Place, Speed, Age>().Build();
        var plain = new PlainArrays(Many);
        // The plain loop also reads its indices from an array, as MoveEach reads its entities, so
        // both pay for going through a list.
        var order = Enumerable.Range(0, Many).ToArray();

        report.Limit("Chunk loop over 100,000 entities, to plain arrays",
            Measure.Ratio(() => Move(query), plain.Move, CloseRuns), "times", 1.1);
        report.Limit("Write by entity on each of them, to plain arrays by index",
            Measure.Ratio(() => MoveEach(world, entities), () => plain.MoveEach(order), CloseRuns), "times", 10);
    }

    static void ChangeTypes(Report report)
    {
        using var world = new World("change");
        var narrow = Fill(world, Some);
        var wide = new Entity[Some];
        world.Entities.Create(world.Entities.GetArchetype(ManyTypes.Data(40)), wide);
        // Emptied only sets the count to 0. The arrays keep their 10,000 places, so the second set
        // has room for every row of the first.
        var (here, there) = (new PlainArrays(Some), new PlainArrays(Some).Emptied());

        var seconds =
            Measure.Seconds([() => MarkAndUnmark(world, narrow), () => MarkAndUnmark(world, wide), () => GiveAndTake(here, there)]);
        // Halved because a run both adds and removes: 1 ms for 10,000 entities is 50 ns for each
        // change.
        report.Limit("Adding or removing a tag in batches of 10,000, each", seconds[0] / Some / 2 * 1e9, "ns", 60);
        report.Limit("The same, to rows moved by hand between two sets of arrays", seconds[0] / seconds[2], "times", 10);
        // Only the narrow entities have a Place, so those with 40 components take no part in the
        // figures for a whole query.
        var all = world.Find().With<Place>().Build();
        var whole = Measure.Seconds([() => AddAndRemove<Mark>(world, all), () => AddAndRemove<Health>(world, all)]);
        report.Limit("Adding or removing a tag for a whole query, each", whole[0] / all.Count / 2 * 1e9, "ns", .5);
        report.Limit("Adding or removing data for a whole query, each", whole[1] / all.Count / 2 * 1e9, "ns", 2);
        report.Limit("The same with 40 components, to 3 components", seconds[1] / seconds[0], "times", 12);
    }

    static void CreateAndDestroy(Report report)
    {
        using var world = new World("create");
        var archetype = world.Entities.GetArchetype(
            typeof(Place), typeof(Speed), typeof(Age), typeof(Health), typeof(Owner));
        var entities = new Entity[Some];
        // Create fills the same array that Destroy then reads, so a run brings no array of its own
        // into the count of bytes. The time is not halved: it covers the making and the destroying
        // of one entity together.
        void Run()
        {
            world.Entities.Create(archetype, entities);
            world.Entities.Destroy(entities);
        }
        report.Note("Creating and destroying 10,000 entities of 5 components, each", Measure.Seconds(Run) / Some * 1e9, "ns");
        report.Limit("Bytes allocated by that", Measure.Allocated(Run, 100), "bytes", 0);
    }

    static void Idle(Report report)
    {
        using var world = new World("idle");
        var marks = ManyTypes.Marks(48);
        // The first 200 rounds create 10 entities each, which makes the 2,000 of the report. The
        // other 100 pass an empty array and only ask for the archetype. Nothing here carries a
        // Mark, which the queries of IdleSystem demand, so they find nothing.
        for (var i = 0; i < 300; i++)
            world.Entities.Create(world.Entities.GetArchetype(typeof(Place), marks[i % 24], marks[i / 24]), new Entity[i < 200 ? 10 : 0]);
        // 64 is the most that Make can give, 8 by 8 type arguments. A system that did get its
        // update would throw and stop the benchmark.
        for (var i = 0; i < 64; i++)
            world.Simulation.Add(IdleSystem.Make(world, i));
        var plain = new PlainArrays(Many);

        // Both are measured in turns, so that a slow spell of the machine falls on the two alike
        // and their ratio stays fair.
        var seconds = Measure.Seconds([world.Simulation.Update, plain.Move]);
        report.Limit("Update of 64 systems with nothing to do, 2,000 entities", seconds[0] * 1e3, "ms", .1);
        report.Limit("The same, to the loop over plain arrays", seconds[0] / seconds[1], "times", .5);
        report.Limit("Bytes allocated by 300 such updates", Measure.Allocated(world.Simulation.Update, 300), "bytes", 0);
    }

    static void Frames(Report report)
    {
        using var world = new World("frames");
        var frame = new BusyFrame(world, Fill(world, 2 * Some));
        report.Limit("Bytes allocated by 300 frames of jobs, changes and playback", Measure.Allocated(frame.Run, 300), "bytes", 0);
    }

    static Entity[] Fill(World world, int count)
    {
        var entities = new Entity[count];
        world.Entities.Create(world.Entities.GetArchetype(typeof(Place), typeof(Speed), typeof(Age)), entities);
        return entities;
    }

    static void Move(Query query)
    {
        // The loop over rows is the one that the plain arrays use, so the ratio shows what the
        // query and the access to its chunks add.
        foreach (var chunk in query)
            PlainArrays.Move(chunk.Write<Place>(), chunk.Read<Speed>(), chunk.Write<Age>());
    }

    static void MoveEach(World world, Entity[] entities)
    {
        // Fetched once before the loop, so that what is measured is the way from an entity to its
        // data.
        var places = world.Entities.Lookup<Place>();
        foreach (var entity in entities)
            places.Write(entity).Value.X += PlainArrays.Step;
    }

    static void MarkAndUnmark(World world, Entity[] entities)
    {
        world.Entities.Add<Mark>(entities);
        world.Entities.Remove<Mark>(entities);
    }

    static void AddAndRemove<T>(World world, Query query)
    {
        world.Entities.Add<T>(query);
        world.Entities.Remove<T>(query);
    }

    static void GiveAndTake(PlainArrays here, PlainArrays there)
    {
        // GiveTo lowers the count of the giver, which ends the loop. The second loop brings the
        // rows back, so the next run starts with a full set again, and a run moves each row twice,
        // just as MarkAndUnmark changes each entity twice.
        while (here.Count > 0)
            here.GiveTo(there);
        while (there.Count > 0)
            there.GiveTo(here);
    }
}
