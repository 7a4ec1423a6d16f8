using System.Reflection;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Finds the names by which the code of a window looks up its controls: texts given to methods such as Get("BtnOk") of the link class.
/// </summary>
static class LinkScan
{
    const string LinkClass = "UILink";

    static readonly HashSet<string> _lookups = ["Get", "GetComponent", "AddClickEvent", "AddToggleClickEvent"];

    /// <summary>Each name once, with the component that the code wants from it; none where any object serves.</summary>
    public static IEnumerable<(string Name, Type? Type)> NamesIn(Type window)
    {
        var found = new Dictionary<string, Type?>();
        foreach (var (_, _, called, arguments) in window.GetNestedTypes(CodeScan.Own).Append(window).SelectMany(CodeScan.CallsIn))
            if (arguments is [string name, ..] && IsLookup(called) && found.GetValueOrDefault(name) is null)
                found[name] = WantedBy(called);
        return found.Select(name => (name.Key, name.Value));
    }

    static bool IsLookup(MethodBase method)
    {
        if (!_lookups.Contains(method.Name))
            return false;
        for (var type = method.DeclaringType; type is not null; type = type.BaseType)
            if (type.Name == LinkClass)
                return true;
        return false;
    }

    static Type? WantedBy(MethodBase method) => method switch
    {
        { Name: "AddClickEvent" } => typeof(Engine.Button),
        { Name: "AddToggleClickEvent" } => typeof(Engine.Toggle),
        { IsGenericMethod: true } => method.GetGenericArguments()[0],
        _ => null,
    };
}
