using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>A short list of buttons that opens at a point and closes on any press.</summary>
public abstract class ButtonMenu<T> : UIMenu<T> where T : ButtonMenu<T>
{
    const string OrdinarySprite = "ui_lt_juxing_1";

    static readonly Color _ordinaryText = new(150 / 255f, 202 / 255f, 1);
    static readonly Color _otherText = new(217 / 255f, 225 / 255f, 232 / 255f);

    /// <summary>Positioned where the menu opens.</summary>
    public RectNode Root;

    public RectNode BtnRoot;

    /// <summary>Template of the buttons.</summary>
    public Button Btn;

    readonly List<Node> _btns = [];
    RectNode _selfRect;
    Routine? _placing;

    /// <summary>
    /// Where a press outside the menu started. If it becomes a drag, it scrolls the content behind and the menu stays open.
    /// </summary>
    Vector2? _pressedAt;

    /// <param name="pos">World position.</param>
    /// <returns>The menu, so that the caller can add buttons.</returns>
    public static T Show(Vector3 pos)
    {
        var menu = Instance;
        menu.Clear();
        menu._pressedAt = null;
        menu.SetMenuPos(pos);
        menu.StopRoutine(menu._placing);
        menu._placing = menu.StartRoutine(menu.Place(pos));
        return menu;
    }

    /// <summary>Opens beside a control, towards the middle of the screen.</summary>
    public static T Show(RectNode control)
    {
        var rect = control.Rect;
        return Show(control.PointToWorld(new Vector3(rect.X, control.Position.Y > 0 ? rect.Y : rect.Y + rect.Height, 0)));
    }

    public void AddButton(string str, string spriteName, Action? callback)
    {
        var node = Btn.Node.Copy(BtnRoot);
        _btns.Add(node);
        node.Get<Image>().SetSpriteDynamic(spriteName);
        if (node.GetBelow<TextGraphic>(includeInactive: true) is { } text)
            (text.Content, text.Color) = (str, spriteName == OrdinarySprite ? _ordinaryText : _otherText);
        node.Get<Button>()!.OnClick.Add(() =>
        {
            Close();
            callback?.Invoke();
        });
        node.SetActive(true);
    }

    public void Clear()
    {
        foreach (var button in _btns)
            button.DestroyNow();
        _btns.Clear();
    }

    /// <summary>Moves the menu, keeping it above the bottom of the screen.</summary>
    public void SetPos(Vector3 pos)
    {
        SetMenuPos(pos);
        var below = Root.Rect.Height / 2 - Root.AnchoredPosition.Y - _selfRect.Rect.Height / 2;
        if (below > 0)
            Root.AnchoredPosition += new Vector2(0, below);
    }

    public void SetMenuPos(Vector3 pos) => Root.Position = pos;

    /// <summary>Follows what it belongs to.</summary>
    protected void MoveTo(Vector3 pos)
    {
        SetMenuPos(pos);
        KeepOnScreen();
    }

    protected override void OnInitialize()
    {
        _selfRect = RectNode;
        Btn.Node.SetActive(false);
        When(BackKey.Pressed, Close);
    }

    protected override void HookLateUpdate()
    {
        if (Input.Touches is not [var touch, ..])
            return;
        if (touch.Phase == TouchPhase.Began)
            _pressedAt = PressOutside.Covers(BtnRoot, touch.Position) ? null : touch.Position;
        else if (!touch.IsDown && _pressedAt is { } start && Vector2.Distance(start, touch.Position) < UISystem.Instance.DragThresh)
            Close();
    }

    /// <summary>Once all buttons exist, extends the menu towards the middle of the screen.</summary>
    IEnumerator Place(Vector3 pos)
    {
        BtnRoot.SetActive(false);
        yield return Wait.EndOfFrame;
        SetMenuPos(pos);
        BtnRoot.SetActive(true);
        var edge = pos.Y > 0 ? 1 : 0;
        BtnRoot.AnchorMin = BtnRoot.AnchorMax = new Vector2(.5f, edge);
        BtnRoot.Pivot = new Vector2(0, edge);
        BtnRoot.AnchoredPosition = BtnRoot.AnchoredPosition with { Y = 0 };
        KeepOnScreen();
    }

    /// <summary>A long menu that opens near the middle of the screen would stick out, and so would one at its side.</summary>
    void KeepOnScreen()
    {
        Layout.Now(BtnRoot);
        var (menuLow, menuHigh) = CornersOf(BtnRoot);
        var (screenLow, screenHigh) = CornersOf(_selfRect);
        Root.Position += Vector3.Max(Vector3.Zero, screenLow - menuLow) + Vector3.Min(Vector3.Zero, screenHigh - menuHigh);

        static (Vector3 Low, Vector3 High) CornersOf(RectNode node) =>
            (node.PointToWorld(new Vector3(node.Rect.Min, 0)), node.PointToWorld(new Vector3(node.Rect.Max, 0)));
    }
}
