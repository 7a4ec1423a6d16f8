/*
 * Sends fingers through the input path while board, list and dialog compete for them. The
 * constructor sets up a camera that leaves out the UI layer and one piece at the origin, whose
 * callbacks write to _told; the list's button writes there too. A test touches places on the
 * screen and compares that record, so the order of entries shows who was served and when.
 */
namespace Mirevo.Client.Tests.UI;

/// <summary>A piece on the board, a list with buttons, and a dialog: who gets which finger.</summary>
[Collection(nameof(Game))]
public sealed class InputRoutingTests : IDisposable
{
    /// <summary>
    /// The camera looks at the origin, so the piece is seen here; the list lies further right and
    /// does not cover it.
    /// </summary>
    static readonly Vector2 _middle = new(667, 375);

    readonly GameContent _content = new();
    readonly List<string> _told = [];

    public InputRoutingTests()
    {
        var camera = new Node("camera") { Tag = "MainCamera", LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        (camera.Orthographic, camera.LayerMask) = (true, ~(1 << Layers.UI));
        new Node("piece").Add<BoxCollider>().Node.Add<PressTests.Piece>();
        // Registered for the type, not for one object; the piece made above is served because it
        // is a Piece.
        InputListenerManager.RegisterInputEvent(typeof(PressTests.Piece), new InputCallback
        {
            PressCallBack = () => _told.Add("piece pressed"),
            DragCallBack = () => _told.Add("piece dragged"),
            CancelCallBack = state => _told.Add($"piece let go after {state}"),
        }, PriorityType.SceneTrigger);
        _content.Game.Run();
    }

    public void Dispose() => _content.Dispose();

    [Fact]
    public void NothingUnderADialogIsPressed()
    {
        Tap(_middle);
        // A tap makes two entries; None means that the piece was let go without a drag.
        Assert.Equal(["piece pressed", "piece let go after None"], _told);
        _told.Clear();

        UIPopupDialog.OpenYesNo("", "", null);
        _content.Game.Run(20);
        var (edge, button) = (new Vector2(20, 20), UIPopupDialog.Instance.Btn1);
        Tap(_middle);
        // Neither the middle nor the edge of the screen lets a tap through to the piece, and
        // neither closes the dialog.
        Tap(edge);
        Assert.Empty(_told);
        Assert.True(UIPopupDialog.IsVisable);
        _content.Click(button);
        // The click that closes the dialog must not go on to the piece.
        Assert.Equal((false, 0), (UIPopupDialog.HasInstance, _told.Count));
        Tap(_middle);
        Assert.Equal(2, _told.Count);
    }

    [Fact]
    public void SecondFingerPressesAButtonWhileTheFirstHoldsAPiece()
    {
        // The list's centre is 433 right of the middle: 667 + 433 = 1100.
        var (button, at) = (MakeList(out _), new Vector2(1100, 375));
        _content.Touch(TouchPhase.Began, _middle, finger: 2);
        _content.Touch(TouchPhase.Began, at, finger: 3);
        _content.Touch(TouchPhase.Ended, at, finger: 3);
        // The button has clicked while finger 2 is still down, and the piece has not been let go
        // by it.
        Assert.Equal(["piece pressed", "button clicked"], _told);
        _content.Touch(TouchPhase.Moved, _middle + new Vector2(50, 0), finger: 2);
        _content.Touch(TouchPhase.Ended, _middle + new Vector2(50, 0), finger: 2);
        Assert.Equal(["piece dragged", "piece let go after Drag"], _told[2..]);
        Assert.True(button.IsActive);
    }

    [Fact]
    public void DragOnAButtonOfAListScrollsTheList()
    {
        MakeList(out var list);
        var at = new Vector2(1100, 375);
        _content.Touch(TouchPhase.Began, at);
        // A way of 5 is still a tap, 60 is a drag. The content may lag behind the finger by what
        // is used up before scrolling starts, hence the range from 30 to 60.
        foreach (var way in (float[])[5, 20, 60])
            _content.Touch(TouchPhase.Moved, at + new Vector2(0, way));
        Assert.InRange(list.Content!.AnchoredPosition.Y, 30, 60);
        _content.Touch(TouchPhase.Ended, at + new Vector2(0, 60));
        // The list has taken the finger over, so lifting it is no click.
        Assert.Empty(_told);
        _content.Touch(TouchPhase.Began, at);
        _content.Touch(TouchPhase.Moved, at + new Vector2(0, 5));
        _content.Touch(TouchPhase.Ended, at + new Vector2(0, 5));
        Assert.Equal(["button clicked"], _told);
    }

    void Tap(Vector2 place)
    {
        _content.Touch(TouchPhase.Began, place);
        _content.Touch(TouchPhase.Ended, place);
    }

    /// <summary>At the right edge, filled with one high button.</summary>
    Button MakeList(out ScrollView list)
    {
        var root = new RectNode("page") { Layer = Layers.UI };
        root.Add<Canvas>();
        root.Add<CanvasRaycaster>();
        var node = new RectNode("list", root) { SizeDelta = new Vector2(200, 400), AnchoredPosition = new Vector2(433, 0) };
        list = node.Add<ScrollView>();
        list.Horizontal = false;
        // Hung from the top edge and 2000 high in a view of 400, which leaves 1600 to scroll.
        list.Content = new RectNode("content", node) { AnchorMin = Vector2.UnitY, AnchorMax = Vector2.One, Pivot = new Vector2(.5f, 1),
            SizeDelta = new Vector2(0, 2000) };
        var button = new RectNode("button", list.Content).Add<Image>().Node.Add<Button>();
        // High enough to stay under the finger while the list scrolls.
        button.RectNode.SizeDelta = new Vector2(180, 1900);
        button.Get<Image>()!.HitTarget = true;
        button.OnClick.Add(() => _told.Add("button clicked"));
        _content.Game.Run();
        return button;
    }
}
