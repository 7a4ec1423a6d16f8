/*
 * Checks what Barrier answers to a requested entity change and what the entity has after Update
 * plays the queue back. The answers are Immediate, Delay and Fail, and they depend on the entity
 * as it is and on what is already queued for it. Each test gets its own world with a barrier and
 * two entities, _bare without components and _rich with Amount and Kept. The last argument of most
 * requests says whether the change is wanted at once.
 */
using static Mirevo.Client.Framework.EntityCommandResult;

namespace Mirevo.Client.Tests.Battle;

public class BarrierTests
{
    readonly World _world = new("test");
    readonly Barrier _barrier;
    readonly EntityManager _entities;
    readonly Entity _bare, _rich;

    public BarrierTests()
    {
        _barrier = _world.GetOrCreate<Barrier>();
        _entities = _world.Entities;
        _bare = _entities.Create(_entities.GetArchetype());
        _rich = _entities.Create(_entities.GetArchetype(typeof(Amount), typeof(Kept)));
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
        var entity = hasAmount ? _rich : _bare;
        // The 1 tells a kept component from a new one. "remove, remove, add" ends with 1, because
        // the addition only calls off the queued removal; "add 5, remove, add" on the bare entity
        // ends with 0, a fresh value.
        if (hasAmount)
            _entities.Write<Amount>(entity).Value = 1;

        // Immediate can also answer a request made without "now". In "add 5, remove" the bare
        // entity has nothing to remove yet, so the removal just cancels the queued addition; the
        // rich entity has an Amount, so the same removal is queued and answers Delay.
        Assert.Equal(results, string.Join(" ", requests.Split(", ").Select(request => Ask(request, entity))));
        _barrier.Update();

        // Null means that the entity has no Amount, which is not the same as an Amount of 0.
        Assert.Equal(expected, _entities.TryGet<Amount>(entity, out var amount) ? amount.Value : null);
    }

    [Fact]
    public void StateIsRemovedAtOnceAndEndsItsEntity()
    {
        _entities.Destroy(_rich);
        // Kept outlives Destroy, so the entity exists until that component is removed. The removal
        // is asked for without haste and still happens at once.
        Assert.True(_entities.Exists(_rich));
        Assert.Equal(Immediate, _barrier.RemoveComponent<Kept>(_rich, false));
        Assert.False(_entities.Exists(_rich));
    }

    [Fact]
    public void WhatANewEntityGetsComesInTheSamePlaybackAndFurtherEntitiesInTheNext()
    {
        var made = new List<Entity>();
        _barrier.CreateEntity(_entities.GetArchetype(), _ => throw new InvalidOperationException("fails"), false);
        // The new entity can be used inside the callback. What is added to it joins the later
        // steps of the same playback, while a creation asked for here waits for the next one.
        _barrier.CreateEntity(_entities.GetArchetype(), entity =>
        {
            made.Add(entity);
            _barrier.AddComponentData(entity, new Amount { Value = 3 }, false);
            _barrier.CreateEntity(_entities.GetArchetype(), made.Add, false);
        }, false);

        _barrier.Update(); // one owner fails: the steps after the creations wait
        Assert.False(_entities.Has<Amount>(Assert.Single(made)));
        _barrier.Update();
        Assert.Equal(3, _entities.Get<Amount>(made[0]).Value);
        Assert.Equal(2, made.Count);
        _barrier.Update();
        // The updates leave 1, 2 and 2 entities in the list: a creation that was played back is
        // not repeated.
        Assert.Equal(2, made.Count);
    }

    [Fact]
    public void AQueuedEndComesAfterEverythingElseAndAnImmediateOneDropsIt()
    {
        Assert.Equal(Delay, _barrier.DestroyEntityIfExists(_bare, false));
        // The entity still exists, but its end is already queued, so a second request fails.
        Assert.Equal(Fail, _barrier.DestroyEntityIfExists(_bare, false));
        _barrier.AddComponentData(_bare, new Kept { Value = 2 }, false);
        _barrier.AddComponentData(_rich, new Amount { Value = 2 }, false);
        _barrier.AddComponent<Flag>(_rich, false);

        Assert.Equal(Immediate, _barrier.DestroyEntity(_rich, true));
        _barrier.Update();

        Assert.True(_entities.IsRemnant(_bare), "it got its state before it ended");
        // The Flag was queued before the immediate end; playing it back afterwards would put it on
        // the remnant.
        Assert.True(_entities.IsRemnant(_rich) && !_entities.Has<Flag>(_rich));
        // Kept was the last thing holding the remnant, so nothing is left to destroy.
        _entities.Remove<Kept>(_rich);
        Assert.Equal(Fail, _barrier.DestroyEntityIfExists(_rich, false));
    }

    /// <summary>
    /// Turns a request in words into a barrier call. A trailing " now" is cut off first so that the
    /// last word can be the number: "add 6 now" becomes the words add and 6, with value 6 and now
    /// true. The arm for a lone "add" has to stand before the one that reads words[1]. "set" takes
    /// no notice of now.
    /// </summary>
    EntityCommandResult Ask(string request, Entity entity)
    {
        var now = request.EndsWith(" now");
        var words = request.Replace(" now", "").Split(' ');
        var value = new Amount { Value = int.TryParse(words[^1], out var number) ? number : 0 };
        return words[0] switch
        {
            "add" when words.Length == 1 => _barrier.AddComponent<Amount>(entity, now),
            "add" when words[1] == "if" => _barrier.AddComponentIfNotExists<Amount>(entity, now),
            "add" => _barrier.AddComponentData(entity, value, now),
            "set" => _barrier.AddOrSetComponentDataDelay(entity, value),
            "remove" when words.Length == 1 => _barrier.RemoveComponent<Amount>(entity, now),
            "remove" => _barrier.RemoveComponentIfExists<Amount>(entity, now),
            _ => throw new ArgumentException(request),
        };
    }
}
