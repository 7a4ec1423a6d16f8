using System.Reflection;

namespace Mirevo.Client.UI;

/// <summary>Finds the classes of side panels.</summary>
static class AttachPanels
{
    const string OpenMethod = "OpenUI";

    static readonly Dictionary<string, Type> _classes =
        TypeSearch.Derived(typeof(UIAttach), ClientCode.Floors).Where(IsPanel).ToDictionary(type => type.Name);

    static readonly Dictionary<uint, string> _names = NamesByTab();

    /// <summary>Empty if the number is unknown.</summary>
    public static string NameOf(uint tab) => _names.GetValueOrDefault(tab, "");

    public static bool Exists(string name) => _classes.ContainsKey(name);

    /// <param name="group">Namespace of the class. If it isn't there, the name alone is used.</param>
    /// <exception cref="TypeLoadException">There is no class with this name.</exception>
    public static Type Find(string group, string name) =>
        ClientCode.Floors.Select(floor => floor.GetType($"{group}.{name}")).FirstOrDefault(found => found != null && IsPanel(found))
        ?? _classes.GetValueOrDefault(name) ?? throw new TypeLoadException($"There is no side panel of the class {group}.{name}");

    /// <summary>The panel's number; 0 if it has none.</summary>
    public static uint TabOf(Type type) => _names.FirstOrDefault(tab => tab.Value == type.Name).Key;

    /// <summary>Made by its own method if it has one, otherwise from its template. Null if it has neither.</summary>
    public static UIAttach? Open(Type type, Node? parent)
    {
        if (type.GetMethod(OpenMethod, BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy,
            [typeof(Node)]) is { } own)
            return own.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [parent], null) as UIAttach;
        return ResourceConfigAttribute.GetResouceKey(type) is { } template
            ? TemplateInstance.Create(type, template, ResourceConfigAttribute.GetUseBundle(type), parent, usePool: false, Vector3.Zero,
                Vector3.One, Quaternion.Identity) as UIAttach
            : null;
    }

    static bool IsPanel(Type type) => type.IsSubclassOf(typeof(UIAttach)) && !type.IsGenericTypeDefinition;

    /// <summary>If two names have the same number, the first one wins.</summary>
    static Dictionary<uint, string> NamesByTab()
    {
        var found = new Dictionary<uint, string>();
        foreach (var field in typeof(AttachTab).GetFields(BindingFlags.Public | BindingFlags.Static))
            found.TryAdd((uint)field.GetRawConstantValue()!, field.Name);
        return found;
    }
}
