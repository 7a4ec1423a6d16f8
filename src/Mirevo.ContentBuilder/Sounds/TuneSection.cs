namespace Mirevo.ContentBuilder;

/// <param name="Bars">The chord of each bar; a comma divides a bar between two.</param>
sealed record TuneSection(SoundLine Line, string[] Bars)
{
    public Chord[] ChordsIn(int bar, int[] scale) => [.. Bars[bar].Split(',').Select(chord => Chord.Read(chord, Line, scale))];
}
