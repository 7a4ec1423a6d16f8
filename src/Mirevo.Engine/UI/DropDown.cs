namespace Mirevo.Engine;

/// <summary>
/// Chooses one of several options from a list that opens over everything else. Its template is an inactive node with a
/// <see cref="ScrollView"/>, in whose content the first node with a <see cref="Toggle"/> is the model of the rows.
/// </summary>
public class DropDown : Selectable, IPointerClick
{
    const int Height = 30000;

    [Authored] List<DropDownOption> options = [];
    [Authored] int value;
    [Authored, Optional] TextGraphic? caption;
    [Authored, Optional] Image? captionImage;
    [Authored] RectNode? template;
    [Authored] UiEvent<int> onChanged = new();

    Node? list, blocker;

    /// <summary>After changing it, call <see cref="ShowValue"/>.</summary>
    public List<DropDownOption> Options { get => options; set => options = value; }

    /// <summary>Index of the chosen option.</summary>
    public int Value { get => value; set => SetValue(value); }

    /// <summary>Shows the text of the chosen option.</summary>
    public TextGraphic? Caption { get => caption; set => caption = value; }

    public Image? CaptionImage { get => captionImage; set => captionImage = value; }
    public RectNode? Template { get => template; set => template = value; }
    public UiEvent<int> OnChanged { get => onChanged; set => onChanged = value; }
    public bool IsOpen => list != null;

    public void SetValue(int newValue, bool notify = true)
    {
        newValue = Math.Clamp(newValue, 0, Math.Max(0, options.Count - 1));
        if (value == newValue)
            return;
        value = newValue;
        ShowValue();
        if (notify)
            onChanged.Invoke(value);
    }

    public void ShowValue()
    {
        var chosen = value < options.Count ? options[value] : null;
        if (caption != null)
            caption.Content = chosen?.Text ?? "";
        if (captionImage != null)
            captionImage.Sprite = chosen?.Sprite;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsActive && IsInteractable())
            Show();
    }

    /// <summary>Opens the list as the last child.</summary>
    public void Show()
    {
        if (IsOpen || template == null || GetAbove<Canvas>() is not { } canvas)
            return;
        blocker = MakeBlocker(canvas.RootCanvas);
        var opened = (RectNode)template.Copy(Node);
        opened.Name = "List";
        list = opened;
        Raise(list, Height);
        list.SetActive(true);
        if (list.GetBelow<Toggle>(includeInactive: true) is not { } model)
        {
            Log.Error($"The template of the drop-down '{Node.Path}' has no row with a toggle.");
            return;
        }
        for (var i = 0; i < options.Count; i++)
            AddRow(model.Node, i);
        model.Node.SetActive(false);
        if (list.GetBelow<ScrollView>() is { Content: { } content } view)
        {
            Layout.Now(content);
            // No empty space below few options.
            opened.OffsetMin += new Vector2(0, Math.Max(0, view.Viewport.Rect.Height - content.Rect.Height));
            view.VerticalPosition = options.Count > 1 ? 1 - value / (options.Count - 1f) : 1;
        }
        if (LowerEdge(opened) < LowerEdge(canvas.RootCanvas.RectNode))
            MirrorUpwards(opened);
    }

    public void Hide()
    {
        list.Destroy();
        blocker.Destroy();
        (list, blocker) = (null, null);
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
            label.Content = options[index].Text;
        var toggle = row.Get<Toggle>()!;
        toggle.SetIsOn(index == value, notify: false);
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
