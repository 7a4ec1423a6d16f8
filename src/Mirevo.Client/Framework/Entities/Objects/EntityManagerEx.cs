namespace Mirevo.Client.Framework;

public static class EntityManagerEx
{
    public static void AddOrSetComponentData<T>(this EntityManager manager, Entity entity, T data) where T : struct
        => manager.Add(entity, data);

    public static void SafeRemoveComponentData<T>(this EntityManager manager, Entity entity) => manager.Remove<T>(entity);

    /// <summary>Does nothing if the entity is gone or has lost the component in the meantime.</summary>
    public static void SetIfPresent<T>(this EntityManager manager, Entity entity, in T data) where T : struct
    {
        if (manager.Has<T>(entity))
            manager.Add(entity, data);
    }

    /// <summary>Returns the entity's component of this class. If it has none, takes it from the node or adds it there.</summary>
    /// <param name="node">The entity's own node by default.</param>
    public static T AddOrGetComponentObject<T>(this EntityManager manager, Entity entity, Node? node = null) where T : Component, new()
    {
        if (manager.GetObject<T>(entity) is { } known)
            return known;
        node ??= manager.GetObject<Node>(entity)
            ?? throw new InvalidOperationException($"{entity} has no node to take {typeof(T).Name} from: give one.");
        var component = node.GetOrAdd<T>();
        manager.SetComponentObject(entity, typeof(T), component);
        return component;
    }

    public static void SetComponentObject(this EntityManager entityManager, Entity entity, Type type, object value)
        => entityManager.SetObject(entity, type, value);
}
