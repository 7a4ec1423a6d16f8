namespace Mirevo.Engine;

/// <summary>Smooth noise: neighbouring places have similar values, whole-numbered places have 0.5.</summary>
public static class Noise
{
    /// <summary>About 0 to 1.</summary>
    public static float At(double x, float y)
    {
        var (left, lower) = (Math.Floor(x), MathF.Floor(y));
        var (u, v) = ((float)(x - left), y - lower);
        var (column, row) = ((int)left, (int)lower);
        var bottom = float.Lerp(Slope(column, row, u, v), Slope(column + 1, row, u - 1, v), Fade(u));
        var top = float.Lerp(Slope(column, row + 1, u, v - 1), Slope(column + 1, row + 1, u - 1, v - 1), Fade(u));
        return .5f + .7f * float.Lerp(bottom, top, Fade(v));
    }

    static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static float Slope(int column, int row, float x, float y)
    {
        var hash = (uint)column * 0x9E3779B1u ^ (uint)row * 0x85EBCA77u;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
        hash ^= hash >> 13;
        var (sin, cos) = MathF.SinCos(hash * (MathF.Tau / uint.MaxValue));
        return x * cos + y * sin;
    }
}
