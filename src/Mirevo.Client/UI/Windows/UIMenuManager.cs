namespace Mirevo.Client.UI;

/// <summary>All existing windows, in order of creation.</summary>
public static class UIMenuManager
{
    static readonly List<IUIMenu> _menuList = [];

    public static void Add(IUIMenu menu) => _menuList.Add(menu);

    public static void Remove(IUIMenu menu) => _menuList.Remove(menu);

    /// <summary>Closes every window that doesn't stay longer than <paramref name="stay"/>, in the order that the windows ask for.</summary>
    public static void Close(Stay stay)
    {
        foreach (var menu in _menuList.Where(menu => menu.Until.Stay <= stay).OrderBy(menu => menu.Until.Order).ToArray())
            menu.Close();
    }

    /// <summary>Closes the windows that belong to <paramref name="owner"/>.</summary>
    public static void CloseOf(Type owner)
    {
        for (var i = _menuList.Count - 1; i >= 0; i--)
            if (i < _menuList.Count && _menuList[i].Owners.Contains(owner))
                _menuList[i].Close(); // may take others along
    }

    /// <summary>Whether a popup lies over the window that a control is in.</summary>
    public static bool IsCovered(Component control) =>
        UIPopupManager.Instance.PopupList is [.., Component top] && !control.Node.IsSelfOrBelow(top.Node);

    public static void CloseAll()
    {
        foreach (var menu in _menuList.ToArray())
            menu.Close();
    }
}
