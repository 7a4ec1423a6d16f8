namespace Mirevo.Engine;

/// <summary>Turns the soft mask of a glyph into distances from its edge: 128 on the edge, more inside. Stays sharp at every size.</summary>
static class DistanceField
{
    /// <summary>Pixels from the edge to the ends of the scale; the mask needs this much room around the glyph.</summary>
    public const int Reach = 8;

    const float Far = 1e6f;

    static float[] _outside = [], _inside = [], _values = [], _borders = [];
    static int[] _centres = [];

    /// <param name="width">Of the field.</param>
    /// <param name="height">Of the field.</param>
    /// <param name="detail">An odd number: the mask is this many times as wide and high as the field. Large letters then have smooth
    /// rims, which takes its time.</param>
    public static void Make(ReadOnlySpan<byte> mask, int width, int height, Span<byte> field, int detail = 1)
    {
        var (wide, high) = (width * detail, height * detail);
        Reserve(mask.Length, Math.Max(wide, high));
        for (var i = 0; i < mask.Length; i++)
        {
            var past = .5f - mask[i] / 255f; // a half covered pixel lies on the edge
            _outside[i] = mask[i] == 255 ? 0 : mask[i] == 0 ? Far : Square(Math.Max(0, past));
            _inside[i] = mask[i] == 0 ? 0 : mask[i] == 255 ? Far : Square(Math.Max(0, -past));
        }
        Spread(_outside, wide, high);
        Spread(_inside, wide, high);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var middle = (y * detail + detail / 2) * wide + x * detail + detail / 2;
                var distance = (MathF.Sqrt(_inside[middle]) - MathF.Sqrt(_outside[middle])) / detail;
                field[y * width + x] = (byte)Math.Clamp(128 + distance * 127 / Reach, 0, 255);
            }
    }

    static float Square(float value) => value * value;

    static void Reserve(int pixels, int longest)
    {
        if (_outside.Length < pixels)
            (_outside, _inside) = (new float[pixels], new float[pixels]);
        if (_values.Length < longest)
            (_values, _borders, _centres) = (new float[longest], new float[longest + 1], new int[longest]);
    }

    /// <summary>Squared distance to the nearest seed for all pixels: first down the columns, then along the rows.</summary>
    static void Spread(float[] grid, int width, int height)
    {
        for (var x = 0; x < width; x++)
            SpreadLine(grid, x, width, height);
        for (var y = 0; y < height; y++)
            SpreadLine(grid, y * width, 1, width);
    }

    /// <summary>Lower envelope of one parabola per pixel.</summary>
    static void SpreadLine(float[] grid, int start, int step, int count)
    {
        var last = 0;
        (_centres[0], _borders[0], _borders[1]) = (0, -Far, Far);
        for (var i = 0; i < count; i++)
            _values[i] = grid[start + i * step];
        for (var i = 1; i < count; i++)
        {
            float border;
            while ((border = Crossing(i, _centres[last])) <= _borders[last])
                last--;
            last++;
            (_centres[last], _borders[last], _borders[last + 1]) = (i, border, Far);
        }
        for (int i = 0, nearest = 0; i < count; i++)
        {
            while (_borders[nearest + 1] < i)
                nearest++;
            grid[start + i * step] = Square(i - _centres[nearest]) + _values[_centres[nearest]];
        }
    }

    static float Crossing(int a, int b) => (_values[a] + a * a - _values[b] - b * b) / (2 * (a - b));
}
