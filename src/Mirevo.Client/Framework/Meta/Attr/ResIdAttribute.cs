/*
 * Tells which resource type a field's id belongs to, and looks up that type's ResourceAttribute
 * once, on construction.
 */
namespace Mirevo.Client.Framework.Attr;

/// <summary>Id of a resource of this type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ResIdAttribute(Type t, bool canSelect = true) : PropertyMarkAttribute
{
    public readonly Type ResType = t;
    public readonly ResourceAttribute? ResAttr = t.GetFirstAttr<ResourceAttribute>(inherit: true);
    public readonly bool CanSelect = canSelect;
}
