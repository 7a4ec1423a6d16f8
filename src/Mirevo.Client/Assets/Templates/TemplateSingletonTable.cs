/*
 * Maps each runtime class to its instance, which TemplateSingleton adds on waking and removes on
 * destruction; adding the same class again replaces the entry.
 */
namespace Mirevo.Client.Assets;

/// <summary>All existing <see cref="TemplateSingleton{T}"/> instances, by class.</summary>
public static class TemplateSingletonTable
{
    public static readonly Dictionary<Type, Component> SingletonTable = [];

    public static void AddSingleton(Component singleton) => SingletonTable[singleton.GetType()] = singleton;

    public static void RemoveSingleton(Component singleton) => SingletonTable.Remove(singleton.GetType());
}
