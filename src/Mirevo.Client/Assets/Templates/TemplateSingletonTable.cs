namespace Mirevo.Client.Assets;

/// <summary>The living ones by their class.</summary>
public static class TemplateSingletonTable
{
    public static readonly Dictionary<Type, Component> SingletonTable = [];

    public static void AddSingleton(Component singleton) => SingletonTable[singleton.GetType()] = singleton;

    public static void RemoveSingleton(Component singleton) => SingletonTable.Remove(singleton.GetType());
}
