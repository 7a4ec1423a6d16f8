namespace Mirevo.Engine;

/// <summary>A kind of component: a struct of data, the element of a buffer, or the exact class of an object.</summary>
public readonly record struct ComponentType
{
    internal readonly int Id;

    internal ComponentType(int id) => Id = id;

    public static ComponentType Of<T>() => new(ComponentInfo<T>.Id);

    public static ComponentType Of(Type type) => new(ComponentInfo.Of(type).Id);

    public Type Type => Info.Type;

    /// <summary>Outlives its entity, until somebody removes it.</summary>
    public bool IsState => Info.IsState;

    /// <summary>So that types can be listed as typeof(…).</summary>
    public static implicit operator ComponentType(Type type) => Of(type);

    internal ComponentInfo Info => ComponentInfo.Of(Id);

    public override string ToString() => Id == 0 ? "no component" : Type.Name;
}
