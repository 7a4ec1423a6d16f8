/*
 * Drives the scrolling widgets by placing a list's content by hand, calling drag handlers or
 * events directly, and running frames until the widget has reacted. MakeView builds the sideways
 * view that the list tests share, and Place moves its content, where 0 is the beginning and
 * negative values lie further along. The banner, counter and pool tests need no view and build
 * their own nodes on the stage.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class ScrollTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Items are 100 wide. From -300, a move of 5 falls back to item 3, while a move of 20 goes on
    /// to item 4 although item 3 is nearer, so direction counts more than distance. The last two
    /// rows go past the ends and must stop at 0 and at -800, which is the 900 of content less the
    /// 100 of view.
    /// </summary>
    [Theory]
    [InlineData(-300, -305, 3)]
    [InlineData(-300, -320, 4)]
    [InlineData(-400, -320, 3)]
    [InlineData(0, 140, 0)]
    [InlineData(-700, -930, 8)]
    public void ListComesToRestOnAnItem(float from, float to, int item)
    {
        var view = MakeView(width: 100, length: 900);
        // The node stays inactive until the snap has its content, view and counts, so that it does
        // not start up without them.
        view.Node.SetActive(false);
        var snap = view.Node.Add<ScrollSnap>();
        (snap.content, snap.scorllRect, snap.itemWidth, snap.childCount) = (view.Content!, view, 100, 8);
        // Free movement lets the content stand beyond its ends, as the 140 and -930 cases need.
        view.Movement = ScrollMovement.Free;
        view.Node.SetActive(true);
        Place(view, from);
        // The drag is measured from where the content stands at this call, so the first Place has
        // to come before it and the second after it. The handlers get null and so must not read
        // the event.
        snap.OnBeginDrag(null!);
        Place(view, to);
        snap.OnEndDrag(null!);
        _stage.Game.Run(15);
        Assert.Equal(-100 * item, view.Content!.AnchoredPosition.X, .01);
    }

    [Fact]
    public void TargetIsBroughtIntoView()
    {
        var view = MakeView(width: 200, length: 1000);
        var target = Stage.Add("target", view.Content!, x: 150); // its right edge is 700 from the left end
        var arrived = 0;
        ScrollRectExtension.DragTargetToViewPort(view, target, () => arrived++, 2);
        _stage.Game.Run(30);
        // The right edge at 700 has to meet the right side of a view 200 wide, so the content
        // moves by 500. The whole range is 1000 - 200 = 800, which gives a position of .625.
        Assert.Equal((1, 500f / 800), (arrived, view.HorizontalPosition));
        // The target is already in view now, and the next call passes the content itself. Neither
        // may call back, so the count stays at 1.
        ScrollRectExtension.DragTargetToViewPort(view, target, () => arrived++, 2);
        ScrollRectExtension.DragTargetToViewPort(view, (RectNode)view.Content!, () => arrived++, 0);
        _stage.Game.Run(30);
        Assert.Equal(1, arrived);
    }

    /// <summary>
    /// The area runs from 0 to 10 both ways, and the result is the shift that brings the rectangle
    /// in. In the second row, left -2 gives 2 and high 12 gives -2. A rectangle wider than the area
    /// cannot fit: -5 to 15 stays put, and 1 to 21 moves by only -1, until its left edge meets the
    /// area's.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 3, 3, 0, 0)]
    [InlineData(-2, 9, -1, 12, 2, -2)]
    [InlineData(-5, 0, 15, 1, 0, 0)]
    [InlineData(1, 0, 21, 1, -1, 0)]
    public void RectanglesAreBroughtIntoTheirArea(float left, float low, float right, float high, float x, float y) =>
        Assert.Equal(new Vector2(x, y),
            ScrollRectExtension.ConstrainRect(new Vector2(left, low), new Vector2(right, high), Vector2.Zero, new Vector2(10)));

    [Fact]
    public void ArrowsShowWhereThereIsMore()
    {
        var view = MakeView(width: 200, length: 400);
        var tips = view.Node.Add<ScrollRectEdgeTips>();
        (tips.Left, tips.Right, tips.Top) = (Stage.Add("left", _stage.Root), Stage.Add("right", _stage.Root), Stage.Add("top", _stage.Root));
        // The content can travel 200. At -10 the left arrow is still hidden, so a small distance
        // from the end counts as being at the end. The top arrow stays off throughout, as the view
        // does not scroll vertically.
        foreach (var (place, left, right) in ((float, bool, bool)[])[(0, false, true), (-10, false, true),
            (-100, true, true), (-200, true, false)])
        {
            Place(view, place);
            _stage.Game.Run();
            Assert.Equal((left, right, false), (tips.Left.ActiveSelf, tips.Right.ActiveSelf, tips.Top.ActiveSelf));
        }
    }

    [Fact]
    public void TouchSwipesOnce()
    {
        var view = MakeView(width: 200, length: 400);
        view.Movement = ScrollMovement.Free;
        var told = new List<SliderDir>();
        view.Node.Add<UIScrollSlider>().Install(told.Add, .4f);
        _stage.Game.Run(2);
        // The first place already counts as a swipe to the left. The other two belong to the same
        // touch, so even the way back to -10 adds nothing.
        foreach (var place in (float[])[-120, -190, -10])
        {
            Place(view, place);
            _stage.Game.Run();
        }
        Assert.Equal([SliderDir.Left], told);
        // Lifting the finger ends the touch and lets the next swipe be told.
        InputListenerManager.Instance.TouchUpEvents.Invoke();
        _stage.Game.Run();
        Place(view, -10);
        _stage.Game.Run();
        Assert.Equal([SliderDir.Left, SliderDir.Right], told);
    }

    [Fact]
    public void OnlyOneBannerIsDragged()
    {
        var (first, second) =
            (Stage.Add("first", _stage.Root).Add<SingleDragHandler>(), Stage.Add("second", _stage.Root).Add<SingleDragHandler>());
        var told = new List<string>();
        foreach (var (name, banner) in ((string, SingleDragHandler)[])[("1", first), ("2", second)])
            (banner.eventBeginDragData, banner.eventDragData, banner.eventEndDragData) =
                (_ => told.Add("begin" + name), _ => told.Add("drag" + name), _ => told.Add("end" + name));
        // The handlers share who is dragging: once the first has begun, the second's begin and
        // drag are dropped. An end is passed on even from the banner that never began, hence
        // "end2".
        var pointer = new PointerEvent();
        first.OnBeginDrag(pointer);
        second.OnBeginDrag(pointer);
        second.OnDrag(pointer);
        first.OnDrag(pointer);
        second.OnEndDrag(pointer);
        Assert.Equal(["begin1", "drag1", "end2"], told);
        // Disabling a banner has to give up its hold, or the second could not begin.
        first.Node.SetActive(false); // it never hears the end
        second.OnBeginDrag(pointer);
        Assert.Equal("begin2", told[^1]);
        // Ends the drag so that the shared hold is not left taken after the test.
        second.OnEndDrag(pointer);
    }

    [Fact]
    public void CounterRollsOn()
    {
        var node = Stage.Add("counter", _stage.Root);
        var counter = node.Add<UIScrollNumbersTips>();
        for (var i = 0; i < 4; i++)
        {
            // Numbers[0] is the lowest digit, which is why Shown reverses the list.
            counter.Numbers.Add(Stage.Add("seen", node).Add<Text>());
            counter.UnactiveNumbers.Add(Stage.Add("next", node).Add<Text>());
        }
        counter.Initialize();
        counter.SetNumber(7, isTween: false);
        Assert.Equal("0007", Shown());
        counter.Change(0, 300);
        _stage.Game.Run(52);
        Assert.Equal("0100", Shown());
        // The counter stands at 100 here, so 140 after 11 frames shows that the given start of 300
        // is passed over while a roll is under way.
        counter.Change(300, 600); // goes on from where it is
        _stage.Game.Run(11);
        Assert.Equal("0140", Shown());
        _stage.Game.Run(160);
        Assert.Equal("0600", Shown());
        // The digits slide while they roll, and at rest each must be back at height 0.
        Assert.All(counter.Numbers, digit => Assert.Equal(0, digit.RectNode.AnchoredPosition.Y));
        counter.Change(5, 4);
        // Disabling the node in mid-roll jumps to the final number, with no frame needed.
        node.SetActive(false);
        Assert.Equal("0004", Shown());

        string Shown() => string.Concat(counter.Numbers.Select(digit => digit.Content).Reverse());
    }

    [Fact]
    public void ObjectsComeBackInTheirOrder()
    {
        var pool = Stage.Add("pool", _stage.Root).Add<UISceneObjectPool>();
        Node[] icons = [Stage.Add("a", _stage.Root), Stage.Add("b", _stage.Root), Stage.Add("c", _stage.Root)];
        Assert.Null(pool.Alloc(7));
        foreach (var icon in icons)
            pool.Recycle(7, icon);
        // Recycling hides an object and moves it under the pool's own node.
        Assert.All(icons, icon => Assert.Equal((false, pool.Node), (icon.ActiveSelf, icon.Parent)));
        // A destroyed object must be skipped, so the next one handed out under key 7 is b. Getting
        // b while c also waits shows that the oldest goes first. Key 8 has nothing of its own and
        // gives null.
        icons[0].DestroyNow();
        Assert.Null(pool.Alloc(8));
        Assert.Same(icons[1], pool.Alloc(7));
        Assert.True(icons[1].ActiveSelf);
    }

    ScrollView MakeView(float width, float length)
    {
        var node = Stage.AddTarget("view", _stage.Root, width: width);
        var view = node.Add<ScrollView>();
        view.Vertical = false;
        // With anchors and pivot at the left middle, the content's X is 0 when the list shows its
        // beginning and falls as it scrolls on. The anchors have to be set before Place for that
        // to hold.
        view.Content = Stage.Add("content", node, width: length);
        (view.Content.AnchorMin, view.Content.AnchorMax, view.Content.Pivot) =
            (new Vector2(0, .5f), new Vector2(0, .5f), new Vector2(0, .5f));
        Place(view, 0);
        return view;
    }

    /// <param name="x">From where the list begins.</param>
    static void Place(ScrollView view, float x) => view.Content!.AnchoredPosition = new Vector2(x, 0);
}
