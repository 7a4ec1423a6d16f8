using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>The classes of side panels by their names.</summary>
static class AttachPanels
{
    const string OpenMethod = "OpenUI";

    static readonly Dictionary<string, Type> classes = typeof(UIAttach).Assembly.GetTypes().Where(IsPanel).ToDictionary(type => type.Name);

    static readonly Dictionary<uint, string> names = NamesByTab();

    /// <summary>Empty for an unknown number.</summary>
    public static string NameOf(uint tab) => names.GetValueOrDefault(tab, "");

    public static bool Exists(string name) => classes.ContainsKey(name);

    /// <param name="group">Namespace of the class. One that lies elsewhere is found by its name alone.</param>
    /// <exception cref="TypeLoadException">No class has the name.</exception>
    public static Type Find(string group, string name) =>
        typeof(UIAttach).Assembly.GetType($"{group}.{name}") is { } found && IsPanel(found) ? found
        : classes.GetValueOrDefault(name) ?? throw new TypeLoadException($"There is no side panel of the class {group}.{name}");

    /// <summary>Null when the class can't open itself.</summary>
    public static UIAttach? Open(Type type, Node? parent) =>
        type.GetMethod(OpenMethod, BindingFlags.Public | BindingFlags.Static, [typeof(Node)])
            ?.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [parent], null) as UIAttach;

    static bool IsPanel(Type type) => type.IsSubclassOf(typeof(UIAttach));

    /// <summary>Of two names with one number the first counts.</summary>
    static Dictionary<uint, string> NamesByTab()
    {
        var found = new Dictionary<uint, string>();
        foreach (var field in typeof(AttachTab).GetFields(BindingFlags.Public | BindingFlags.Static))
            found.TryAdd((uint)field.GetRawConstantValue()!, field.Name);
        return found;
    }
}
