namespace Mirevo.Client.UI;

/// <summary>Displays a menu entry.</summary>
public class UICommonMenuItem : Component, IPointerClick
{
    const string ChosenColor = "#B55900", OtherColor = "#D1D1D1";

    const float Height = 49;

    /// <summary>Relative to the end of a scrolling title and its vertical centre.</summary>
    static readonly Vector2 _redPointPlace = new(6, 16);

    /// <summary>The data of the entry. Null until the menu is built.</summary>
    [NotAuthored] public Contex? toggleMenu;

    Action<Contex>? _onClick;
    float _extensionWidth = 60;
    ScrollText? _txtScroll;
    TextGraphic? _txtName;
    Node? _redPoint;
    Image? _icon;

    public float PreferredWidth => RectNode.Rect.Width;

    /// <summary>How much wider the entry is than its text.</summary>
    public float ExtensionWidth { set => _extensionWidth = value; }

    /// <param name="autoSetSize">If false, the entry keeps the size of its template.</param>
    /// <returns>The width it needs.</returns>
    public float Config(Contex toggleMenu, Action<Contex> onClick, bool autoSetSize = true)
    {
        (this.toggleMenu, _onClick) = (toggleMenu, onClick);
        if (_txtName != null)
            _txtName.Content = toggleMenu.menusName;
        _txtScroll?.SetText(toggleMenu.menusName);
        _redPoint?.SetActive(toggleMenu.redPoint);
        if (!string.IsNullOrEmpty(toggleMenu.iconName))
            _icon.SetSpriteDynamic(toggleMenu.iconName, isAutoSetNativeSize: true);
        var width = _txtName?.PreferredWidth ?? 0;
        if (_txtScroll != null)
        {
            width = _txtScroll.PreferredWidth;
            if (_redPoint is RectNode point)
                point.AnchoredPosition = _redPointPlace + new Vector2(width / 2, 0);
        }
        if (autoSetSize)
            RectNode.SetSize(new Vector2(width + _extensionWidth, Height));
        return width + _extensionWidth;
    }

    /// <summary>Selected titles scroll if they are too long.</summary>
    public void SetColor(bool _select)
    {
        var color = ColorFor(_select);
        if (_txtName != null)
            _txtName.Color = color;
        _txtScroll?.SetColor(color);
        _txtScroll?.Focus(_select);
    }

    /// <summary>Like <see cref="SetColor"/>, but entries with an icon only show their title while selected.</summary>
    public void SetColorAndSize(bool select)
    {
        SetColor(select);
        if (_icon == null)
            return;
        _icon.Color = ColorFor(select);
        _txtScroll?.Node.SetActive(select);
    }

    public void UpdateFocusSize(float size) => _txtScroll?.SetFocusSize(size);

    public void RefreshRedPoint()
    {
        if (toggleMenu?.RefreshRedPoint is { } ask)
            _redPoint?.SetActive(ask());
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (toggleMenu is not null)
            _onClick?.Invoke(toggleMenu);
    }

    protected override void HookWake()
    {
        if (Get<UILink>() is not { } link)
            return;
        _txtScroll = link.Get("txt_scroll")?.Get<ScrollText>();
        _txtName = link.Get("txt_name")?.Get<TextGraphic>();
        _redPoint = link.Get("red_point");
        _icon = link.Get("icon")?.Get<Image>();
    }

    Color ColorFor(bool isChosen)
    {
        var name = !isChosen ? OtherColor : string.IsNullOrEmpty(toggleMenu?.selectTextColor) ? ChosenColor : toggleMenu.selectTextColor;
        return Color.TryParse(name, out var color) ? color : Color.White;
    }
}
