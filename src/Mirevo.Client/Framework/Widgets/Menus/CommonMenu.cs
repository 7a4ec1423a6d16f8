namespace Mirevo.Client.Framework;

/// <summary>
/// What all menus have in common: entries that are copies of the link "prefab_menu_item", and the bar "img_select_flag" that lies
/// under the chosen one.
/// </summary>
public abstract class CommonMenu : Component
{
    /// <summary>All that were ever needed, the template first. A shorter menu hides the rest.</summary>
    [NotAuthored] public List<UICommonMenuItem> menuItemCpns = [];

    /// <summary>Seconds that the bar takes.</summary>
    public float moveDuration = .3f;

    /// <summary>The entry that the window asked for.</summary>
    [NotAuthored] public uint curId;

    /// <summary>Told what has been chosen.</summary>
    public Action<Contex>? onMenuItemClick;

    protected RectNode? rectSelectBar { get; private set; }

    protected UICommonMenuItem templateMenuItem => menuItemCpns[0];

    /// <summary>Holds the entries side by side.</summary>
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

    /// <summary>Shows an item for each entry; empty places are passed over.</summary>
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

    /// <summary>The first item when no entry has the id.</summary>
    protected UICommonMenuItem ItemOf(uint id) => menuItemCpns.Find(item => item.toggleMenu?.id == id) ?? templateMenuItem;

    /// <summary>Notes which entry is chosen, and shows it at all items.</summary>
    /// <returns>The item of the chosen one.</returns>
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
