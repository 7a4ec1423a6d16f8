namespace Mirevo.Client.Battle;

/// <summary>Command to give an entity a component with a value.</summary>
public struct EntityData<T> where T : struct
{
    public Entity entity;
    public T value;
}
