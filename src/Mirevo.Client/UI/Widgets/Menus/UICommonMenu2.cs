/*
 * Fills the entries in CreateMenu, then selects one a frame later in a routine, once they have
 * their places. The row layout is switched on for this and off again afterwards. Clicks go through
 * ShowMenuItem to Show, which recolours the items, places the bar and notifies the window.
 */
using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>A simple menu that doesn't scroll. Its entries keep the size of their template.</summary>
public class UICommonMenu2 : CommonMenu
{
    /// <summary>The entry to select if the requested id doesn't exist.</summary>
    public int default_select_index;

    float _barHeight;

    public void CreateMenu(IReadOnlyList<Contex?> _menus, uint curId, Action<Contex>? _onMenuItemClick, float barHeight = 51)
    {
        if (!Node.ActiveInTree || menuItemCpns.Count == 0)
            return;
        (onMenuItemClick, this.curId, _barHeight) = (_onMenuItemClick, curId, barHeight);
        if (Holder.Get<RowLayout>() is { } row)
            row.Enabled = true;
        ShowItems(_menus, 0, ShowMenuItem, autoSetSize: false);
        StartRoutine(ChooseWhenPlaced());
    }

    /// <inheritdoc cref="ScrollingMenu.ShowMenuItem"/>
    public void ShowMenuItem(Contex? toggleMenu)
    {
        if (toggleMenu is { isChoose: false })
            Show(toggleMenu, isNew: true);
    }

    void Show(Contex toggleMenu, bool isNew)
    {
        var chosen = Mark(toggleMenu, static (item, isChosen) => item.SetColor(isChosen));
        if (rectSelectBar is { } bar)
        {
            // Only the size is animated; the bar jumps to its new position.
            Tween.SizeDelta(bar, new Vector2(chosen.PreferredWidth, _barHeight), moveDuration);
            bar.Position = chosen.Node.Position;
        }
        if (isNew)
            onMenuItemClick?.Invoke(toggleMenu);
    }

    IEnumerator ChooseWhenPlaced()
    {
        yield return null;
        Layout.Now(Holder);
        var place = menuItemCpns.FindIndex(item => item.toggleMenu?.id == curId);
        // Without a match, default_select_index is limited to the existing items: with three, 5
        // becomes 2. isChoose is read before Mark sets it, so an entry that was already chosen
        // doesn't trigger onMenuItemClick.
        if (menuItemCpns[place >= 0 ? place : Math.Clamp(default_select_index, 0, menuItemCpns.Count - 1)].toggleMenu is { } menu)
            Show(menu, isNew: !menu.isChoose);
        if (Holder.Get<RowLayout>() is { } row)
            row.Enabled = false;
    }
}
