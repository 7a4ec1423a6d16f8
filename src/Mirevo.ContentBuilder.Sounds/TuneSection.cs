namespace Mirevo.ContentBuilder;

/// <param name="Bars">The chord of each bar; a comma divides a bar between two.</param>
sealed record TuneSection(SoundLine Line, string[] Bars)
{
    /// <summary>"vol .7 1" grows from the first bar to the last.</summary>
    public double VolumeIn(int bar)
    {
        var first = Line.Value("vol", 1);
        return first + (Line.Value("vol", first, 1) - first) * bar / Math.Max(1, Bars.Length - 1);
    }

    public Chord[] ChordsIn(int bar, int[] scale) => [.. Bars[bar].Split(',').Select(chord => Chord.Read(chord, Line, scale))];
}
