namespace Mirevo.Client.Render;

/// <summary>The part of a square that a bar or a clock has filled.</summary>
static class QuadFill
{
    /// <summary>Enough for every fill: a full circle has its middle, both ends of the pointer's way and four corners.</summary>
    public const int MostPoints = 7;

    const float Least = .001f;

    /// <summary>Of the square with side 1 around 0, from the top right on, counter-clockwise.</summary>
    static readonly Vector2[] _corners = [new(.5f), new(-.5f, .5f), new(-.5f), new(.5f, -.5f)];

    /// <summary>Points for <see cref="FlatMesh.AddFan"/>, in the square with side 1 around 0.</summary>
    /// <param name="method">All radial ones go round the full circle, counter-clockwise.</param>
    /// <param name="start">Where they begin, in degrees from the right.</param>
    /// <param name="invert">Fills from the other end.</param>
    /// <returns>How many there are; 0 if nothing is filled.</returns>
    public static int Outline(Span<Vector2> points, FillMethod method, float amount, float start, bool invert)
    {
        if (amount <= Least)
            return 0;
        var (from, to) = invert ? (Math.Max(0, 1 - amount), 1f) : (0, Math.Min(1, amount));
        if (amount < 1 && method is not (FillMethod.Horizontal or FillMethod.Vertical))
            return Pie(points, Wrapped(start) + from * 360, (to - from) * 360);
        var (low, high) = (new Vector2(-.5f), new Vector2(.5f));
        if (amount < 1 && method == FillMethod.Horizontal)
            (low.X, high.X) = (from - .5f, to - .5f);
        else if (amount < 1)
            (low.Y, high.Y) = (from - .5f, to - .5f);
        (points[0], points[1], points[2], points[3]) = (high, new Vector2(low.X, high.Y), low, new Vector2(high.X, low.Y));
        return 4;
    }

    static int Pie(Span<Vector2> points, float start, float angle)
    {
        var count = 0;
        points[count++] = Vector2.Zero;
        points[count++] = EdgeAt(start);
        for (var corner = CornerAfter(start); corner < CornerAfter(start + angle); corner++)
            points[count++] = _corners[corner % 4];
        points[count++] = EdgeAt(start + angle);
        return count;
    }

    /// <summary>Index of the next corner. The top right one is 0.</summary>
    static int CornerAfter(float angle) => (int)((angle + 45) / 90);

    static float Wrapped(float angle) => (angle % 360 + 360) % 360;

    static Vector2 EdgeAt(float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector2(cos, sin) / (2 * Math.Max(MathF.Abs(cos), MathF.Abs(sin)));
    }
}
