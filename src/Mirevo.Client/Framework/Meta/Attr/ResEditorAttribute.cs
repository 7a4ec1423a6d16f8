namespace Mirevo.Client.Framework.Attr;

/// <summary>Class of an editing tool for resources of a type.</summary>
[AttributeUsage(AttributeTargets.Class)]
public class ResEditorAttribute(Type resType) : TypeRegisterAttribute
{
    public readonly Type ResType = resType;
}
