namespace Mirevo.Client.Framework;

/// <summary>A command that adds a component with this value to an entity.</summary>
public struct EntityData<T> where T : struct
{
    public Entity entity;
    public T value;
}
