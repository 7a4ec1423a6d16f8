namespace Mirevo.Client.Framework;

/// <summary>Displays a menu entry.</summary>
public class UICommonMenuItem : Component, IPointerClick
{
    const string ChosenColor = "#B55900", OtherColor = "#D1D1D1";

    const float Height = 49;

    /// <summary>From the end of a running title, upwards from the middle.</summary>
    static readonly Vector2 redPointPlace = new(6, 16);

    /// <summary>What the entry shows; null before the first build.</summary>
    [NotAuthored] public Contex? toggleMenu;

    Action<Contex>? onClick;
    float extensionWidth = 60;
    ScrollText? txtScroll;
    TextGraphic? txtName;
    Node? redPoint;
    Image? _icon;

    public float PreferredWidth => RectNode.Rect.Width;

    /// <summary>By how much the entry is wider than its text.</summary>
    public float ExtensionWidth { set => extensionWidth = value; }

    /// <param name="autoSetSize">Otherwise the entry keeps the size of its template.</param>
    /// <returns>The width that suits it.</returns>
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

    /// <summary>Chosen titles that are too long run through their place.</summary>
    public void SetColor(bool _select)
    {
        var color = ColorFor(_select);
        if (txtName != null)
            txtName.Color = color;
        txtScroll?.SetColor(color);
        txtScroll?.Focus(_select);
    }

    /// <summary>The same, but an entry with an icon shows its title only while it is chosen.</summary>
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
