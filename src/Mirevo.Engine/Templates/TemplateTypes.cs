using System.Collections.Concurrent;

namespace Mirevo.Engine;

/// <summary>Finds the classes that templates name: those of the engine and of whatever game is loaded.</summary>
static class TemplateTypes
{
    static readonly ConcurrentDictionary<string, Type> _known = new();

    public static Type Find(string fullName) => _known.GetOrAdd(fullName, static name =>
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (assembly.GetType(name) is { } type)
                return type;
        throw new InvalidDataException($"the class {name} does not exist any more: build the content again");
    });
}
