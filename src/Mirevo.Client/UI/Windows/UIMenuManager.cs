namespace Mirevo.Client.UI;

/// <summary>All existing windows, in order of creation.</summary>
public static class UIMenuManager
{
    static readonly List<IUIMenu> _menuList = [];

    public static void Add(IUIMenu menu) => _menuList.Add(menu);

    public static void Remove(IUIMenu menu) => _menuList.Remove(menu);

    public static void CloseAll()
    {
        foreach (var menu in _menuList.ToArray())
            menu.Close();
    }
}
