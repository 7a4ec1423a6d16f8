/*
 * Checks the widgets that react to the screen's size, its orientation, canvas order and the escape
 * key. xUnit builds a new instance for each case, so each gets its own Stage, disposed afterwards.
 * Screen.Resize sets the size; some widgets are then refreshed by hand, others must follow by
 * themselves, during the call or in the frames that _stage.Game.Run steps through.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class ScreenTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The expected .7778 fits 1 - .5 * (16/9 - 1000/750), with .5 being the ScaleFactor set below.
    /// The wider 1750x750 must not enlarge the object beyond 1.
    /// </summary>
    [Theory]
    [InlineData(1000, 750, .7778)]
    [InlineData(1750, 750, 1)]
    public void ObjectsFollowTheShapeOfTheScreen(int width, int height, float scale)
    {
        Screen.Resize(width, height);
        var node = new Node("node").Add<AutoScaleByScreenAspect>();
        node.ScaleFactor = .5f;
        node.Refresh();
        Assert.Equal(scale, node.Node.LocalScale.X, .001);
    }

    /// <summary>
    /// The larger of the two side ratios wins, so no edge stays bare: a picture 667 wide needs
    /// 1334/667 = 2 although its height already fits.
    /// </summary>
    [Theory]
    [InlineData(1334, 750, 1920, 1080, .695)]
    [InlineData(1334, 750, 667, 750, 2)]
    [InlineData(1500, 750, 1334, 750, 1.1244)]
    [InlineData(1000, 750, 1334, 750, 1.334)]
    public void PicturesCoverTheScreen(int width, int height, float pictureWidth, float pictureHeight, float scale)
    {
        Screen.Resize(width, height);
        var node = new Node("node").Add<AutoScaleFullScreen>();
        node.Refresh();
        // Without a TargetResolution there is nothing to fit, so Refresh leaves the scale at one.
        Assert.Equal(Vector3.One, node.Node.LocalScale);
        node.TargetResolution = new Vector2(pictureWidth, pictureHeight);
        node.Refresh();
        Assert.Equal(scale, node.Node.LocalScale.X, .001);
    }

    [Fact]
    public void PicturesStillCoverAResizedWindow()
    {
        var node = new Node("node").Add<AutoScaleFullScreen>();
        node.TargetResolution = new Vector2(1334, 750);
        Screen.Resize(1000, 750);
        // Neither Refresh nor a frame comes between the resize and this check, so the widget has
        // to react within Resize.
        Assert.Equal(1.334f, node.Node.LocalScale.X, .001);
    }

    [Fact]
    public void RowSpreadsOnWideScreens()
    {
        var row = Stage.Add("row", _stage.Root).Add<RowLayout>();
        row.Spacing = 100;
        row.Node.Add<LayoutAdapter>();
        Screen.Resize(1500, 750);
        _stage.Game.Run(2);
        Assert.Equal(142.55f, row.Spacing, .01);
        Screen.Resize(1334, 750);
        _stage.Game.Run();
        // Coming back to exactly 100 shows that the adapter works from the first spacing and does
        // not build on the widened 142.55.
        Assert.Equal(100, row.Spacing, .1);
    }

    [Fact]
    public void TurnedScreenIsToldOnce()
    {
        var told = 0;
        ScreenOrientationMonitor.Instance.OrientationChangeCallback.Add(() => told++);
        _stage.Game.Run();
        Screen.Resize(750, 1334);
        _stage.Game.Run(3);
        Assert.Equal(1, told);
    }

    [Fact]
    public void CanvasStaysAboveTheOneThatItFollows()
    {
        var popup = new RectNode("popup").Add<Canvas>();
        var nested = new RectNode("nested", popup.Node).Add<Canvas>();
        nested.OverrideSorting = true;
        var follower = nested.Node.Add<CanvasDepthOffset>();
        (follower.AttachCanvas, follower.SortingOrderOffset, follower.Mode) =
            (popup, 3, CanvasDepthOffset.ApplyMode.OnWake | CanvasDepthOffset.ApplyMode.OnUpdate);
        popup.SortOrder = 1005;
        _stage.Game.Run();
        // The follower's order is the popup's plus the offset, 1005 + 3, and is worked out again
        // in a later frame when the popup moves to 1010.
        Assert.Equal(1008, nested.SortOrder);
        popup.SortOrder = 1010;
        _stage.Game.Run();
        Assert.Equal(1013, nested.SortOrder);
    }

    [Fact]
    public void EscapeClosesWhatOpenedLast()
    {
        HostApi.Host = new TestHost();
        var told = "";
        Button Open(string name)
        {
            var button = Stage.AddTarget(name, _stage.Root).Add<Button>();
            button.OnClick.Add(() => told += name);
            return button;
        }
        Open("a").Node.Add<EscapeKeyHolder>();
        var popup = Open("b");
        var scale = popup.Node.Add<ButtonClickScale>();
        scale.onClick.Add(() => told += "!");
        popup.Node.Add<EscapeKeyHolder>();
        var late = Open("c");
        late.Node.Add<UIEscapeKeyAction>();
        // Each press reaches only the latest holder that is still active: c, then b with its "!"
        // once c is inactive, then a once b is destroyed.
        _stage.Press(KeyCode.Escape);
        late.Node.SetActive(false);
        _stage.Press(KeyCode.Escape);
        popup.Node.DestroyNow();
        _stage.Press(KeyCode.Escape);
        Assert.Equal("cb!a", told);
        PlatformBridge.DestroyInstance();
        HostApi.Host = null;
    }
}
