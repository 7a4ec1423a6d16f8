namespace Mirevo.Client.Framework.Attr;

/// <summary>Key of a localized text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class TextKeyAttribute(string prefix = "") : PropertyMarkAttribute
{
    public readonly string Prefix = prefix;
}
