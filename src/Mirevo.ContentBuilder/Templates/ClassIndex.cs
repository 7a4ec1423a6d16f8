using System.Reflection;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Classes that window files may name, by their short names.</summary>
sealed class ClassIndex
{
    readonly Dictionary<string, Type[]> _classes;

    /// <param name="assemblies">Where two have a class of one name, the earlier assembly wins.</param>
    public ClassIndex(params IEnumerable<Assembly> assemblies)
        => _classes = assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: false })
            .GroupBy(type => type.Name).ToDictionary(group => group.Key, group => group.ToArray());

    public Type? Find(string name, Type kind) => _classes.GetValueOrDefault(name)?.FirstOrDefault(kind.IsAssignableFrom);

    public Type FindComponent(string name, TemplateElement place)
        => Find(name, typeof(Component)) ?? throw place.Fault("UI131", $"there is no component '{name}' in the engine or the game");
}
