using Mirevo.TestKit;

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

    /// <summary>Whoever changes a tune hears it alone. Beside the others it must neither shout nor whisper, and its parts must agree.</summary>
    [Fact]
    public void AllTunesAreAboutAsLoudAndInTune()
    {
        var sources = SourceTree.Read(Path.Combine(Repository.Root, "content"));
        var library = new SoundLibrary();
        foreach (var file in sources.Under("sounds", ".snd")) library.Read(file);
        foreach (var tune in sources.Under("sounds", ".tune").Select(file => new Tune(file, sources, library)).ToArray().Where(tune => tune.IsPlayed))
        {
            var notes = Score.NotesOf(tune, library).Where(note => note.Part.On != "hit").ToArray();
            var scale = tune.Scale.Select(step => (step + tune.Key) % 12).ToHashSet();
            var inScale = notes.Where(note => scale.Contains(note.Pitch % 12)).Sum(note => note.Length) / notes.Sum(note => note.Length);
            var wave = Composer.Render(tune, library);
            Assert.True(inScale >= .9, $"{tune.Name}: {inScale:P0} of its notes are in the scale.");
            Assert.True(Loudness.Of(wave, music: true) is > -21.2 and < -15, $"{tune.Name}: {Loudness.Of(wave, music: true):0.0} LUFS.");
            Assert.True(Loudness.Peak(wave) <= .89, $"{tune.Name}: its peak of {Loudness.Peak(wave):0.00} would be cut.");
        }
    }
}
