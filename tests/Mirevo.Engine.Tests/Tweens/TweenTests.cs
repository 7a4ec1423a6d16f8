namespace Mirevo.Engine.Tests.Tweens;

[Collection(nameof(Game))]
public class TweenTests : IDisposable
{
    readonly Game _game = new();
    readonly Node _node = new("node", new Node("parent") { Position = new(5, 0, 0) }) { Position = default };
    readonly List<string> _calls = [];
    float _value;

    public void Dispose() => _game.Dispose();

    /// <summary>Frames of a quarter of a second, after a first one that shows the start.</summary>
    [Theory]
    [InlineData("once", "0 2.5 5 7.5 10 10")]
    [InlineData("delayed", "0 0 0 2.5 5 7.5 10")]
    [InlineData("restart", "0 2.5 5 7.5 0 2.5 5 7.5 0 2.5 5 7.5 10 10")]
    [InlineData("yoyo", "0 2.5 5 7.5 10 7.5 5 2.5 0 2.5 5 7.5 10 10")]
    [InlineData("incremental", "0 2.5 5 7.5 10 12.5 15 17.5 20 22.5 25 27.5 30 30")]
    [InlineData("pause, tween", "0 0 0 2.5 5 7.5 0 0 0 2.5 5 7.5 10 10")]
    [InlineData("tween, pause, yoyo", "0 2.5 5 7.5 10 10 10 10 10 7.5 5 2.5 0 0")]
    [InlineData("pause, tween, incremental", "0 0 0 2.5 5 7.5 10 10 10 12.5 15 17.5 20 20")]
    [InlineData("two tweens", "0 2.5 5 7.5 10 7.5 5 2.5 0 0")]
    public void GoesThroughItsTime(string kind, string expected)
    {
        Value(10).SetDelay(9).SetLoops(5, LoopKind.Yoyo).SetRealTime().SetKeep().OnComplete(() => _calls.Add("old")).PlayBackwards();
        Tween.KillAll();
        _game.Run(); // the next one takes its place, and nothing else of it
        var tween = Value(10);
        tween = kind switch
        {
            "delayed" => tween.SetDelay(.5f),
            "restart" => tween.SetLoops(3),
            "yoyo" => tween.SetLoops(3, LoopKind.Yoyo),
            "incremental" => tween.SetLoops(3, LoopKind.Incremental),
            "pause, tween" => Tween.Sequence().AppendWait(.5f).Append(tween).SetLoops(2),
            "tween, pause, yoyo" => Tween.Sequence().Append(tween).AppendWait(.5f).SetLoops(2, LoopKind.Yoyo),
            "pause, tween, incremental" => Tween.Sequence().AppendWait(.5f).Append(tween).SetLoops(2, LoopKind.Incremental),
            "two tweens" => Tween.Sequence().Append(tween).Append(Value(0)),
            _ => tween,
        };
        tween.OnComplete(() => _calls.Add("complete"));

        var frames = expected.Split(' ').Select(float.Parse).ToArray();
        for (var i = 0; i < frames.Length; i++)
        {
            _game.Run(1, i == 0 ? 0 : .25f);
            Assert.True(Math.Abs(frames[i] - _value) < 1e-4f, $"frame {i}: {_value}, not {frames[i]}");
        }
        Assert.Equal(["complete"], _calls);
        Assert.False(tween.IsAlive);
    }

