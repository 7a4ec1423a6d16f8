/*
 * Holds one shared 0 by 0 array per element type.
 */
namespace Mirevo.Client.Framework;

public static class EmptyArray2D<T>
{
    public static readonly T[,] Get = new T[0, 0];
}
