namespace Mirevo.Client.Framework;

/// <summary>Lets the first read of a singleton's <c>Instance</c> create it. Derived classes inherit the mark.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AutoCreateSingletonAttribute : Attribute
{
    public static bool Check<T>() => IsDefined(typeof(T), typeof(AutoCreateSingletonAttribute), inherit: true);
}
