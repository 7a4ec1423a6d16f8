namespace Mirevo.Engine;

/// <summary>A colour over 0 to 1. Colour and alpha have keys of their own, in order of time; without keys it is white.</summary>
public sealed class ColorRamp
{
    readonly (float Time, Color Color)[] _colors;
    readonly (float Time, float Alpha)[] _alphas;

    public ColorRamp(ReadOnlySpan<(float Time, Color Color)> colors = default, ReadOnlySpan<(float Time, float Alpha)> alphas = default)
    {
        _colors = colors.ToArray();
        _alphas = alphas.ToArray();
    }

    public ReadOnlySpan<(float Time, Color Color)> Colors => _colors;
    public ReadOnlySpan<(float Time, float Alpha)> Alphas => _alphas;

    public Color At(float time) => ColorAt(time).WithAlpha(AlphaAt(time));

    Color ColorAt(float time)
    {
        if (_colors.Length == 0)
            return Color.White;
        var next = FirstFrom(_colors, time);
        if (next < 0)
            return _colors[^1].Color;
        if (next == 0)
            return _colors[0].Color;
        var (from, to) = (_colors[next - 1], _colors[next]);
        return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
    }

    float AlphaAt(float time)
    {
        if (_alphas.Length == 0)
            return 1;
        var next = FirstFrom(_alphas, time);
        if (next < 0)
            return _alphas[^1].Alpha;
        if (next == 0)
            return _alphas[0].Alpha;
        var (from, to) = (_alphas[next - 1], _alphas[next]);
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
