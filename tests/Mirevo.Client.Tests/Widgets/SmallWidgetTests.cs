/*
 * Checks small widgets that each show one value: a picture switch, a progress bar, a cooldown
 * wedge, a number badge and a follower. Each test sets the widget's fields directly, then calls it
 * or runs frames. Where time matters the frames are given a length of .1, so that the values to
 * expect can be reckoned from the seconds passed.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class SmallWidgetTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void SwitchShowsOnePictureAndOneObject()
    {
        var image = Stage.Add("image", _stage.Root).Add<Image>();
        var sprites = Enumerable.Range(0, 3).Select(_ => new Sprite(new Texture(new Picture(2, 2)))).ToArray();
        var (first, second) = (new Node("a", _stage.Root), new Node("b", _stage.Root));
        var change = image.Node.Add<UIImageSwitch>();
        change.Sprites.AddRange(sprites);
        change.ImageObjs.AddRange([first, second]);
        change.SetImage(0);
        Assert.Null(image.Sprite);
        change.SetImage(1);
        Assert.Equal((sprites[1], false, true), (image.Sprite, first.ActiveSelf, second.ActiveSelf));
        // There are three sprites and two objects, so 5 is out of range for both: the picture
        // stays as it was, and both objects are switched off.
        change.SetImage(5);
        Assert.Equal((sprites[1], false, false), (image.Sprite, first.ActiveSelf, second.ActiveSelf));
    }

    [Fact]
    public void BarIsAShareOfItsFullLength()
    {
        var bar = Stage.Add("bar", _stage.Root, width: 200).Add<UIImageProgressTween>();
        bar.FreshValue(.5f);
        // Eleven frames make 1.1 seconds, enough for the bar to come to rest at half of its 200.
        _stage.Game.Run(11, .1f);
        Assert.Equal(100, bar.RectNode.Size.X, .01);
        // Values above 1 are held at 1, and the bar is full at once, before a frame has run.
        bar.FreshValue(1.2f);
        Assert.Equal((200f, 1f), (bar.RectNode.Size.X, bar.GetCurProgress()));
        bar.FreshValue(.5f);
        // Setting the value without a tween also has to stop the one just begun, or the next two
        // frames would move the bar away from 0. The -1 is held at 0.
        bar.FreshValueNoTween(-1);
        _stage.Game.Run(2);
        Assert.Equal(0, bar.RectNode.Size.X);
    }

    [Fact]
    public void CoolDownEmptiesItsPicture()
    {
        var cooling = Stage.AddTarget("button", _stage.Root).Add<UIButtonCD>();
        cooling.Image_CD = Stage.Add("wedge", cooling.Node).Add<Image>();
        cooling.IntervalTime = 2;
        _stage.Game.Run();
        // Half a second of the two leaves 1 - .5 / 2 = .75. The second press expects the same, so
        // it starts again from full; carrying on would give .5.
        for (var press = 0; press < 2; press++)
        {
            cooling.Enter();
            _stage.Game.Run(5, .1f);
            Assert.Equal(.75f, cooling.Image_CD.FillAmount, .001);
        }
        // This brings the time since the second press to 2.1 seconds, just past the interval.
        _stage.Game.Run(16, .1f);
        Assert.Equal(0, cooling.Image_CD.FillAmount);
        cooling.Enter();
        // Disabling the button ends the cooldown, so it comes back with an empty wedge.
        cooling.Node.SetActive(false);
        cooling.Node.SetActive(true);
        Assert.Equal(0, cooling.Image_CD.FillAmount);
    }

    [Fact]
    public void PointCountsWhatWaits()
    {
        var waiting = 120;
        var point = Stage.Add("host", _stage.Root).Add<UINumberRedPoint>();
        (point.Node_, point.TxtNumber) = (Stage.Add("point", point.Node), Stage.Add("number", point.Node).Add<Text>());
        // Without a callback there is nothing to count, so the badge is hidden.
        point.Refresh();
        Assert.False(point.Node_.ActiveSelf);
        point.Callback = new IntCallback();
        point.Callback.SetMethod(null, new Counter(() => waiting), nameof(Counter.Count), dynamic: false);
        point.Itvl = 1;
        // Turning the node off and on makes the badge ask at once, with no frame run. The 120 that
        // wait are shown as "99", the most it displays.
        point.Node.SetActive(false);
        point.Node.SetActive(true);
        Assert.Equal((true, "99"), (point.Node_.ActiveSelf, point.TxtNumber.Content));
        // A negative number makes Counter throw. At the next poll, after one second, the badge
        // must take that as nothing to show and hide.
        waiting = -1;
        _stage.Game.Run(11, .1f);
        Assert.False(point.Node_.ActiveSelf);
    }

    [Fact]
    public void FollowerTakesOverWhatItIsToldTo()
    {
        var leader = new Node("leader") { Position = new Vector3(5, 6, 7), LocalScale = new Vector3(2) };
        var follower = new Node("follower").Add<UIBindNode>();
        (follower.BindNode, follower.IsActivePos, follower.IsActiveScale, follower.ScalingRatio) = (leader, true, true, .5f);
        _stage.Game.Run();
        // The position is taken as it is, while the scale is multiplied by the ratio: 2 * .5 = 1.
        Assert.Equal((leader.Position, Vector3.One), (follower.Node.Position, follower.Node.LocalScale));
    }

    /// <summary>
    /// Gives the callback an engine object with a method it can find by name, and throws below zero
    /// to play a failing source.
    /// </summary>
    sealed class Counter(Func<int> count) : EngineObject
    {
        public int Count() => count() < 0 ? throw new InvalidOperationException("nobody knows") : count();
    }
}
