using static Mirevo.Client.Framework.EntityCommandResult;

namespace Mirevo.Client.Tests.Battle;

public class BarrierTests
{
    readonly World world = new("test");
    readonly Barrier barrier;
    readonly EntityManager entities;
    readonly Entity bare, rich;

    public BarrierTests()
    {
        barrier = world.GetOrCreate<Barrier>();
        entities = world.Entities;
        bare = entities.Create(entities.GetArchetype());
        rich = entities.Create(entities.GetArchetype(typeof(Amount), typeof(Kept)));
    }

    /// <summary>
    /// Each case asks for some changes of an entity without or with the component, and says what it has after the playback.
    /// </summary>
    [Theory]
    [InlineData("add", false, "Delay", 0)]
    [InlineData("add 5", false, "Delay", 5)]
    [InlineData("add 5, add 6", false, "Delay Delay", 6)]
    [InlineData("add 5, remove", false, "Delay Immediate", null)]
    [InlineData("add 5, remove, add", false, "Delay Immediate Delay", 0)]
    [InlineData("add 5, add 6 now", false, "Delay Immediate", 6)]
    [InlineData("remove, add 5", true, "Delay Immediate", 5)]
    [InlineData("remove, remove, add", true, "Delay Delay Immediate", 1)]
    [InlineData("remove, set 5", true, "Delay Immediate", 5)]
    [InlineData("add 5, set 6", true, "Delay Immediate", 6)]
    [InlineData("add 5, remove", true, "Delay Delay", null)]
    [InlineData("remove, add 5", false, "Delay Delay", 5)]
    [InlineData("set 5", false, "Delay", 5)]
    [InlineData("remove now", true, "Immediate", null)]
    [InlineData("add if not", true, "Fail", 1)]
    [InlineData("remove, add if not", true, "Delay Immediate", 1)]
    [InlineData("add if not, add if not, add if not now", false, "Delay Delay Fail", 0)]
    [InlineData("remove if", false, "Fail", null)]
    [InlineData("add, remove if", false, "Delay Immediate", null)]
    [InlineData("remove if, remove if, remove if now", true, "Delay Delay Fail", null)]
    public void AdditionsAndRemovalsAgree(string requests, bool hasAmount, string results, int? expected)
    {
        var entity = hasAmount ? rich : bare;
        if (hasAmount)
            entities.Write<Amount>(entity).Value = 1;

        Assert.Equal(results, string.Join(" ", requests.Split(", ").Select(request => Ask(request, entity))));
        barrier.Update();

        Assert.Equal(expected, entities.TryGet<Amount>(entity, out var amount) ? amount.Value : null);
    }

    [Fact]
    public void StateIsRemovedAtOnceAndEndsItsEntity()
    {
        entities.Destroy(rich);
        Assert.True(entities.Exists(rich));
        Assert.Equal(Immediate, barrier.RemoveComponent<Kept>(rich, false));
        Assert.False(entities.Exists(rich));
    }

    [Fact]
    public void WhatANewEntityGetsComesInTheSamePlaybackAndFurtherEntitiesInTheNext()
    {
        var made = new List<Entity>();
        barrier.CreateEntity(entities.GetArchetype(), _ => throw new InvalidOperationException("fails"), false);
        barrier.CreateEntity(entities.GetArchetype(), entity =>
        {
            made.Add(entity);
            barrier.AddComponentData(entity, new Amount { Value = 3 }, false);
            barrier.CreateEntity(entities.GetArchetype(), made.Add, false);
        }, false);

        barrier.Update(); // one owner fails: the steps after the creations wait
        Assert.False(entities.Has<Amount>(Assert.Single(made)));
        barrier.Update();
        Assert.Equal(3, entities.Get<Amount>(made[0]).Value);
        Assert.Equal(2, made.Count);
        barrier.Update();
        Assert.Equal(2, made.Count);
    }

    [Fact]
    public void AQueuedEndComesAfterEverythingElseAndAnImmediateOneDropsIt()
    {
        Assert.Equal(Delay, barrier.DestroyEntityIfExists(bare, false));
        Assert.Equal(Fail, barrier.DestroyEntityIfExists(bare, false));
        barrier.AddComponentData(bare, new Kept { Value = 2 }, false);
        barrier.AddComponentData(rich, new Amount { Value = 2 }, false);
        barrier.AddComponent<Flag>(rich, false);

        Assert.Equal(Immediate, barrier.DestroyEntity(rich, true));
        barrier.Update();

        Assert.True(entities.IsRemnant(bare), "it got its state before it ended");
        Assert.True(entities.IsRemnant(rich) && !entities.Has<Flag>(rich));
        entities.Remove<Kept>(rich);
        Assert.Equal(Fail, barrier.DestroyEntityIfExists(rich, false));
    }

    EntityCommandResult Ask(string request, Entity entity)
    {
        var now = request.EndsWith(" now");
        var words = request.Replace(" now", "").Split(' ');
        var value = new Amount { Value = int.TryParse(words[^1], out var number) ? number : 0 };
        return words[0] switch
        {
            "add" when words.Length == 1 => barrier.AddComponent<Amount>(entity, now),
            "add" when words[1] == "if" => barrier.AddComponentIfNotExists<Amount>(entity, now),
            "add" => barrier.AddComponentData(entity, value, now),
            "set" => barrier.AddOrSetComponentDataDelay(entity, value),
            "remove" when words.Length == 1 => barrier.RemoveComponent<Amount>(entity, now),
            "remove" => barrier.RemoveComponentIfExists<Amount>(entity, now),
            _ => throw new ArgumentException(request),
        };
    }
}
