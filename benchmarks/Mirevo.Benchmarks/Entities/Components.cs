/*
 * Defines the component types that the entity benchmarks fill their worlds with, and builds more
 * of them at run time by closing a generic pair over two of seven basic types.
 */
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Entities;

struct Place : IEntityData { public Vector3 Value; }
struct Speed : IEntityData { public Vector3 Value; }
struct Age : IEntityData { public float Seconds; }
struct Health : IEntityData { public int Now, Most; }
struct Owner : IEntityData { public Entity Value; }
struct Mark : IEntityData;

/// <summary>As many different types as somebody needs, made from pairs of others.</summary>
struct Pair<TFirst, TSecond> : IEntityData { public float A, B; }
struct PairMark<TFirst, TSecond> : IEntityData;

static class ManyTypes
{
    static readonly Type[] _parts = [typeof(byte), typeof(short), typeof(int), typeof(long), typeof(float), typeof(double), typeof(char)];

    /// <summary>At most 49.</summary>
    public static ComponentType[] Data(int count) => Of(typeof(Pair<,>), count);

    /// <summary>At most 49.</summary>
    public static ComponentType[] Marks(int count) => Of(typeof(PairMark<,>), count);

    /// <summary>
    /// The number is read as two digits to base 7: 9 gives parts 1 and 2, so short and int. 48
    /// gives the last pair, and 49 would index past the array.
    /// </summary>
    static ComponentType[] Of(Type generic, int count) => [.. Enumerable.Range(0, count)
        .Select(i => ComponentType.Of(generic.MakeGenericType(_parts[i / _parts.Length], _parts[i % _parts.Length])))];
}
