namespace Mirevo.Client.Framework;

/// <summary>Creates a singleton when its <c>Instance</c> is first read. Inherited by derived classes.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AutoCreateSingletonAttribute : Attribute
{
    public static bool Check<T>() => IsDefined(typeof(T), typeof(AutoCreateSingletonAttribute), inherit: true);
}
