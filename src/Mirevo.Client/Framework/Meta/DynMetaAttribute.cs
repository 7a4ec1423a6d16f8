namespace Mirevo.Client.Framework;

/// <summary>Classes of records that the marked type can have.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public class DynMetaAttribute(params Type[] metaTypes) : Attribute
{
    public readonly Type[] MetaTypes = metaTypes;
}
