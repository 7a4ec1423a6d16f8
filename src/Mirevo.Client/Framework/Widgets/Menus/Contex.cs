namespace Mirevo.Client.Framework;

/// <summary>An entry of a menu. Menus tell entries apart by their ids.</summary>
public class Contex
{
    /// <summary>Mostly the <see cref="AttachTab"/> of the panel that it opens.</summary>
    public uint id;

    public string menusName = "";
    public bool redPoint;

    /// <summary>Kept by the menu.</summary>
    public bool isChoose;

    /// <summary>Sprite before the text; empty for none.</summary>
    public string iconName = "";

    /// <summary>Tells anew whether the entry has a red point.</summary>
    public Func<bool>? RefreshRedPoint;

    /// <summary>Such as "#B55900"; empty means the colour of all menus.</summary>
    public string selectTextColor = "";

    public static Contex Creat(uint id, string menusName) => new() { id = id, menusName = menusName };

    public static Contex Creat(uint id, string menusName, string iconName) => new() { id = id, menusName = menusName, iconName = iconName };

    public static Contex Creat(uint id, string menusName, bool redPoint) => new() { id = id, menusName = menusName, redPoint = redPoint };

    public static Contex Creat(uint id, string menusName, Func<bool>? OnRedPointRefresh) =>
        new() { id = id, menusName = menusName, redPoint = OnRedPointRefresh?.Invoke() ?? false, RefreshRedPoint = OnRedPointRefresh };

    public static Contex Creat(uint id, string menusName, bool redPoint = false, string selectTextColor = "#B55900") =>
        new() { id = id, menusName = menusName, redPoint = redPoint, selectTextColor = selectTextColor };

    /// <param name="menusName">Key of the text.</param>
    public static Contex CreatByText(uint id, string menusName, bool redPoint = false) => Creat(id, Localization.GetText(menusName), redPoint);
}
