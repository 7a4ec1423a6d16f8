using System.Reflection;

namespace Mirevo.Client.App;

/// <summary>
/// Windows that can be opened by name: those with a public static <c>OpenUI(object)</c>. Names come from servers and tables, so
/// they can't be used to call anything else.
/// </summary>
static class WindowRegistry
{
    const string OpenMethod = "OpenUI";

    static readonly Dictionary<string, Action<object?>?> _windows = [];

    public static bool TryOpen(string uiName, object? args)
    {
        if (!_windows.TryGetValue(uiName, out var open))
            _windows[uiName] = open = Find(uiName, ClientCode.Floors);
        open?.Invoke(args);
        return open != null;
    }

    internal static Action<object?>? Find(string uiName, params Assembly[] modules)
    {
        const BindingFlags inheritedStatic = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        foreach (var type in TypeSearch.Named(uiName, modules))
            if (!type.ContainsGenericParameters && type.GetMethod(OpenMethod, inheritedStatic, [typeof(object)]) is { } method)
                return method.CreateDelegate<Action<object?>>();
        return null;
    }
}
