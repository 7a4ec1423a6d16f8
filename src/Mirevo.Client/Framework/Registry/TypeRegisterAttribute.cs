namespace Mirevo.Client.Framework;

/// <summary>
/// Lists every concrete class that bears or inherits it under <see cref="RegisterKey"/> of the <see cref="TypeFactory"/>.
/// A derived marker is the key of its own family.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public class TypeRegisterAttribute : Attribute
{
    public TypeRegisterAttribute() => RegisterKey = GetType();

    /// <param name="ignoreThisType">Keeps <paramref name="t"/> itself out of the list, for a concrete base class.</param>
    public TypeRegisterAttribute(Type t, bool ignoreThisType)
    {
        RegisterKey = t;
        IgnoreType = ignoreThisType ? t : null;
    }

    public Type RegisterKey { get; }

    public Type? IgnoreType { get; }

    /// <summary>The class that has the attribute.</summary>
    public Type? OwnerType { get; set; }
}
