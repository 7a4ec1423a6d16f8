namespace Mirevo.Client.UI;

/// <summary>A menu entry, identified by its id.</summary>
public class Contex
{
    /// <summary>Usually the <see cref="AttachTab"/> of the panel it opens.</summary>
    public uint id;

    public string menusName = "";
    public bool redPoint;

    /// <summary>Set by the menu.</summary>
    public bool isChoose;

    /// <summary>Sprite in front of the text. Empty for none.</summary>
    public string iconName = "";

    /// <summary>Returns whether the entry currently has a red dot.</summary>
    public Func<bool>? RefreshRedPoint;

    /// <summary>Such as "#B55900". Defaults to the colour of all menus.</summary>
    public string selectTextColor = "";

    public static Contex Creat(uint id, string menusName) => new() { id = id, menusName = menusName };

    public static Contex Creat(uint id, string menusName, string iconName) => new() { id = id, menusName = menusName, iconName = iconName };

    public static Contex Creat(uint id, string menusName, bool redPoint) => new() { id = id, menusName = menusName, redPoint = redPoint };

    public static Contex Creat(uint id, string menusName, Func<bool>? OnRedPointRefresh) =>
        new() { id = id, menusName = menusName, redPoint = OnRedPointRefresh?.Invoke() ?? false, RefreshRedPoint = OnRedPointRefresh };

    public static Contex Creat(uint id, string menusName, bool redPoint = false, string selectTextColor = "#B55900") =>
        new() { id = id, menusName = menusName, redPoint = redPoint, selectTextColor = selectTextColor };

    /// <param name="menusName">Text key.</param>
    public static Contex CreatByText(uint id, string menusName, bool redPoint = false) =>
        Creat(id, Localization.GetText(menusName), redPoint);
}
