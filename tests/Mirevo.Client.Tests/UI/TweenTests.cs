/*
 * Checks the tweens and what is built on them: triggers that play groups by state, the proxy
 * through which a window learns that its animations have ended, and the entrance of list rows.
 * Way, Back, Group and Trigger build the data, For names the targets, and Told reads back the
 * value that a tween changes. A recurring rule is that whoever waits for an end is told once, also
 * when there is nothing to play or the way is cut short.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class TweenTests : IDisposable
{
    readonly Stage _stage = new();
    readonly RectNode _item;

    public TweenTests()
    {
        _item = Stage.AddTarget("item", _stage.Root, 10, 20);
        _item.LocalScale = new Vector3(2);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Expected values start from an item at (10, 20), 100 high and scaled by 2. A relative
    /// position is added, 20 + 2 = 22 and 20 + 6 = 26, while a relative scale is multiplied, 2 *
    /// (1, 2, 1) = (2, 4, 2). An ignored axis keeps its own value.
    /// </summary>
    public static TheoryData<DefTween, string, string> Ways => new()
    {
        { new DefTween_AnchorPos { posParams = Way<DefTweenVector2Params, Vector2>(new(1, 2), new(5, 6)) }, "<1, 2>", "<5, 6>" },
        { new DefTween_AnchorPos { posParams = Way<DefTweenVector2Params, Vector2>(new(1, 2), new(5, 6)), ignoreX = true,
            isRelative = true }, "<10, 22>", "<10, 26>" },
            { new DefTween_Move { moveParams = Way<DefTweenVector3Params, Vector3>(null, new(5, 6, 7)) }, "<10, 20>", "<5, 6>" },
        { new DefTween_Move { moveParams = Back<DefTweenVector3Params, Vector3>(new(5, 6, 7)) }, "<5, 6>", "<10, 20>" },
        { new DefTween_SizeDelta { sizeParams = Way<DefTweenVector2Params, Vector2>(new(50), new(200)), ignoreHeight = true },
            "<50, 100>", "<200, 100>" },
            { new DefTween_Scale { scaleParams = Way<DefTweenVector3Params, Vector3>(new(0), new(1, 2, 1)), isRelative = true },
                "<0, 0, 0>", "<2, 4, 2>" },
            { new DefTween_Fade { fadeParams = Way<DefTweenFloatParams, float>(0, .5f) }, "0", "0.5" },
        { new DefTween_Color { colorParams = Way<DefTweenColorParams, Color>(Color.Black, Color.White) }, "0", "1" },
        { new DefTween_Rotate { rotateParams = Way<DefTweenVector3Params, Vector3>(new(0), new(0, 0, 90)) }, "0", "90" },
    };

    /// <summary>
    /// Tween objects cannot be listed as separate cases at discovery, so they are enumerated when
    /// the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Ways), DisableDiscoveryEnumeration = true)]
    public void ItemGoesItsWayAndComesBack(DefTween tween, string start, string end)
    {
        var before = Told(tween);
        Assert.True(tween.Play(For(_item)));
        // The start value must be in place as soon as Play returns, before a frame has run.
        Assert.Equal(start, Told(tween));
        _stage.Game.Run(40);
        Assert.Equal(end, Told(tween));
        tween.Reset(clearOriginalDatas: true);
        Assert.Equal(before, Told(tween));
    }

    /// <summary>
    /// horTo holds the distances from left and right, verTo those from top and bottom; the far
    /// edges turn negative, so 6 and 3 become &lt;-6, -3&gt;. Where the anchors meet at .5 the item
    /// does not stretch, and its width of 100 stays at -50 to 50.
    /// </summary>
    [Theory]
    [InlineData(true, "<5, 4>", "<-6, -3>")]
    [InlineData(false, "<-50, 4>", "<50, -3>")]
    public void EdgesMoveWhereTheControlGrows(bool growsWide, string min, string max)
    {
        _item.AnchoredPosition = Vector2.Zero;
        (_item.AnchorMin, _item.AnchorMax) = (new Vector2(growsWide ? 0 : .5f, 0), new Vector2(growsWide ? 1 : .5f, 1));
        new DefTween_Stretch { stretchParams = new DefTweenStretchParams { horTo = new Vector2(5, 6),
            verTo = new Vector2(3, 4) } }.Play(For(_item));
        _stage.Game.Run(40);
        Assert.Equal((min, max), ($"{_item.OffsetMin}", $"{_item.OffsetMax}"));
    }

    [Fact]
    public void ItemsFollowEachOther()
    {
        var rows = Enumerable.Range(0, 4).Select(_ => Stage.Add("row", _item)).ToArray();
        rows[1].SetActive(false);
        var tween = new DefTween_Fade { fadeParams = Way<DefTweenFloatParams, float>(0, 1) };
        var shared = For(_item);
        shared.targetIsChild = true;
        shared.baseParams = new DefTweenCustomParams { duration = .1f, delay = .1f, delayInterval = .2f };
        tween.Play(shared);
        // The inactive row takes no turn: .1 delay + 2 * .2 interval + .1 duration = .6 for three
        // rows.
        Assert.Equal(.6f, tween.Life);
        // After .24 s the first row has arrived, its fade running from .1 to .2 s. The others that
        // take part start at .3 and .5 s and already wait at 0, while the inactive row keeps its
        // 1.
        _stage.Game.Run(12, .02f);
        Assert.Equal([1, 1, 0, 0], rows.Select(row => row.Get<CanvasGroup>()!.Alpha));
        _stage.Game.Run(30, .02f);
        Assert.Equal([1, 1, 1, 1], rows.Select(row => row.Get<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void StatesPlayTheirGroups()
    {
        var told = new List<string>();
        var trigger =
            Trigger(Group("FadeIn", .2f, canFlip: true), Group("FadeIn", .4f), Group("Off", .2f, enable: false), Group("Glow", .2f));
        trigger.Groups[^1].tweens[0].loop = true;
        Assert.True(trigger.OnTriggerMT("FadeIn", () => told.Add("in")));
        _stage.Game.Run(15);
        // FadeOut is the flip state of the first group, which now runs backwards from 1 to 0. By
        // the time this call returns, those who waited for FadeIn must have been told, once for
        // both of its groups.
        Assert.True(trigger.OnTriggerMT("FadeOut", () => told.Add("out")));
        Assert.Equal(["in"], told);
        _stage.Game.Run(15);
        Assert.Equal(0, _item.Get<CanvasGroup>()!.Alpha);
        // No frame runs from here on. A disabled group and an endless one tell at once, since
        // there is no end to wait for; an unknown state returns false and tells nobody.
        Assert.True(trigger.OnTriggerMT("Off", () => told.Add("off")));
        Assert.False(trigger.OnTriggerMT("nowhere", () => told.Add("nowhere")));
        Assert.True(trigger.OnTriggerMT("Glow", () => told.Add("endless")));
        Assert.Equal(["in", "out", "off", "endless"], told);
    }

    [Fact]
    public void WindowHearsOnceWhenAllHasArrived()
    {
        var told = 0;
        var link = _stage.Root.Add<UILink>();
        var proxy = new UIAnimationProxy(link);
        var trigger = Trigger(Group("short", .1f), Group("long", .5f), Group("off", 1, enable: false));
        proxy.SetCalback(() => told += 100);
        proxy.AddTweenTrigger(trigger, "short");
        proxy.Start();

        // The new callback replaces the first, so the 100 must not turn up, even though "short" is
        // still on its way.
        proxy.SetCalback(() => told++); // the first state still moves
        foreach (var state in (string[])["long", "off", "nowhere"])
            proxy.AddTweenTrigger(trigger, state);
        proxy.Start();
        _stage.Game.Run(20);
        // "off" and "nowhere" do not bring the end forward: the proxy waits for "long" with its .5
        // s.
        Assert.Equal(0, told);
        _stage.Game.Run(10);
        Assert.Equal(1, told);
        proxy.SetCalback(() => told++);
        // The earlier states are used up, so Start has nothing to play and tells at once.
        proxy.Start();
        Assert.Equal(2, told);
    }

    /// <summary>States of the game wait for their windows.</summary>
    [Theory]
    [InlineData("arrive", 1)]
    [InlineData("hide", 1)]
    [InlineData("end", 1)]
    [InlineData("end at once", 1)]
    [InlineData("", 0)]
    public void WindowThatEndsOnItsWayHasArrived(string how, int expected)
    {
        var told = 0;
        var node = Stage.Add("window", _stage.Root);
        // Inactive until the link and the window component are in place, so that the window finds
        // its animation when it wakes.
        node.SetActive(false);
        _item.SetParent(node);
        var trigger = Trigger(Group("FadeIn", .5f));
        node.Add<LinkTests.Row>().Fill([new UILink.Link { name = "ui_animation", gamobject = trigger.Node }]);
        var window = node.Add<Moving>();
        node.SetActive(true);
        window.TriggerTweenAni("ui_animation", "FadeIn", () => told++);
        _stage.Game.Run(5);
        if (how == "arrive")
            _stage.Game.Run(40);
        else if (how == "hide")
            node.SetActive(false);
        else if (how == "end")
            node.Destroy();
        else if (how != "")
            window.Close();
        // The empty case checks that the end is still due after a few frames; without it the
        // others could pass by being told too early. The long run would show a second call.
        _stage.Game.Run(how == "" ? 1 : 40);
        Assert.Equal(expected, told);
    }

    public class Moving : UIMenu<Moving>;

    [Fact]
    public void RowsComeInOneAfterTheOther()
    {
        var list = Stage.Add("list", _stage.Root);
        list.SetActive(false);
        var rows = Enumerable.Range(0, 3).Select(index => Stage.Add("row", list, y: -100 * index)).ToArray();
        var entrance = list.Add<DefTweenEntity_ScrollTween>();
        var told = 0;
        entrance.OnPlayCmp = () => told++;
        list.SetActive(true);
        // The list is hidden from the moment it becomes active, so the rows are not seen at their
        // places before the entrance.
        Assert.Equal(0, list.Get<CanvasGroup>()!.Alpha);
        _stage.Game.Run();
        entrance.DoTween();
        // Rows start below their places by 50, 75 and 100, which is 25 more for each row further
        // down.
        Assert.Equal([-50, -175, -300], rows.Select(row => row.AnchoredPosition.Y));
        _stage.Game.Run(30);
        Assert.Equal([0, -100, -200], rows.Select(row => row.AnchoredPosition.Y));
        // The callback is dropped once it has been told, so a later entrance needs a new one.
        Assert.Equal((1, null), (told, entrance.OnPlayCmp));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void ListWithoutRowsOrOneThatIsLeftIsToldOfToo(int rows, bool isHidden)
    {
        var list = Stage.Add("list", _stage.Root);
        for (var i = 0; i < rows; i++)
            Stage.Add("row", list);
        var entrance = list.Add<DefTweenEntity_ScrollTween>();
        var told = 0;
        entrance.OnPlayCmp = () => told++;
        entrance.DoTween();
        // Without rows DoTween tells before it returns; with rows it is the hiding below that
        // brings the call.
        Assert.Equal(rows == 0 ? 1 : 0, told);
        list.SetActive(!isHidden);
        _stage.Game.Run(40);
        Assert.Equal(1, told);
    }

    /// <summary>
    /// The leading null checks that empty targets are passed over.
    /// </summary>
    static DefTweenGlobalParams For(Node target) => new() { targets = [null, target] };

    /// <summary>
    /// A from of null makes the tween start at the item's own value; the default stored in its
    /// place is then not used.
    /// </summary>
    static TParams Way<TParams, T>(T? from, T to) where TParams : DefTweenParams<T>, new() where T : struct =>
        new() { fromSelfValue = from is null, from = from ?? default, to = to };

    static TParams Back<TParams, T>(T from) where TParams : DefTweenParams<T>, new() where T : struct =>
        new() { fromSelfValue = false, from = from, toSelfValue = true };

    /// <summary>
    /// Every group fades the same item from 0 to 1. The flip state is filled in regardless, but
    /// counts just where canFlip is set.
    /// </summary>
    DefTweenGroup Group(string state, float duration, bool canFlip = false, bool enable = true) => new()
    {
        state = new DefTweenTriggerState { state = eDefTweenState.UserDefine, define = state },
        globalParams = new DefTweenGlobalParams { targets = [_item], baseParams = new DefTweenCustomParams { duration = duration } },
        tweens = [new DefTween_Fade { fadeParams = Way<DefTweenFloatParams, float>(0, 1) }],
        canFlip = canFlip,
        flip = new DefTweenTriggerState { state = eDefTweenState.UserDefine, define = "FadeOut" },
        enable = enable,
    };

    DefTweenTrigger Trigger(params DefTweenGroup[] groups)
    {
        var trigger = _item.Add<DefTweenTrigger>();
        trigger.Groups = groups;
        return trigger;
    }

    /// <summary>
    /// The fade may be read before a tween has run, so the CanvasGroup is added if missing. Red is
    /// enough for the colour, as the test goes from black to white.
    /// </summary>
    string Told(DefTween tween) => tween switch
    {
        DefTween_Scale => $"{_item.LocalScale}",
        DefTween_SizeDelta => $"{_item.SizeDelta}",
        DefTween_Fade => $"{_item.GetOrAdd<CanvasGroup>().Alpha}",
        DefTween_Color => $"{_item.Get<Image>()!.Color.R}",
        DefTween_Rotate => $"{MathF.Round(_item.LocalAngles.Z)}",
        _ => $"{_item.AnchoredPosition}",
    };
}
