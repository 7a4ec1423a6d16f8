namespace Mirevo.Client.Tests.UI;

/// <summary>A piece on the board, a list with buttons, and a dialog: who gets which finger.</summary>
[Collection(nameof(Game))]
public sealed class InputRoutingTests : IDisposable
{
    static readonly Vector2 middle = new(667, 375);

    readonly GameContent content = new();
    readonly List<string> told = [];

    public InputRoutingTests()
    {
        var camera = new Node("camera") { Tag = "MainCamera", LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        (camera.Orthographic, camera.LayerMask) = (true, ~(1 << Layers.UI));
        new Node("piece").Add<BoxCollider>().Node.Add<PressTests.Piece>();
        InputListenerManager.RegisterInputEvent(typeof(PressTests.Piece), new InputCallback
        {
            PressCallBack = () => told.Add("piece pressed"),
            DragCallBack = () => told.Add("piece dragged"),
            CancelCallBack = state => told.Add($"piece let go after {state}"),
        }, PriorityType.SceneTrigger);
        content.Game.Run();
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void NothingUnderADialogIsPressed()
    {
        Tap(middle);
        Assert.Equal(["piece pressed", "piece let go after None"], told);
        told.Clear();

        UIPopupDialog.OpenYesNo("", "", null);
        content.Game.Run(20);
        var (edge, button) = (new Vector2(20, 20), UIPopupDialog.Instance.Btn1);
        Tap(middle);
        Tap(edge);
        Assert.Empty(told);
        Assert.True(UIPopupDialog.IsVisable);
        content.Click(button);
        Assert.Equal((false, 0), (UIPopupDialog.HasInstance, told.Count));
        Tap(middle);
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void SecondFingerPressesAButtonWhileTheFirstHoldsAPiece()
    {
        var (button, at) = (MakeList(out _), new Vector2(1100, 375));
        content.Touch(TouchPhase.Began, middle, finger: 2);
        content.Touch(TouchPhase.Began, at, finger: 3);
        content.Touch(TouchPhase.Ended, at, finger: 3);
        Assert.Equal(["piece pressed", "button clicked"], told);
        content.Touch(TouchPhase.Moved, middle + new Vector2(50, 0), finger: 2);
        content.Touch(TouchPhase.Ended, middle + new Vector2(50, 0), finger: 2);
        Assert.Equal(["piece dragged", "piece let go after Drag"], told[2..]);
        Assert.True(button.IsActive);
    }

    [Fact]
    public void DragOnAButtonOfAListScrollsTheList()
    {
        MakeList(out var list);
        var at = new Vector2(1100, 375);
        content.Touch(TouchPhase.Began, at);
        foreach (var way in (float[])[5, 20, 60])
            content.Touch(TouchPhase.Moved, at + new Vector2(0, way));
        Assert.InRange(list.Content!.AnchoredPosition.Y, 30, 60);
        content.Touch(TouchPhase.Ended, at + new Vector2(0, 60));
        Assert.Empty(told);
        content.Touch(TouchPhase.Began, at);
        content.Touch(TouchPhase.Moved, at + new Vector2(0, 5));
        content.Touch(TouchPhase.Ended, at + new Vector2(0, 5));
        Assert.Equal(["button clicked"], told);
    }

    void Tap(Vector2 place)
    {
        content.Touch(TouchPhase.Began, place);
        content.Touch(TouchPhase.Ended, place);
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
        list.Content = new RectNode("content", node) { AnchorMin = Vector2.UnitY, AnchorMax = Vector2.One, Pivot = new Vector2(.5f, 1),
            SizeDelta = new Vector2(0, 2000) };
        var button = new RectNode("button", list.Content).Add<Image>().Node.Add<Button>();
        button.RectNode.SizeDelta = new Vector2(180, 1900);
        button.Get<Image>()!.HitTarget = true;
        button.OnClick.Add(() => told.Add("button clicked"));
        content.Game.Run();
        return button;
    }
}
