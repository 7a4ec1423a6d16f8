namespace Mirevo.Engine.Tests.Entities;

public class StorageTests
{
    /// <summary>Does the same at random to a world and to a plain dictionary, and compares them after each step.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void KeepsWhatADictionaryKeeps(int seed)
    {
        using var world = new World("test");
        var model = new StorageModel(world, seed);
        for (var step = 0; step < 400; step++)
        {
            model.Step();
            model.Compare();
        }
    }

    [Fact]
    public void BatchesFillManyChunksAndTolerateDeadAndRepeatedEntities()
    {
        using var world = new World("test");
        var entities = new Entity[5000];
        world.Entities.Create(world.Entities.GetArchetype(typeof(Spot), typeof(Small)), entities);
        for (var i = 0; i < entities.Length; i++)
            world.Entities.Write<Spot>(entities[i]).Value.X = i;
        var marked = world.Find().With<Spot, Mark>().Build();

        world.Entities.Destroy(entities.AsSpan(0, 10));
        world.Entities.Add<Mark>([.. entities, .. entities]);
        Assert.Equal(4990, marked.Count);
        world.Entities.Remove<Mark>([entities[20], entities[3], entities[20], default, new(99999, 1)]);

        Assert.Equal(4989, marked.Count);
        Assert.All(entities[10..], entity => Assert.Equal(Array.IndexOf(entities, entity), world.Entities.Get<Spot>(entity).Value.X));
        world.Entities.Destroy(marked);
        Assert.True(marked.IsEmpty);
        Assert.True(world.Entities.Exists(entities[20]));
    }

    [Fact]
    public void StateOutlivesItsEntityUntilTheLastOfItIsRemoved()
    {
        using var world = new World("test");
        var entities = world.Entities;
        var entity = entities.Create(entities.GetArchetype(typeof(Spot), typeof(Left), typeof(LeftMark)));
        entities.Write<Left>(entity).Value = 7;

        entities.Destroy(entity);
        entities.Destroy(entity);
        Assert.True(entities.Exists(entity) && entities.IsRemnant(entity));
        Assert.Equal(7, entities.Get<Left>(entity).Value);
        Assert.False(entities.Has<Spot>(entity));
        Assert.False(entities.Add<Mark>(entity), "nobody would ever remove it, and the remnant could not end");

        entities.Remove<Left>(entity);
        Assert.True(entities.Exists(entity));
        entities.Remove<LeftMark>(entity);
        Assert.False(entities.Exists(entity));
        var next = entities.Create(entities.GetArchetype());
        Assert.Equal((entity.Index, false), (next.Index, entities.Exists(entity)));
    }

    [Fact]
    public void AskingForWhatIsNotThereSaysWhy()
    {
        using var world = new World("test");
        var entities = world.Entities;
        var entity = entities.Create(entities.GetArchetype(typeof(Left)));

        Assert.Contains("Spot was asked of entity 1.1, which lacks it",
            Assert.Throws<InvalidOperationException>(() => entities.Get<Spot>(entity)).Message);
        entities.Destroy(entity);
        Assert.Contains("remnant", Assert.Throws<InvalidOperationException>(() => entities.Write<Spot>(entity)).Message);
        entities.Remove<Left>(entity);
        Assert.Contains("has ended", Assert.Throws<InvalidOperationException>(() => entities.Write<Left>(entity)).Message);
        Assert.Contains("0 entities have Left", Assert.Throws<InvalidOperationException>(() => entities.Singleton<Left>()).Message);
    }

    [Fact]
    public void ObjectsAreFoundByTheirExactClass()
    {
        using var world = new World("test");
        var entities = world.Entities;
        var entity = entities.Create(entities.GetArchetype());
        var things = world.Find().With<Thing>().Build();

        entities.SetObject(entity, typeof(SpecialThing), new SpecialThing());
        Assert.True(things.IsEmpty);
        Assert.Null(entities.GetObject<Thing>(entity));

        var thing = new SpecialThing();
        entities.SetObject(entity, typeof(Thing), thing);
        var version = things.OrderVersion;
        Assert.Same(thing, entities.GetObject<Thing>(entity));
        entities.SetObject(entity, typeof(Thing), new Thing());
        Assert.NotEqual(version, things.OrderVersion);
    }
}
