namespace Mirevo.Client.Framework.Attr;

/// <summary>Marks the hash of a name in another field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class AnimStringHashAttribute(string bindFieldName) : PropertyMarkAttribute
{
    public readonly string BindFieldName = bindFieldName;
}
