using Mirevo.Client.Battle;

[assembly: RegisterEntityObjectIndex(typeof(EntityComponentObjectIndex<Node>))]

namespace Mirevo.Client.Battle;

/// <summary>Makes an index component known, such as that of nodes.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class RegisterEntityObjectIndexAttribute(Type type) : Attribute
{
    public Type Type => type;
}
