namespace Mirevo.ContentBuilder;

/// <summary>A frequency or a path of them ("640>600"), passed in equal parts of a time, each part exponential.</summary>
readonly struct Glide(SoundLine line, string text, double played, double bend, double time)
{
    readonly double[] points = [.. text.Split('>').Select(point => Hertz(line, point, played) * bend)];

    public bool IsFixed => points.Length == 1;

    public double At(double t)
    {
        if (IsFixed)
            return points[0];
        var place = Math.Clamp(t / time, 0, 1) * (points.Length - 1);
        var i = Math.Min((int)place, points.Length - 2);
        return points[i] * Math.Pow(points[i + 1] / points[i], place - i);
    }

    /// <summary>"640" Hz, "F#5", or "x2.5" times the played note.</summary>
    public static double Hertz(SoundLine line, string text, double played)
        => text[0] == 'x' ? line.Number(text[1..]) * played : Pitch.Note(text) is { } note ? Pitch.Hertz(note) : line.Number(text);
}
