namespace Mirevo.Client.UI;

/// <summary>Displays a menu entry.</summary>
public class UICommonMenuItem : Component, IPointerClick
{
    const string ChosenColor = "#B55900", OtherColor = "#D1D1D1";

    const float Height = 49;

    /// <summary>Relative to the end of a scrolling title and its vertical centre.</summary>
    static readonly Vector2 redPointPlace = new(6, 16);

    /// <summary>The data of the entry. Null until the menu is built.</summary>
    [NotAuthored] public Contex? toggleMenu;

    Action<Contex>? onClick;
    float extensionWidth = 60;
    ScrollText? txtScroll;
    TextGraphic? txtName;
    Node? redPoint;
    Image? _icon;

    public float PreferredWidth => RectNode.Rect.Width;

    /// <summary>How much wider the entry is than its text.</summary>
    public float ExtensionWidth { set => extensionWidth = value; }

    /// <param name="autoSetSize">If false, the entry keeps the size of its template.</param>
    /// <returns>The width it needs.</returns>
    public float Config(Contex toggleMenu, Action<Contex> _onClick, bool autoSetSize = true)
    {
        (this.toggleMenu, onClick) = (toggleMenu, _onClick);
        if (txtName != null)
            txtName.Content = toggleMenu.menusName;
        txtScroll?.SetText(toggleMenu.menusName);
        redPoint?.SetActive(toggleMenu.redPoint);
        if (!string.IsNullOrEmpty(toggleMenu.iconName))
            _icon.SetSpriteDynamic(toggleMenu.iconName, isAutoSetNativeSize: true);
        var width = txtName?.PreferredWidth ?? 0;
        if (txtScroll != null)
        {
            width = txtScroll.PreferredWidth;
            if (redPoint is RectNode point)
                point.AnchoredPosition = redPointPlace + new Vector2(width / 2, 0);
        }
        if (autoSetSize)
            RectNode.SetSize(new Vector2(width + extensionWidth, Height));
        return width + extensionWidth;
    }

    /// <summary>Selected titles scroll if they are too long.</summary>
    public void SetColor(bool _select)
    {
        var color = ColorFor(_select);
        if (txtName != null)
            txtName.Color = color;
        txtScroll?.SetColor(color);
        txtScroll?.Focus(_select);
    }

    /// <summary>Like <see cref="SetColor"/>, but entries with an icon only show their title while selected.</summary>
    public void SetColorAndSize(bool select)
    {
        SetColor(select);
        if (_icon == null)
            return;
        _icon.Color = ColorFor(select);
        txtScroll?.Node.SetActive(select);
    }

    public void UpdateFocusSize(float size) => txtScroll?.SetFocusSize(size);

    public void RefreshRedPoint()
    {
        if (toggleMenu?.RefreshRedPoint is { } ask)
            redPoint?.SetActive(ask());
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (toggleMenu is not null)
            onClick?.Invoke(toggleMenu);
    }

    protected override void HookWake()
    {
        if (Get<UILink>() is not { } link)
            return;
        txtScroll = link.Get("txt_scroll")?.Get<ScrollText>();
        txtName = link.Get("txt_name")?.Get<TextGraphic>();
        redPoint = link.Get("red_point");
        _icon = link.Get("icon")?.Get<Image>();
    }

    Color ColorFor(bool isChosen)
    {
        var name = !isChosen ? OtherColor : string.IsNullOrEmpty(toggleMenu?.selectTextColor) ? ChosenColor : toggleMenu.selectTextColor;
        return Color.TryParse(name, out var color) ? color : Color.White;
    }
}
