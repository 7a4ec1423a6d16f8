namespace Mirevo.ContentBuilder;

/// <summary>A frequency or a path of them ("640>600"), passed in equal parts of a time, each part exponential.</summary>
readonly struct Glide(SoundLine line, string text, double played, double bend, double time)
{
    readonly double[] _points = [.. text.Split('>').Select(point => Hertz(line, point, played) * bend)];

    public bool IsFixed => _points.Length == 1;

    public double At(double t)
    {
        if (IsFixed)
            return _points[0];
        var place = Math.Clamp(t / time, 0, 1) * (_points.Length - 1);
        var i = Math.Min((int)place, _points.Length - 2);
        return _points[i] * Math.Pow(_points[i + 1] / _points[i], place - i);
    }

    /// <summary>"640" Hz, "F#5", or "x2.5" times the played note.</summary>
    public static double Hertz(SoundLine line, string text, double played)
        => text[0] == 'x' ? line.Number(text[1..]) * played : Pitch.Note(text) is { } note ? Pitch.Hertz(note) : line.Number(text);
}
