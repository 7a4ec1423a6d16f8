/*
 * Turns an object reference into a number that entity data can hold, and back. EntityComponentData
 * fills the struct through IHandleSetter without knowing T, and GetComponentObject reads it from
 * the entity and looks the handle up in the object table.
 */
namespace Mirevo.Client.Framework;

/// <summary>Stores an object's handle in its entity's data.</summary>
public interface IHandleSetter
{
    void SetHandle(ulong index);

    void SetData(EntityManager entityManager, Entity entity);
}

/// <summary>Refers to an object in the table of <see cref="EntityComponentObjectManager"/>.</summary>
public struct EntityComponentObjectIndex<T> : IEntityData, IHandleSetter where T : class
{
    public ulong handle;

    public void SetHandle(ulong index) => handle = index;

    /// <summary>
    /// Writes the struct as it is now, so SetHandle has to come first.
    /// </summary>
    public readonly void SetData(EntityManager entityManager, Entity entity) => entityManager.AddOrSetComponentData(entity, this);

    public readonly T? GetObject(EntityManager entityManager) => EntityComponentObjectManager.instance.GetObjectByHandle<T>(handle);
}

public static class EntityComponentObjectIndexHelper
{
    public static T? GetComponentObject<T>(this EntityManager manager, Entity entity) where T : class
        => manager.Get<EntityComponentObjectIndex<T>>(entity).GetObject(manager);
}
