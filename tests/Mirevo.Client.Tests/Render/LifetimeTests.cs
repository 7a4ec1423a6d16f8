/*
 * Checks when things end or arrive: nodes handed to AutoDestroyManager, a bullet that traces a
 * target, and a stone that is thrown. Farewell writes the name of its node into a list when it is
 * destroyed, which makes the order of the ends visible. Frames are run by hand, and the state is
 * read in between.
 */
namespace Mirevo.Client.Tests.Render;

[Collection(nameof(Game))]
public sealed class LifetimeTests : IDisposable
{
    readonly GameContent _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>Those of the same time go in the order in which they came, and none stays for ever.</summary>
    [Fact]
    public void WhatHasLivedLongEnoughGoesInTheOrderOfItsEnd()
    {
        var gone = new List<string>();
        foreach (var (name, delay) in new[] { ("long", 2f), ("first", 1f), ("second", 1f), ("at once", -1f) })
            AutoDestroyManager.Instance.Add(new Node(name).Add<Farewell>().Telling(gone).Node, delay);
        _content.Game.Run();
        Assert.Equal(["at once"], gone);
        _content.Game.Run(60);
        Assert.Equal(["at once", "first", "second"], gone);
        // The one with two seconds is still waiting and has to go now as well.
        AutoDestroyManager.ClearAll();
        Assert.Equal(["at once", "first", "second", "long"], gone);
    }

    /// <summary>A timer or a flight of its last use must not hide an object of a pool that is used again.</summary>
    [Fact]
    public void AnEndedFlightDoesNotTouchTheNextUse()
    {
        var (bullet, target) = (new Node("bullet"), new Node("target") { Position = new Vector3(10, 0, 0) });
        TraceDestroyObject.StartTrace(bullet, target, .5f);
        _content.Game.Run(15);
        Assert.InRange(bullet.Position.X, 4, 6);
        // Switching the node off has to end the flight: 30 more frames carry it past its half
        // second, and an arrival would hide the bullet.
        bullet.SetActive(false);
        (bullet.Position, target.Position) = (default, default);
        bullet.SetActive(true);
        _content.Game.Run(30);
        Assert.True(bullet.ActiveSelf);
        Assert.Equal(default, bullet.Position);
    }

    /// <summary>
    /// From rest, 4 = 2 * t * t / 2 gives 2 seconds; at a steady 8, 4 / 8 gives .5. Without speed
    /// and acceleration, or without a distance, the stone is there at once.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 4, 2)]
    [InlineData(8, 0, 4, .5f)]
    [InlineData(0, 0, 4, 0)]
    [InlineData(8, 2, 0, 0)]
    public void AThrowArrivesWhenItsSpeedSaysSo(float speed, float acceleration, float distance, float seconds)
    {
        var thrown = new Node("stone").Add<ParabolaMoveConfig>();
        thrown.data =
            new() { flySpeed = speed, flyASpeed = acceleration, minRotate = 90, maxRotate = 90, minInitSpeed = 2, maxInitSpeed = 2 };
        var end = new Vector3(distance, 1, 0);
        thrown.StartMove(new Vector3(0, 1, 0), end);
        _content.Game.Run(1);
        // Until shortly before the end the throw must neither be complete nor sink below the
        // height of 1 at which it starts and ends.
        for (var time = 0f; time < seconds - .03f; time += .02f)
        {
            Assert.False(thrown.isComplete);
            Assert.True(thrown.Node.Position.Y >= 1);
            _content.Game.Run();
        }
        _content.Game.Run(3);
        Assert.True(thrown.isComplete);
        Assert.Equal(end, thrown.Node.Position);
    }

    sealed class Farewell : Component
    {
        List<string> _gone = [];

        public Farewell Telling(List<string> gone)
        {
            _gone = gone;
            return this;
        }

        protected override void HookDestroy() => _gone.Add(Node.Name);
    }
}
