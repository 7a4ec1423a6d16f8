namespace Mirevo.Client.UI;

/// <summary>A menu in the scroll view "ScrollView".</summary>
public abstract class ScrollingMenu : CommonMenu
{
    const float ScrollSpeed = 2;

    /// <summary>
    /// If set, a click doesn't select the entry. Instead this is called, and can use <see cref="ShowMenuItem"/> to select it.
    /// </summary>
    public Action<Contex>? checkMenuItemFun;

    [NotAuthored] public eCommonMenuAlign align = eCommonMenuAlign.left;
    [NotAuthored] public eCommonMenuStretch stretch = eCommonMenuStretch.containerSize;

    /// <summary>For <see cref="eCommonMenuStretch.assignMaxSize"/>.</summary>
    [NotAuthored] public float assignMaxSize;

    ScrollView? _scroll;
    float _defaultHeight;

    /// <summary>Space before the first item. The bar also extends this far on both sides of the selected one.</summary>
    protected float paddingLeft { get; private set; }

    protected abstract float BarHeight { get; }

    /// <summary>Takes effect the next time the menu is built.</summary>
    public void ConfigAlign(eCommonMenuAlign _align) => align = _align;

    /// <inheritdoc cref="ConfigAlign"/>
    public void ConfigStretch(eCommonMenuStretch _stretch, float _assignMaxSize = 0) =>
        (stretch, assignMaxSize) = (_stretch, _assignMaxSize);

    /// <summary>Replaces all entries and selects one. Does nothing while the menu is hidden.</summary>
    /// <param name="curId">Entry to select; the first one if there is none with this id.</param>
    public void CreateMenu(IReadOnlyList<Contex?> _menus, uint curId, Action<Contex>? _onMenuItemClick,
        Action<Contex>? _checkMenuItemFun = null, float _menuItemGap = 60)
    {
        if (!Node.ActiveInTree || menuItemCpns.Count == 0)
            return;
        (onMenuItemClick, checkMenuItemFun, this.curId) = (_onMenuItemClick, _checkMenuItemFun, curId);
        var width = ShowItems(_menus, _menuItemGap, OnMenuItemClick, autoSetSize: true);
        if (Holder.Get<RowLayout>() is { } row)
        {
            paddingLeft = row.Padding.Left;
            Holder.SetSize(new Vector2(row.Spacing * (_menus.Count - 1) + 2 * paddingLeft + width, BarHeight));
        }
        StretchView();
        Layout.Now(Holder);
        var chosen = ItemOf(curId);
        if (chosen.toggleMenu is { } menu)
            Show(menu, showTween: false, isNew: !menu.isChoose);
        AlignView();
        BringIntoView(chosen);
    }

    /// <summary>Selects an entry, unless it is already selected.</summary>
    public void ShowMenuItem(Contex? toggleMenu, bool showTween)
    {
        if (toggleMenu is { isChoose: false })
            Show(toggleMenu, showTween, isNew: true);
    }

    public void OnMenuItemClick(Contex toggleMenu)
    {
        if (checkMenuItemFun is not null)
            checkMenuItemFun(toggleMenu);
        else
            ShowMenuItem(toggleMenu, showTween: true);
    }

    public void RefreshPointShow()
    {
        foreach (var item in menuItemCpns)
            item.RefreshRedPoint();
    }

    /// <param name="isNew">Notifies the window.</param>
    protected abstract void Show(Contex toggleMenu, bool showTween, bool isNew);

    protected override void HookWake()
    {
        base.HookWake();
        _scroll = Get<UILink>()?.Get("ScrollView")?.Get<ScrollView>();
        _defaultHeight = _scroll?.RectNode.Rect.Height ?? 0;
    }

    protected override void HookDestroy()
    {
        base.HookDestroy();
        checkMenuItemFun = null;
    }

    protected void BringIntoView(UICommonMenuItem item) =>
        ScrollRectExtension.DragTargetToViewPort(_scroll, item.RectNode, null, ScrollSpeed);

    void StretchView()
    {
        if (_scroll == null)
            return;
        var (view, wanted) = (_scroll.RectNode, Holder.Rect.Width);
        if (stretch != eCommonMenuStretch.containerSize)
            view.SetSize(new Vector2(stretch == eCommonMenuStretch.assignMaxSize
                ? Math.Min(wanted, assignMaxSize) : wanted, _defaultHeight));
        _scroll.Movement = wanted > view.Rect.Width ? ScrollMovement.Elastic : ScrollMovement.Clamped;
    }

    void AlignView()
    {
        if (_scroll == null || align == eCommonMenuAlign.left)
            return;
        var room = RectNode.Rect.Width - _scroll.RectNode.Rect.Width;
        _scroll.RectNode.AnchoredPosition =
            _scroll.RectNode.AnchoredPosition with { X = align == eCommonMenuAlign.right ? room : room / 2 };
    }
}
