namespace Mirevo.Engine;

/// <summary>Random numbers for what is only seen: one seed gives one row of numbers. Not for rules of a match.</summary>
public sealed class Rand(ulong seed)
{
    ulong _state = seed;

    /// <summary>Shared by everything that needs no row of its own. Main thread only.</summary>
    public static Rand Shared { get; } = new((ulong)Environment.TickCount64);

    public uint Next()
    {
        _state += 0x9E3779B97F4A7C15;
        var mixed = (_state ^ _state >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return (uint)((mixed ^ mixed >> 31) >> 32);
    }

    /// <summary>0 to 1, both included.</summary>
    public float Value() => (Next() >> 8) / (float)0xFFFFFF;

    /// <summary>Both ends included.</summary>
    public float Range(float from, float to) => from + (to - from) * Value();

    /// <summary>The upper end is left out; equal ends give that number.</summary>
    public int Range(int from, int to) => to == from ? from : (int)(Math.Min(from, to) + Next() % (uint)Math.Abs((long)to - from));

    public Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Range(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Value());
    }
}
