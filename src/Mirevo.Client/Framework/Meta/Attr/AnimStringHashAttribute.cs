namespace Mirevo.Client.Framework.Attr;

/// <summary>The number of a name that another field holds.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class AnimStringHashAttribute(string bindFieldName) : PropertyMarkAttribute
{
    public readonly string BindFieldName = bindFieldName;
}
