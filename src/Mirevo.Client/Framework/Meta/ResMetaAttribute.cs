namespace Mirevo.Client.Framework;

/// <summary>Class of the record that belongs to the marked type.</summary>
[AttributeUsage(AttributeTargets.Class)]
public class ResMetaAttribute(Type? metaType = null) : Attribute
{
    public readonly Type? MetaType = metaType;
}
