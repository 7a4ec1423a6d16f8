/*
 * Drives three windows, a battle, a page and a popup, through opening, pressing, hiding and
 * closing, and checks who reacts and in which order. Run carries out a step given as text, lets
 * one frame pass and compares _log with the expected entries. The windows derive from Recorded,
 * which notes what happens to them in that shared log. Their buttons lie at the same places, so a
 * press shows which window is in front.
 */
namespace Mirevo.Client.Tests.UI;

/// <summary>A popup over a page over the battle, as the player opens and leaves them.</summary>
[Collection(nameof(Game))]
public sealed class WindowStackTests : IDisposable
{
    /// <summary>
    /// Static, because the windows write to it without knowing the test; the constructor and Run
    /// empty it.
    /// </summary>
    static readonly List<string> _log = [];

    readonly GameContent _content = new();

    public WindowStackTests() => _log.Clear();

    public void Dispose() => _content.Dispose();

    /// <summary>"press" is in the middle of the screen, where all three have something to press; "back" is the Escape key.</summary>
    [Fact]
    public void WindowsComeAndGoInTheirOrder()
    {
        Run("open Battle", "Battle made", "Battle seen 5");
        Run("press", "Battle pressed");
        Run("open Page", "Page made", "Page seen 30");
        Run("press", "Page pressed");
        Run("open Popup", "Popup made", "Popup seen 1000");
        Run("press", "Popup pressed");
        Run("back", "Popup hidden", "Popup ended");
        Run("press", "Page pressed");
        Run("open Popup", "Popup made", "Popup seen 1000");
        Run("leave Popup", "Popup hidden", "Popup ended");
        // Hiding keeps the instance, so there is no "ended" here and no "made" when the page opens
        // again.
        Run("hide Page", "Page hidden");
        Run("press", "Battle pressed");
        Run("open Page", "Page seen 30");
        Run("back", "Page hidden", "Page ended");
        Run("press", "Battle pressed");
        Run("back", "asked to quit"); // the battle itself stays
        Run("open Popup", "Popup made", "Popup seen 1000");
        // Page keeps its own order of 30, while the popup's 7 was replaced by 1000, so the later
        // page still lies beneath.
        Run("open Page", "Page made", "Page seen 30");
        Run("press", "Popup pressed"); // a page that opens late stays under the popup
        // The windows close in the order in which they were opened, not from front to back.
        Run("close all", "Battle hidden", "Battle ended", "Popup hidden", "Popup ended", "Page hidden", "Page ended");
        Assert.Empty(_content.Complaints);
    }

    void Run(string step, params string[] expected)
    {
        _log.Clear();
        switch (step.Split(' '))
        {
            case ["press"]: Press(new Vector2(667, 375)); break;
            case ["back"]:
                _content.Press(KeyCode.Escape);
                if (Mirevo.Client.UI.UIPopupDialog.IsVisable)
                    _log.Add("asked to quit");
                // The dialog has to go before the next step, or it would stay in front of the
                // windows under test.
                Mirevo.Client.UI.UIPopupDialog.DestroyInstance();
                break;
            // The leave button is 325 above the middle: 375 + 325 = 700.
            case ["leave", _]: Press(new Vector2(667, 700)); break;
            case ["hide", _]: Page.IsVisable = false; break;
            case ["close", _]: UIMenuManager.CloseAll(); break;
            case ["open", "Battle"]: Open<Battle>(5, isPopup: false); break;
            // Must come before the plain case, which would build a second page beside the hidden
            // one.
            case ["open", "Page"] when Page.HasInstance: Page.IsVisable = true; break;
            case ["open", "Page"]: Open<Page>(30, isPopup: false); break;
            case ["open", "Popup"]: Open<Popup>(7, isPopup: true); break;
        }
        _content.Game.Run();
        // The whole log is compared, so an entry from a window that should have kept quiet fails
        // the step as well.
        Assert.Equal(expected, _log);
    }

    void Press(Vector2 place)
    {
        _content.Touch(TouchPhase.Began, place);
        _content.Touch(TouchPhase.Ended, place);
    }

    static void Open<T>(int order, bool isPopup) where T : Recorded<T>, new()
    {
        var node = new RectNode(typeof(T).Name) { Layer = Layers.UI };
        // The node wakes after Fill, because OnInitialize needs both buttons and OnVisable reads
        // the canvas.
        node.SetActive(false);
        var canvas = node.Add<Canvas>();
        canvas.SortOrder = order;
        node.Add<CanvasRaycaster>();
        node.Add<T>().Fill(canvas, isPopup, Button("middle", 0), Button("leave", 325));
        node.SetActive(true);

        Button Button(string name, float y)
        {
            var rect = new RectNode(name, node) { SizeDelta = new Vector2(400, 50), AnchoredPosition = new Vector2(0, y) };
            rect.Add<Image>().HitTarget = true;
            return rect.Add<Button>();
        }
    }

    public abstract class Recorded<T> : UIMenu<T> where T : Recorded<T>
    {
        Button? _middle, _leave;

        public void Fill(Canvas canvas, bool isPopup, Button middle, Button leave) =>
            (_canvasList, _isPopup, _middle, _leave) = ([canvas], isPopup, middle, leave);

        protected virtual bool LeavesByKey => true;

        protected override void OnInitialize()
        {
            Note("made");
            _middle!.OnClick.Add(() => Note("pressed"));
            _leave!.OnClick.Add(Close);
        }

        protected override void OnVisable()
        {
            // Reads the order at the moment of showing, so a popup must already have its number
            // from the manager by then.
            Note($"seen {CanvasList[0]!.SortOrder}");
            if (LeavesByKey)
                PlatformBridge.AddEscapeKeyCB(Close);
        }

        protected override void OnInvisable()
        {
            Note("hidden");
            // Runs for Battle too, which has not added the callback, so removing an unknown one
            // has to pass without complaint.
            PlatformBridge.RemoveEscapeKeyCB(Close);
        }

        protected override void OnUninitialize() => Note("ended");

        void Note(string what) => _log.Add($"{typeof(T).Name} {what}");
    }

    public class Battle : Recorded<Battle>
    {
        protected override bool LeavesByKey => false;
    }

    public class Page : Recorded<Page>;

    public class Popup : Recorded<Popup>;
}
