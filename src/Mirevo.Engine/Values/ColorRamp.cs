namespace Mirevo.Engine;

/// <summary>A colour over 0 to 1. Colour and alpha have keys of their own, in order of time; without keys it is white.</summary>
public sealed class ColorRamp
{
    readonly (float Time, Color Color)[] colors;
    readonly (float Time, float Alpha)[] alphas;

    public ColorRamp(ReadOnlySpan<(float Time, Color Color)> colors = default, ReadOnlySpan<(float Time, float Alpha)> alphas = default)
    {
        this.colors = colors.ToArray();
        this.alphas = alphas.ToArray();
    }

    public ReadOnlySpan<(float Time, Color Color)> Colors => colors;
    public ReadOnlySpan<(float Time, float Alpha)> Alphas => alphas;

    public Color At(float time) => ColorAt(time).WithAlpha(AlphaAt(time));

    Color ColorAt(float time)
    {
        if (colors.Length == 0)
            return Color.White;
        var next = FirstFrom(colors, time);
        if (next < 0)
            return colors[^1].Color;
        if (next == 0)
            return colors[0].Color;
        var (from, to) = (colors[next - 1], colors[next]);
        return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
    }

    float AlphaAt(float time)
    {
        if (alphas.Length == 0)
            return 1;
        var next = FirstFrom(alphas, time);
        if (next < 0)
            return alphas[^1].Alpha;
        if (next == 0)
            return alphas[0].Alpha;
        var (from, to) = (alphas[next - 1], alphas[next]);
        return float.Lerp(from.Alpha, to.Alpha, (time - from.Time) / (to.Time - from.Time));
    }

    /// <summary>Index of the first key at or after a time, −1 when all lie before it.</summary>
    static int FirstFrom<T>((float Time, T)[] keys, float time)
    {
        for (var i = 0; i < keys.Length; i++)
            if (keys[i].Time >= time)
                return i;
        return -1;
    }
}