    [Fact]
    public void EveryEaseGoesFromStartToEnd()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (Easing.At(ease, 0), Easing.At(ease, 1)));
            Assert.InRange(Easing.At(ease, .0005f), -.01f, .04f);
            Assert.InRange(Easing.At(ease, .9995f), .96f, 1.01f);
        }
        (Ease, float)[] middles =
            [(Ease.InQuad, .25f), (Ease.OutCubic, .875f), (Ease.InOutSine, .5f), (Ease.OutBack, 1.0877f), (Ease.OutBounce, .7656f)];
        Assert.All(middles, middle => Assert.Equal(middle.Item2, Easing.At(middle.Item1, .5f), .0001f));
    }

    [Fact]
    public void AKeptTweenPlaysBackAndTellsWhenItArrives()
    {
        var tween = Value(10).SetKeep().OnComplete(() => _calls.Add($"at {_value}"));
        _game.Run(5, .25f);
        Assert.True(tween.IsAlive && !tween.IsRunning);
        tween.PlayBackwards();
        _game.Run(5, .25f);
        tween.Play();
        _game.Run(2, .25f);
        Assert.Equal(5, _value);

        tween.ChangeEnd(25f, 1).OnComplete(() => _calls.Add($"now at {_value}"));
        _game.Run(2, .25f);
        Assert.Equal(15, _value);
        tween.Pause();
        _game.Run(2, .25f);
        Assert.Equal(15, _value);
        tween.Complete();
        tween.Complete();
        Assert.Equal(["at 10", "at 0", "now at 25"], _calls);
        tween.Restart();
        tween.Kill();
        _game.Run(2, .25f);
        Assert.Equal((5f, false), (_value, tween.IsAlive));
    }

    [Fact]
    public void WithoutDurationTheEndIsThereAtOnceUnlessItHasToWait()
    {
        Value(10, 0).OnComplete(() => _calls.Add("complete"));
        Assert.Equal(10, _value);
        Assert.Empty(_calls);
        _game.Run();
        Assert.Equal(["complete"], _calls);

        Value(20, 0).SetDelay(.5f);
        Assert.Equal(10, _value);
        _game.Run(3, .3f);
        Assert.Equal(20, _value);
    }

    [Fact]
    public void EndsWithItsTargetAndByName()
    {
        Tween.MoveLocal(_node, Vector3.One, 1).OnComplete(() => _calls.Add("moved"));
        Value(10).SetTarget(_node).SetLoops(-1).OnComplete(() => _calls.Add("value"));
        var other = Value(10).SetId("other");
        var row = Tween.Sequence().AppendWait(1).Append(Tween.Scale(_node, 2, 1)).SetLoops(-1);
        _game.Run(2);
        Assert.True(Tween.Of(_node).IsRunning);

        Tween.KillAll(_node, complete: true);
        Assert.Equal(["moved"], _calls);
        Assert.Equal(Vector3.One, _node.LocalPosition);
        Assert.False(Tween.Of(_node).IsAlive || row.IsAlive);
        Assert.True(other.IsAlive);
        Tween.KillId("other");
        Assert.False(other.IsAlive);

        var last = Tween.Scale(_node, 3, .1f).OnComplete(() => _calls.Add("scaled"));
        _node.DestroyNow();
        _game.Run(5, .1f);
        Assert.Equal((1, false), (_calls.Count, last.IsAlive));
    }

    [Fact]
    public void CallbacksMayDoAnythingAndAFailingOneStopsNobodyElse()
    {
        Tween own = default, next = default;
        Value(1).OnUpdate(() => throw new InvalidOperationException("fails"));
        own = Value(5, .5f).OnUpdate(() =>
        {
            if (_value == 0)
                return;
            own.Kill();
            next = Value(8, .5f).OnComplete(() => own.Kill());
        });
        _game.Run(10, .25f);
        Assert.Equal(8, _value);

        var fresh = Value(9);
        own.Kill();
        next.Kill();
        Assert.True(fresh.IsAlive, "an old handle does not reach the tween that uses the place now");
        fresh.Kill();
    }

    [Fact]
    public void TurnsAsAsked()
    {
        _node.LocalAngles = new(0, 0, 350);
        Tween.Turn(_node, new(0, 0, 10), 1).SetEase(Ease.Linear);
        _game.Run(2, .25f);
        Assert.Equal(0, Math.Min(_node.LocalAngles.Z, 360 - _node.LocalAngles.Z), .01f);
        Tween.KillAll(_node, complete: true);

        _node.LocalAngles = Vector3.Zero;
        Tween.Turn(_node, new(0, 0, 360), 1, TurnKind.Full).SetEase(Ease.Linear);
        _game.Run(2, .25f);
        Assert.Equal(180, _node.LocalAngles.Z, .01f);
        Tween.KillAll(_node, complete: true);

        _node.LocalAngles = new(90, 0, 0);
        Tween.Turn(_node, new(0, 90, 0), 1, TurnKind.WorldAdd);
        Tween.KillAll(_node, complete: true);
        Assert.True(Vector3.Distance(Node.FromAngles(new(90, 90, 0)).Turned(), _node.LocalRotation.Turned()) < .001f);
    }

    [Fact]
    public void APathEndsAtItsLastPointAndAShakeWhereItBegan()
    {
        Tween.Path(_node, [new(2, 0, 0), new(2, 2, 0)], 1).SetEase(Ease.Linear);
        _game.Run(2, .25f);
        Assert.True(Vector3.Distance(new(2, 0, 0), _node.Position) < .001f);
        _game.Run(2, .25f);
        Assert.Equal(new(2, 2, 0), _node.Position);

        Tween.Shake(_node, 1, new(1, 1, 0));
        var farthest = 0f;
        for (var i = 0; i < 24; i++)
        {
            _game.Run(1, .05f);
            farthest = Math.Max(farthest, Vector3.Distance(new(2, 2, 0), _node.Position));
        }
        Assert.InRange(farthest, .2f, 1);
        Assert.Equal(new(2, 2, 0), _node.Position);
    }

    Tween Value(float end, float duration = 1) => Tween.To(() => _value, next => _value = next, end, duration).SetEase(Ease.Linear);
}

static class Rotations
{
    public static Vector3 Turned(this Quaternion rotation) => Vector3.Transform(new(1, 2, 3), rotation);
}
