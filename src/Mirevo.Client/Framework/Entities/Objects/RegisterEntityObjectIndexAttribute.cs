[assembly: RegisterEntityObjectIndex(typeof(EntityComponentObjectIndex<Node>))]

namespace Mirevo.Client.Framework;

/// <summary>Registers an index component, such as the one for nodes.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class RegisterEntityObjectIndexAttribute(Type type) : Attribute
{
    public Type Type => type;
}
