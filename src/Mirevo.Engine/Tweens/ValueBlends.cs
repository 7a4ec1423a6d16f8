/*
 * Picks the function that blends two values of a type. ValueRun asks once for each type and keeps
 * the result, so steps pay nothing for the choice.
 */
namespace Mirevo.Engine;

/// <summary>Values between two others, and beyond them. Exactly the ends at 0 and 1.</summary>
static class ValueBlends
{
    public static Delegate Of(Type type)
    {
        if (type == typeof(float))
            return Blend<float>(float.Lerp);
        // Rounds, as a bare cast would cut 2.7 down to 2; doubles hold every int exactly.
        if (type == typeof(int))
            return Blend<int>(static (from, to, share) => (int)Math.Round(double.Lerp(from, to, share)));
        // Shares above 1 go on in a line, as incremental loops need: from 10 to 20, 2.5 gives 35.
        if (type == typeof(Vector2))
            return Blend<Vector2>(static (from, to, share) => from * (1 - share) + to * share);
        if (type == typeof(Vector3))
            return Blend<Vector3>(static (from, to, share) => from * (1 - share) + to * share);
        if (type == typeof(Color))
            return Blend<Color>(static (from, to, share) => from * (1 - share) + to * share);
        if (type == typeof(Quaternion))
            return Blend<Quaternion>(Quaternion.Slerp);
        throw new NotSupportedException($"No tween leads a {type.Name}: tween a float and set the value from it.");
    }

    /// <summary>
    /// Gives the lambdas the exact type that ValueRun casts back to.
    /// </summary>
    static Func<T, T, float, T> Blend<T>(Func<T, T, float, T> blend) => blend;
}
