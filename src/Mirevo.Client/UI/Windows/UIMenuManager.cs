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

    public static void CloseAll()
    {
        foreach (var menu in _menuList.ToArray())
            menu.Close();
    }
}
