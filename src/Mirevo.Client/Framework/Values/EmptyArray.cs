namespace Mirevo.Client.Framework;

/// <summary>One shared array without elements per type.</summary>
public static class EmptyArray<T>
{
    public static readonly T[] Get = [];
}
