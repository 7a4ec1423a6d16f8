/*
 * Tests how menu windows built on UIMenu open, show, hide and close, and how their canvases and
 * popups are ordered. Plain and Other are the windows under test; the constructor registers a
 * template for both, and Plain, its Child and one test write to the shared list _calls, whose
 * order the tests compare. Open builds a window by hand where a test must fill it before it wakes,
 * and AddSystem puts a UISystem with a camera in place at a chosen screen height.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class WindowTests : IDisposable
{
    /// <summary>
    /// Static because Plain and Child write to it, and they are not created by the test object.
    /// </summary>
    static readonly List<string> _calls = [];

    readonly TestPackage _package = new();

    public WindowTests()
    {
        // The test object is new for each test but the static list is not, so entries of an
        // earlier test would spoil the comparison.
        _calls.Clear();
        _package.AddTemplate("UI/Templates/Plain", typeof(Plain));
        _package.AddTemplate("UI/Templates/Other", typeof(Other));
        _package.Open();
    }

    public void Dispose()
    {
        UIMenuManager.CloseAll();
        _package.Dispose();
    }

    [Fact]
    public void WindowIsSetUpOnceAndSeenEachTime()
    {
        // Hiding a window that does not exist must not create it, hence no entry in the expected
        // list.
        Plain.IsVisable = false;
        Assert.False(Plain.HasInstance);
        Plain.IsVisable = true;
        Plain.IsVisable = false;
        Assert.False(Plain.IsVisable);
        Plain.IsVisable = true;
        // Closing a visible window hides it first, so this one call gives both "hidden" and
        // "ended".
        Plain.Instance.Close();
        Assert.False(Plain.HasInstance);
        Assert.Equal(["set up", "child can ask", "seen", "hidden", "seen", "hidden", "ended"], _calls);
    }

    [Fact]
    public void CanvasesJoinTheCameraBehindWhatSortsBelow()
    {
        var camera = AddSystem(height: 750);
        var window = Open<Other>(window => window.Fill(false, Canvas(0), null, Canvas(5)));
        // Sort orders 0 and 5 give plane distances 0 and -5: the sign is turned. The null entry is
        // dropped by OfType here and must be tolerated by the window itself.
        Assert.Equal([(camera, 0f), (camera, -5f)],
            window.CanvasList.OfType<Canvas>().Select(canvas => (canvas.Camera!, canvas.PlaneDistance)));
        var canvas = window.CanvasList[0]!;
        // OnUninitialize calls this during Close, when the canvas must still have its camera; it
        // is taken away afterwards.
        window.OnClosing = () => Assert.Same(camera, canvas.Camera);
        window.Close();
        Assert.Null(canvas.Camera);
    }

    [Theory]
    [InlineData(300, 10)]
    [InlineData(640, 10)]
    [InlineData(1080, 20)]
    [InlineData(1600, 20)]
    [InlineData(1700, 30)]
    public void FingersMayWanderFartherOnHighScreens(int height, int pixels)
    {
        AddSystem(height);
        Assert.Equal((pixels, pixels), (UISystem.Instance.DragThresh, UISystem.Instance.EventSystem_.DragThreshold));
    }

    [Fact]
    public void AllCloseInTheOrderTheyCame()
    {
        Open<Other>(window => window.OnClosing = () => _calls.Add("other"));
        Plain.IsVisable = true;
        UIMenuManager.CloseAll();
        // The last three entries leave out what Plain logged while opening. Other was opened
        // first, so it ends first.
        Assert.Equal(["other", "hidden", "ended"], _calls[^3..]);
        Assert.False(Plain.HasInstance || Other.HasInstance);
    }

    [Fact]
    public void ShownPopupComesToTheFront()
    {
        var popup = Open<Other>(window => window.Fill(true, Canvas(0)));
        var above = new FakePopup(1);
        UIPopupManager.Instance.AddPopup(above);
        // Both canvases keep their own small order on top of a popup base: 0 becomes 1000 and 1
        // becomes 1001.
        Assert.Equal((1000, 1001), (popup.CanvasList[0]!.SortOrder, above.CanvasList[0]!.SortOrder));
        // Showing a popup that is already open moves it to the end of the list, which is the
        // front.
        Other.ShowPopup();
        Assert.Equal([above, popup], UIPopupManager.Instance.PopupList);
        Other.IsVisable = false;
        Assert.Equal([above], UIPopupManager.Instance.PopupList);
    }

    static Canvas Canvas(int order)
    {
        var canvas = new RectNode("canvas").Add<Canvas>();
        canvas.SortOrder = order;
        return canvas;
    }

    static T Open<T>(Action<T> fill) where T : Component, new()
    {
        var node = new RectNode("window");
        // The node stays inactive until fill has run, so the window wakes with its fields already
        // set.
        node.SetActive(false);
        var window = node.Add<T>();
        fill(window);
        node.SetActive(true);
        return window;
    }

    static Camera AddSystem(int height)
    {
        // The screen size is shared state, so it is put back once the UISystem has woken at the
        // wanted height.
        var before = (Screen.Width, Screen.Height);
        Screen.Resize(1334, height);
        var camera = new Node("camera").Add<Camera>();
        Open<UISystem>(system => (system.Camera_, system.EventSystem_) = (camera, new Node("events").Add<EventSystem>()));
        Screen.Resize(before.Width, before.Height);
        return camera;
    }

    [ResourceConfig("UI/Templates/Plain")]
    public class Plain : UIMenu<Plain>
    {
        protected override void OnInitialize()
        {
            _calls.Add("set up");
            Node.Add<Child>();
        }

        protected override void OnVisable() => _calls.Add("seen");

        protected override void OnInvisable() => _calls.Add("hidden");

        protected override void OnUninitialize() => _calls.Add("ended");
    }

    public class Child : Component
    {
        protected override void HookWake()
        {
            // Runs inside Plain.OnInitialize, through Node.Add, so the entry proves that the
            // instance can be reached before setup has finished.
            if (Plain.HasInstance)
                _calls.Add("child can ask");
        }
    }

    [ResourceConfig("UI/Templates/Other")]
    public class Other : UIMenu<Other>
    {
        public Action? OnClosing;

        public void Fill(bool isPopup, params Canvas?[] canvases) => (_isPopup, _canvasList) = (isPopup, canvases);

        protected override void OnUninitialize() => OnClosing?.Invoke();
    }
}
