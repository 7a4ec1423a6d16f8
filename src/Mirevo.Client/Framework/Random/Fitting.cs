using System.Runtime.InteropServices;

namespace Mirevo.Client.Framework;

/// <summary>Finds the line y = a·x + b that best fits some points (least squares).</summary>
public static class Fitting
{
    public static void Compute(float[] x, float[] y, int dataCnt, out float a, out float b)
    {
        var points = new Vector2[Math.Max(dataCnt, 1)];
        for (var i = 0; i < points.Length; i++)
            points[i] = new Vector2(x[i], y[i]);
        Compute(points.AsSpan(), out a, out b);
    }

    public static void Compute(Vector2[] data, out float a, out float b) => Compute(data.AsSpan(), out a, out b);

    public static void Compute(List<Vector2> data, out float a, out float b) => Compute(CollectionsMarshal.AsSpan(data), out a, out b);

    /// <summary>If all points have the same x, returns a horizontal line through the first one.</summary>
    static void Compute(ReadOnlySpan<Vector2> data, out float a, out float b)
    {
        a = 0;
        b = data[0].Y;
        float sx = 0, sy = 0, sxy = 0, sxx = 0, n = data.Length;
        foreach (var point in data)
        {
            sx += point.X;
            sy += point.Y;
            sxy += point.X * point.Y;
            sxx += point.X * point.X;
        }
        var divisor = sxx * n - sx * sx;
        if (Math.Abs((double)divisor) > 0.000001)
        {
            a = (sxy * n - sy * sx) / divisor;
            b = (sxx * sy - sxy * sx) / divisor;
        }
    }
}
