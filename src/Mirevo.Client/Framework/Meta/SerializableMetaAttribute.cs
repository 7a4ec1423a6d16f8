namespace Mirevo.Client.Framework;

/// <summary>The kind of key that the marked holder has.</summary>
[AttributeUsage(AttributeTargets.Class)]
public class SerializableMetaAttribute(Type typeKey) : Attribute
{
    public readonly Type TypeKey = typeKey;
}
