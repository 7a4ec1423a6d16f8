/*
 * Checks how UIPopupManager numbers and reorders popups, closes them, and holds back actions until
 * none is open. Show adds fake popups described by a string of canvas places, and OrdersOf turns
 * their sort orders back into text for comparison. Each test gets its own Game, disposed
 * afterwards.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class PopupTests : IDisposable
{
    readonly Game _game = new();

    static UIPopupManager Popups => UIPopupManager.Instance;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// An empty place uses up a number too: "101" after two canvases starts at 1002, leaves out
    /// 1003 and puts its last canvas on 1004.
    /// </summary>
    [Theory]
    [InlineData("11 101 1", "1000 1001 | 1002 1004 | 1005")]
    [InlineData("11 10 1", "1000 1001 | 1002 | 1004")]
    [InlineData("0 00 1", " |  | 1003")]
    public void EachPopupIsNumberedAboveTheTopmost(string popups, string orders)
    {
        var shown = Show(popups);
        Assert.Equal(orders, string.Join(" | ", shown.Select(OrdersOf)));
        Assert.All(shown.SelectMany(popup => popup.CanvasList).OfType<Canvas>(),
            canvas => Assert.Equal(-canvas.SortOrder, canvas.PlaneDistance));
    }

    /// <summary>
    /// The pushed popup takes the number after the highest, 1003, and the others keep theirs; one
    /// already in front stays at 1002.
    /// </summary>
    [Theory]
    [InlineData(0, "1003 | 1001 | 1002")]
    [InlineData(1, "1000 | 1003 | 1002")]
    [InlineData(2, "1000 | 1001 | 1002")]
    public void PopupInFrontRenumbersThoseThatItPassed(int pushed, string orders)
    {
        var shown = Show("1 1 1");
        Popups.PushToFront(shown[pushed]);
        // This popup was never added, so pushing it must leave the end of the list as it is.
        Popups.PushToFront(new FakePopup(1));
        Assert.Equal(orders, string.Join(" | ", shown.Select(OrdersOf)));
        Assert.Same(shown[pushed], Popups.PopupList[^1]);
    }

    [Fact]
    public void ActionsWaitForTheLastPopup()
    {
        var done = new List<int>();
        Popups.WaitAllPopupClose(() => done.Add(0));
        var popup = Show("1")[0];
        Popups.WaitAllPopupClose(() => done.Add(1));
        // The action stores the popup it opens, so the second Close below acts on that one, and
        // action 2 waits for it.
        Popups.WaitAllPopupClose(() => popup = Show("1")[0]);
        Popups.WaitAllPopupClose(() => done.Add(2));
        _game.Run();
        Assert.Equal([0], done);
        popup.Close();
        _game.Run(2);
        Assert.Equal([0, 1], done); // one of them has opened another popup
        popup.Close();
        _game.Run();
        Assert.Equal([0, 1, 2], done);
        Assert.False(Popups.HasPopup);
    }

    [Fact]
    public void PopupThatRefusesToCloseDoesNotHangTheGame()
    {
        var popup = new FakePopup(1) { Stays = true };
        Popups.AddPopup(popup);
        Popups.ClearAllPopups();
        // ClearAllPopups gives up after 99 calls of Close instead of looping for ever.
        Assert.Equal(99, popup.Closed);
    }

    [Fact]
    public void NestedCanvasFollowsItsPopup()
    {
        var popup = Show("1")[0];
        var nested = new RectNode("nested", popup.CanvasList[0]!.Node);
        var canvas = nested.Add<Canvas>();
        nested.Add<CanvasSortingOrderCtrl>().OrderOffset = 2;
        _game.Run(2);
        Assert.Equal(1002, canvas.SortOrder);
        // The newcomer takes 1001, so the push moves the first popup to 1002 and its nested canvas
        // to 1004.
        Show("1");
        Popups.PushToFront(popup);
        _game.Run();
        Assert.Equal(popup.CanvasList[0]!.SortOrder + 2, canvas.SortOrder);
    }

    /// <summary>"101" is a popup with an empty place between two canvases.</summary>
    static FakePopup[] Show(string popups) => Array.ConvertAll(popups.Split(' '), places =>
    {
        var popup = new FakePopup([.. places.Select(place => place - '0')]);
        Popups.AddPopup(popup);
        return popup;
    });

    static string OrdersOf(FakePopup popup) => string.Join(' ', popup.CanvasList.OfType<Canvas>().Select(canvas => canvas.SortOrder));
}
