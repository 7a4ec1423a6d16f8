/*
 * Shows the chosen option in a caption and opens a copy of the template to choose another. Show
 * lays a blocker over the root canvas and the list one step above it, makes a row for each option,
 * then shortens, scrolls and if needed mirrors the list. A press on a row sets the value and hides
 * the list; a press on the blocker, the way back and disabling only hide it. Whether it is open
 * hangs on the list node alone, which Hide clears along with the blocker.
 */
namespace Mirevo.Engine;

/// <summary>
/// Chooses one of several options from a list that opens over everything else. Its template is an inactive node with a
/// <see cref="ScrollView"/>, in whose content the first node with a <see cref="Toggle"/> is the model of the rows.
/// </summary>
public class DropDown : Selectable, IPointerClick
{
    /// <summary>
    /// Sort order of the list. The blocker takes 29999 and so lies just under it.
    /// </summary>
    const int Height = 30000;

    [Authored] List<DropDownOption> _options = [];
    [Authored] int _value;
    [Authored, Optional] TextGraphic? _caption;
    [Authored, Optional] Image? _captionImage;
    [Authored] RectNode? _template;
    [Authored] UiEvent<int> _onChanged = new();

    Node? _list, _blocker;

    /// <summary>After changing it, call <see cref="ShowValue"/>.</summary>
    public List<DropDownOption> Options { get => _options; set => _options = value; }

    /// <summary>Index of the chosen option.</summary>
    public int Value { get => _value; set => SetValue(value); }

    /// <summary>Shows the text of the chosen option.</summary>
    public TextGraphic? Caption { get => _caption; set => _caption = value; }

    public Image? CaptionImage { get => _captionImage; set => _captionImage = value; }
    public RectNode? Template { get => _template; set => _template = value; }
    public UiEvent<int> OnChanged { get => _onChanged; set => _onChanged = value; }
    public bool IsOpen => _list != null;

    /// <summary>
    /// Clamps to the options: with three of them 7 becomes 2, and with none the result is 0. An
    /// unchanged value neither refreshes the caption nor reaches the listeners.
    /// </summary>
    public void SetValue(int newValue, bool notify = true)
    {
        newValue = Math.Clamp(newValue, 0, Math.Max(0, _options.Count - 1));
        if (_value == newValue)
            return;
        _value = newValue;
        ShowValue();
        if (notify)
            _onChanged.Invoke(_value);
    }

    public void ShowValue()
    {
        // The value can lie past the end after the options have changed; then the caption is
        // emptied and the picture taken away.
        var chosen = _value < _options.Count ? _options[_value] : null;
        if (_caption != null)
            _caption.Content = chosen?.Text ?? "";
        if (_captionImage != null)
            _captionImage.Sprite = chosen?.Sprite;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsActive && IsInteractable())
            Show();
    }

    /// <summary>Opens the list as the last child.</summary>
    public void Show()
    {
        if (IsOpen || _template == null || GetAbove<Canvas>() is not { } canvas)
            return;
        _blocker = MakeBlocker(canvas.RootCanvas);
        var opened = (RectNode)_template.Copy(Node);
        opened.Name = "List";
        _list = opened;
        Raise(_list, Height);
        _list.SetActive(true);
        if (_list.GetBelow<Toggle>(includeInactive: true) is not { } model)
        {
            Log.Error($"The template of the drop-down '{Node.Path}' has no row with a toggle.");
            return;
        }
        for (var i = 0; i < _options.Count; i++)
            AddRow(model.Node, i);
        // The model is only a pattern for the copies; left on, it would stand among them as an
        // extra row.
        model.Node.SetActive(false);
        if (_list.GetBelow<ScrollView>() is { Content: { } content } view)
        {
            // The heights used below must include the new rows. With a viewport of 300 and content
            // of 120, the lower edge then rises by 180.
            Layout.Now(content);
            // No empty space below few options.
            opened.OffsetMin += new Vector2(0, Math.Max(0, view.Viewport.Rect.Height - content.Rect.Height));
            // 1 is the top: of five options, the one with index 1 gives 1 - 1/4 = .75. A single
            // option would divide by zero.
            view.VerticalPosition = _options.Count > 1 ? 1 - _value / (_options.Count - 1f) : 1;
        }
        // Comes after the shortening, which may already have lifted the list above the lower edge
        // of the canvas.
        if (LowerEdge(opened) < LowerEdge(canvas.RootCanvas.RectNode))
            MirrorUpwards(opened);
    }

    public void Hide()
    {
        _list.Destroy();
        _blocker.Destroy();
        (_list, _blocker) = (null, null);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        ShowValue();
    }

    /// <summary>The way back closes the list before the window around it.</summary>
    protected override void HookUpdate()
    {
        if (!IsOpen || !Input.BackPressed)
            return;
        Input.UseUpBack();
        Hide();
    }

    protected override void HookDisable()
    {
        Hide();
        base.HookDisable();
    }

    void AddRow(Node model, int index)
    {
        var row = model.Copy(model.Parent);
        row.Name = $"Item {index}";
        row.SetActive(true);
        if (row.GetBelow<TextGraphic>() is { } label)
            label.Content = _options[index].Text;
        var toggle = row.Get<Toggle>()!;
        toggle.SetIsOn(index == _value, notify: false);
        // The toggle's new state is ignored, so a press on the row already chosen changes no value
        // but still closes the list. Listeners of the value run before the list is hidden.
        toggle.OnChanged.Add(_ =>
        {
            SetValue(index);
            Hide();
        });
    }

    /// <summary>A press anywhere else closes the list.</summary>
    RectNode MakeBlocker(Canvas root)
    {
        var node = new RectNode("Blocker", root.Node) { Layer = Node.Layer };
        node.Fill();
        Raise(node, Height - 1);
        var area = node.Add<Image>();
        area.Color = Color.Clear;
        area.HitTarget = true;
        node.Add<Button>().OnClick.Add(Hide);
        return node;
    }

    static float LowerEdge(RectNode node) => node.PointToWorld(new Vector3(node.Rect.Min, 0)).Y;

    /// <summary>From below the control to above it.</summary>
    static void MirrorUpwards(RectNode node)
    {
        // Anchors are mirrored about the middle and offsets change sign, each edge coming from the
        // opposite old one. Anchors at 0 with offsets from -150 to 0 become anchors at 1 with
        // offsets from 0 to 150.
        var (low, high) = (node.OffsetMin, node.OffsetMax);
        (node.AnchorMin, node.AnchorMax) =
            (node.AnchorMin with { Y = 1 - node.AnchorMax.Y }, node.AnchorMax with { Y = 1 - node.AnchorMin.Y });
        (node.OffsetMin, node.OffsetMax) = (low with { Y = -high.Y }, high with { Y = -low.Y });
    }

    static void Raise(Node node, int height)
    {
        var canvas = node.GetOrAdd<Canvas>();
        (canvas.OverrideSorting, canvas.SortOrder) = (true, height);
        canvas.SortLayer = canvas.RootCanvas.SortLayer;
        node.GetOrAdd<CanvasRaycaster>();
    }
}
