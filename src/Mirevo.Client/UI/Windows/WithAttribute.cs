namespace Mirevo.Client.UI;

/// <summary>The window belongs to another one: it closes as soon as that one disappears. Pickers can belong to several.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public abstract class WithAttribute(Type owner) : Attribute
{
    public Type Owner => owner;
}

/// <inheritdoc/>
public sealed class WithAttribute<T>() : WithAttribute(typeof(T)) where T : UIMenu<T>;
