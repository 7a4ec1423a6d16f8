using System.Reflection;

namespace Mirevo.Client.App;

/// <summary>
/// Windows that can be opened by name: those with a public static <c>OpenUI(object)</c>. Names come from servers and tables, so
/// they can't be used to call anything else.
/// </summary>
static class WindowRegistry
{
    const string OpenMethod = "OpenUI";

    static Dictionary<string, Action<object?>>? _windows;

    public static bool TryOpen(string uiName, object? args)
    {
        _windows ??= Find(typeof(WindowRegistry).Assembly);
        if (!_windows.TryGetValue(uiName, out var open))
            return false;
        open(args);
        return true;
    }

    internal static Dictionary<string, Action<object?>> Find(Assembly module)
    {
        const BindingFlags inheritedStatic = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        var found = new Dictionary<string, Action<object?>>();
        foreach (var type in module.GetTypes())
            if (!type.ContainsGenericParameters && type.GetMethod(OpenMethod, inheritedStatic, [typeof(object)]) is { } method)
                found[type.Name] = (Action<object?>)Delegate.CreateDelegate(typeof(Action<object?>), method);
        return found;
    }
}
