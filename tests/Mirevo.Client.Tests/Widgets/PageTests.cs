/*
 * Checks paged views that turn by call, by drag or by time, and the dots that show the current
 * page. Five pages are made before each test, 100 wide with gaps of 10, so neighbours lie 110
 * apart and the current page lies at 0. Page changes are written to _told. The tests run enough
 * frames for a turn to end before they look at the places.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class PageTests : IDisposable
{
    readonly Stage _stage = new();
    readonly ScrollViewPage _pages;
    readonly List<int> _told = [];

    public PageTests() => _pages = Make(5);

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void PagesFollowEachOtherWithoutEnd()
    {
        for (var i = 1; i <= 7; i++)
        {
            // From 4 the view goes back to 0 through 3, 2 and 1, and each page on the way is told.
            _pages.MoveToIndex(i % 5);
            _stage.Game.Run(12);
            Assert.Equal(i % 5, _pages.CurrentIndex);
            Assert.Equal(0, PageAt(i % 5).X, .01);
        }
        Assert.Equal([0, 1, 2, 3, 4, 3, 2, 1, 0, 1, 2], _told);
        // Five different places show that no page was laid over another in going round.
        Assert.Equal(5, _pages.Node.Children.Select(page => MathF.Round(page.LocalPosition.X)).Distinct().Count());
    }

    /// <summary>However short the drag, the page that it began on is left.</summary>
    [Theory]
    [InlineData(-15, 1)]
    [InlineData(15, 4)]
    [InlineData(-130, 1)]
    public void DragEndsOnTheNeighbour(float way, int page)
    {
        _stage.Game.Run();
        // The finger goes half as far again and 30 upwards. Even -195, more than one page, turns
        // by one, 15 to the right goes round from 0 to 4, and the upward part is ignored.
        _stage.Touch(TouchPhase.Began, 0, 0);
        _stage.Touch(TouchPhase.Moved, way, 0);
        _stage.Touch(TouchPhase.Moved, 1.5f * way, 30);
        _stage.Touch(TouchPhase.Ended, 1.5f * way, 30);
        _stage.Game.Run(12);
        Assert.Equal(page, _pages.CurrentIndex);
        Assert.Equal(0, PageAt(page).X, .01);
        Assert.Equal(0, PageAt(page).Y);
    }

    [Fact]
    public void PagesTurnInTime()
    {
        (_pages.mAutoLoop, _pages.mLoopDirType) = (true, LoopDirType.RightOrUp);
        // After the wait, 12 frames are left for the turn itself; RightOrUp leads from 0 back to
        // the last page.
        _stage.Game.Run(105 + 12);
        Assert.Equal(4, _pages.CurrentIndex);

        // A single page has no neighbour to turn to and must stay in place.
        var few = Make(1);
        few.mAutoLoop = true;
        _stage.Game.Run(200);
        Assert.Equal((0, Vector3.Zero), (few.CurrentIndex, few.Node.Child(0).LocalPosition));
    }

    [Fact]
    public void AddedPageComesLast()
    {
        _pages.AddChild(Stage.Add("more", _stage.Root));
        // A null adds nothing, so the count is six and the new page lies five steps of 110 along.
        _pages.AddChild(null);
        Assert.Equal((6, new Vector3(5 * 110, 0, 0)), (_pages.CellCount, _pages.Node.Child(5).LocalPosition));
    }

    [Fact]
    public void DotsFollowThePages()
    {
        var dots = MakeDots<PagePoint>();
        var clicks = new List<int>();
        // Dots are used again: five are made, and the fifth is switched off for the last count of
        // 4. The click below is told once, so earlier callbacks do not pile up.
        foreach (var count in (int[])[5, 3, 4])
            dots.InitUI(count, clicks.Add);
        var made = dots.Node.Children.Skip(1).ToArray();
        Assert.Equal([true, true, true, true, false], made.Select(dot => dot.ActiveSelf));
        made[3].Get<Button>()!.Press();
        Assert.Equal([3], clicks);
        dots.RefreshInfo(2);
        // There is no dot 5, so the light stays at 2.
        dots.RefreshInfo(5);
        Assert.Equal([2], Lit(made));

        // These count from 1: page 1 lights the first dot, and 0 changes nothing.
        var fromOne = MakeDots<CarouselPoint>();
        fromOne.InitUI(3);
        fromOne.RefreshInfo(1);
        fromOne.RefreshInfo(0);
        Assert.Equal([0], Lit([.. fromOne.Node.Children.Skip(1)]));

        static IEnumerable<int> Lit(Node[] dots) => Enumerable.Range(0, dots.Length).Where(i => dots[i].Child(0).ActiveSelf);
    }

    [Fact]
    public void ListTurnsToItsEndAndBack()
    {
        var node = Stage.AddTarget("list", _stage.Root);
        node.SetActive(false);
        var view = node.Add<ScrollView>();
        view.Content = Stage.Add("content", node, width: 300);
        var list = node.Add<ScrollRectHorizontalPage>();
        list.scrollRect = view;
        list.SetParam(3, autoPlay: true, intervalTime: 1, startIndex: 1, endIndex: -1, _told.Add);
        // Whatever was told during the set-up is dropped, so the list holds the turns alone.
        _told.Clear();
        node.SetActive(true);
        // One turn takes at most 52 frames here. The list goes from 1 to its end at 3, back to 1
        // and forward again.
        _stage.Game.Run(5 * 52);
        Assert.Equal([2, 3, 2, 1, 2], _told);
        list.AutoPlay = false;
        list.AutoMove(isPlayForward: true);
        // From page 2 the first call reaches the end; the second must not lead beyond it or turn
        // back.
        list.AutoMove(isPlayForward: true);
        _stage.Game.Run(60);
        Assert.Equal((3, 1f), (list.CurrentIndex, view.HorizontalPosition));
    }

    ScrollViewPage Make(int count)
    {
        var node = Stage.AddTarget("pages", _stage.Root);
        for (var i = 0; i < count; i++)
            Stage.Add("page", node);
        var made = node.Add<ScrollViewPage>();
        (made.mCellSize, made.mSpacing) = (new Vector2(100), new Vector2(10));
        made.SetChangeCallback(_told.Add);
        return made;
    }

    T MakeDots<T>() where T : PageDots, new()
    {
        var node = Stage.Add("dots", _stage.Root);
        node.SetActive(false);
        // This first child is the template from which the dots are made, so the tests skip it. Its
        // own child is the light they look at.
        var dot = Stage.AddTarget("goIndex", node);
        dot.Add<Button>();
        Stage.Add("light", dot);
        var dots = node.Add<T>();
        LinkedRow.Fill(dots, dot);
        node.SetActive(true);
        return dots;
    }

    /// <summary>
    /// Pages are added as "page" but found by number, so the view must have given them their index
    /// as a name.
    /// </summary>
    Vector3 PageAt(int index) => _pages.Node.Find($"{index}")!.LocalPosition;
}
