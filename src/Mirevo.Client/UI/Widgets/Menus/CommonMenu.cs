namespace Mirevo.Client.UI;

/// <summary>
/// Base of all menus. Entries are copies of the link "prefab_menu_item"; the bar "img_select_flag" marks
/// the selected one.
/// </summary>
public abstract class CommonMenu : Component
{
    /// <summary>All items created so far, starting with the template. Unused ones are hidden.</summary>
    [NotAuthored] public List<UICommonMenuItem> menuItemCpns = [];

    /// <summary>Duration of the bar's animation in seconds.</summary>
    public float moveDuration = .3f;

    /// <summary>The selected entry.</summary>
    [NotAuthored] public uint curId;

    /// <summary>Called with the selected entry.</summary>
    public Action<Contex>? onMenuItemClick;

    protected RectNode? rectSelectBar { get; private set; }

    protected UICommonMenuItem templateMenuItem => menuItemCpns[0];

    /// <summary>Parent of the entries.</summary>
    protected RectNode Holder => (RectNode)templateMenuItem.Node.Parent!;

    protected override void HookWake()
    {
        if (Get<UILink>() is not { } link || link.Get("prefab_menu_item") is not { } template)
        {
            Log.Error($"Menu '{Node.Name}' has no link 'prefab_menu_item' to make its entries from");
            return;
        }
        menuItemCpns.Add(template.GetOrAdd<UICommonMenuItem>());
        rectSelectBar = link.Get("img_select_flag") as RectNode;
    }

    protected override void HookDestroy()
    {
        onMenuItemClick = null;
        menuItemCpns.Clear();
    }

    /// <summary>Shows an item for each entry, skipping null.</summary>
    /// <returns>The width of all items.</returns>
    protected float ShowItems(IReadOnlyList<Contex?> menus, float gap, Action<Contex> click, bool autoSetSize)
    {
        var (shown, width) = (0, 0f);
        for (var i = 0; i < menus.Count; i++)
        {
            if (menus[i] is not { } menu)
                continue;
            if (shown == menuItemCpns.Count)
                menuItemCpns.Add(templateMenuItem.Node.Copy(Holder).GetOrAdd<UICommonMenuItem>());
            var item = menuItemCpns[shown++];
            item.ExtensionWidth = gap;
            item.Node.SetActive(true);
            width += item.Config(menu, click, autoSetSize);
        }
        for (var i = shown; i < menuItemCpns.Count; i++)
        {
            menuItemCpns[i].toggleMenu = null;
            menuItemCpns[i].Node.SetActive(false);
        }
        return width;
    }

    /// <summary>Finds the item with an id, or else the first one.</summary>
    protected UICommonMenuItem ItemOf(uint id) => menuItemCpns.Find(item => item.toggleMenu?.id == id) ?? templateMenuItem;

    /// <summary>Selects an entry and updates all items.</summary>
    /// <returns>The item of the selected entry.</returns>
    protected UICommonMenuItem Mark(Contex chosen, Action<UICommonMenuItem, bool> show)
    {
        foreach (var item in menuItemCpns)
            if (item.toggleMenu is { } menu)
            {
                menu.isChoose = menu.id == chosen.id;
                show(item, menu.isChoose);
            }
        return ItemOf(chosen.id);
    }
}
