namespace Mirevo.ContentBuilder.Tests;

public class MusicTests
{
    /// <summary>At any height: otherwise the chords would sound beside the melody.</summary>
    [Fact]
    public void ChordsKeepTheirNotesWhereverTheyLie()
    {
        var chord = new Chord([7, 11, 14, 17], 7);
        for (var centre = 36; centre < 72; centre++)
            Assert.Equal([1, 4, 7, 9], chord.Voice(2, centre, null).Select(note => note % 12).Order());
    }

    /// <summary>Both speakers play an effect, which has one channel.</summary>
    [Fact]
    public void OneChannelIsAsLoudAsTwoEqualOnes()
    {
        float[] side = [.. Enumerable.Range(0, 48000).Select(n => MathF.Sin(n * .1f) / 4)];
        Assert.Equal(Loudness.Of([side, side], music: false), Loudness.Of([side], music: false), 6);
    }
}
