using System.Text;
using Mirevo.Engine;
using Mirevo.TestKit;

namespace Mirevo.ContentBuilder.Tests;

public class MusicTests
{
    readonly SoundLibrary _library = new();
    readonly Dictionary<string, SoundRecipe> _effects;
    readonly Tune[] _tunes;

    public MusicTests()
    {
        var sources = SourceTree.Read(Path.Combine(Repository.Root, "content"));
        _effects = sources.Under("sounds", ".snd").SelectMany(_library.Read).ToDictionary(effect => effect.Name);
        _tunes = [.. sources.Under("sounds", ".tune").Select(file => new Tune(file, sources, _library))];
    }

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

    [Fact]
    public void AllTunesAreAboutAsLoudAndInTune()
    {
        foreach (var tune in _tunes.Where(tune => tune.IsPlayed))
        {
            var notes = Score.NotesOf(tune, _library).Where(note => note.Part.On != "hit").ToArray();
            var scale = tune.Scale.Select(step => (step + tune.Key) % 12).ToHashSet();
            var inScale = notes.Where(note => scale.Contains(note.Pitch % 12)).Sum(note => note.Length) / notes.Sum(note => note.Length);
            var wave = Composer.Render(tune, _library);
            Assert.True(inScale >= .95, $"{tune.Name}: {inScale:P0} of its notes are in the scale.");
            Assert.True(TuneCheck.FaultOf(wave) is null, $"{tune.Name}: {TuneCheck.FaultOf(wave)}.");
            Assert.True(Loudness.Peak(wave) <= .89, $"{tune.Name}: its peak of {Loudness.Peak(wave):0.00} would be cut.");
        }
    }

    [Theory]
    [InlineData(.1f, .1f, 0, null)]
    [InlineData(.02f, .02f, 0, "it has")]
    [InlineData(.15f, .04f, 0, "its beginning has")]
    [InlineData(.1f, .1f, .3f, null)]
    [InlineData(.1f, .1f, .8f, "it is silent for 0.8 s")]
    public void ATuneThatWhispersOrPausesIsRefused(float level, float opening, float pause, string? fault)
    {
        const int Seconds = 40;
        float[] side = [.. Enumerable.Range(0, Seconds * Synth.Rate).Select(n => n > (Seconds - pause) * Synth.Rate
            ? 0 : MathF.Sin(n * MathF.Tau / 96) * (n < 10 * Synth.Rate ? opening : level))];
        Assert.StartsWith(fault ?? "", TuneCheck.FaultOf([side, side]) ?? "");
        Assert.Equal(fault == null, TuneCheck.FaultOf([side, side]) == null);
    }

    /// <summary>Half a minute each, A begins with a tune; more is what another voice plays an octave lower.</summary>
    [Theory]
    [InlineData("A B", "A", "1 2 3 5", null)]
    [InlineData("A B", "B", "3 2 3 5", null)]
    [InlineData("A B C", "B", ". | 1 - 2 - | 3 - 5 -", "back after 32.0 s in B, bar 2")]
    [InlineData("A B C A B", "B", ".", null)]
    [InlineData("A B A", "B", ".", "back after 30.0 s in A, bar 1")]
    public void ATuneThatComesBackTooSoonIsRefused(string order, string section, string more, string? fault)
    {
        var (chords, rest) = (string.Concat(Enumerable.Repeat(" I", 15)), string.Concat(Enumerable.Repeat(" | .", 14)));
        var file = new SourceFile("sounds/song.tune", Encoding.UTF8.GetBytes($"""
            tune song bpm 120 order {order}
            section A{chords}
            section B{chords}
            section C{chords}
            part high flute oct 4
            part low flute oct 3
            high A : 1 2 3 5{rest}
            low {section} : {more}{rest}
            """));
        var found = TuneCheck.FaultOf(new Melody(new Tune(file, new SourceTree([file]), new SoundLibrary()), new SoundLibrary()));
        Assert.Equal(fault == null, found == null);
        Assert.Contains(fault ?? "", found ?? "");
    }

    [Fact]
    public void EveryTuneIsKnownByHeadsOfItsOwn()
    {
        var melodies = _tunes.Where(tune => tune.IsPlayed).Select(tune => (tune.Name, Melody: new Melody(tune, _library))).ToArray();
        foreach (var (name, melody) in melodies)
        {
            Assert.True(TuneCheck.FaultOf(melody) is null, $"{name}: {TuneCheck.FaultOf(melody)}.");
            foreach (var (otherName, other) in melodies.Where(other => other.Name != name))
            {
                Assert.True(!melody.Heads.Overlaps(other.Heads),
                    $"{name} and {otherName} have the same head: {string.Join(", ", melody.Heads.Intersect(other.Heads))}.");
                Assert.True(melody.ShareIn(other) < 2 / 3.0, $"{melody.ShareIn(other):P0} of {name} is heard in {otherName}, too.");
            }
        }
    }

    /// <summary>The voices are chosen by an ending, so each has to say everything.</summary>
    [Theory]
    [InlineData("_cn")]
    public void EveryVoiceHasAllLines(string ending)
    {
        string[] lines = ["h0_small", "h0_middle", "h0_large", "p001_voice"];
        Assert.All(lines, line => Assert.Contains(line + ending, _effects.Keys));
    }

    /// <summary>Each second is twice as loud as the one before, and begins with a blow, which changes the size of the packets.</summary>
    [Theory]
    [InlineData(.002f)]
    [InlineData(.01f)]
    [InlineData(1.5f)]
    [InlineData(3.5f)]
    public void ATuneGoesOnFromAnyPlaceAndRoundItsLoop(float place)
    {
        const int Seconds = 4;
        var random = new Random(1);
        float[] side = [.. Enumerable.Range(0, Seconds * Mixer.Rate).Select(n =>
            MathF.Sin(n * MathF.Tau / 96) * LevelIn(n / Mixer.Rate) + (n % Mixer.Rate < 800 ? random.NextSingle() / 4 : 0))];
        var tune = Sound.Load(OggFile.WriteLoop([side, side], .5f), "tune");
        Assert.Equal(Seconds, tune.Length);

        var mixer = new Mixer();
        var voice = mixer.Play(tune, MixGroup.Bgm, loops: true);
        voice.Time = place;
        var block = new Vector2[Mixer.BlockLength];
        for (var heard = 0; heard < Seconds * 2 * Mixer.Rate / Mixer.BlockLength; heard++)
        {
            var (second, within) = ((int)voice.Time, voice.Time % 1);
            mixer.Mix(block);
            if (heard > 10 && within is > .1f and < .9f)
                Assert.InRange(block.Max(sample => sample.X) / LevelIn(second), .7f, 1.3f);
        }

        static float LevelIn(int second) => .03f * (1 << second);
    }

    /// <summary>
    /// Sixteen figures strike, half of them from afar, and call their skills: after the quiet of the build phase nobody should reach for
    /// the volume.
    /// </summary>
    [Fact]
    public void ACrowdedFightIsNoLouderThanItsFanfare()
    {
        var (mixer, random) = (new Mixer(), new Random(5));
        string[] blows = ["hit_wood", "hit_metal", "hit_clay", "hit_blade", "hit_heavy", "hit_crit"],
            shots = ["shot_arrow", "shot_hex", "shot_bolt", "shot_spark"];
        string[] skills = [.. _effects.Keys.Where(name => name.StartsWith("skill_", StringComparison.Ordinal))];
        var sounds = blows.Concat(shots).Concat(skills)
            .ToDictionary(name => name, name => Packed(name, SoundEffect.Render(_effects[name], _library, 1)));
        var music = Composer.Render(_tunes.First(tune => tune.Name == "bgm_battle_4"), _library);
        mixer.Play(Packed("music", [.. music[0].Zip(music[1], (left, right) => (left + right) / 2)]), MixGroup.Bgm, loops: true);

        var heard = new Vector2[15 * Mixer.Rate / Mixer.BlockLength * Mixer.BlockLength];
        for (var start = 0; start < heard.Length; start += Mixer.BlockLength)
        {
            if (random.NextDouble() < .15)
                Strike(blows);
            if (random.NextDouble() < .08)
                Strike(shots);
            if (random.NextDouble() < .025)
                Strike(skills);
            mixer.Mix(heard.AsSpan(start, Mixer.BlockLength));
        }
        float[][] sides = [[.. heard.Select(sample => sample.X)], [.. heard.Select(sample => sample.Y)]];
        Assert.InRange(Loudness.Of(sides, music: true), -21, -15);
        Assert.InRange(Loudness.Peak(sides), .1, .892);

        void Strike(string[] kinds) => mixer.Play(sounds[kinds[random.Next(kinds.Length)]], MixGroup.Effect);
    }

    static Sound Packed(string name, float[] wave) => Sound.FromSamples([.. wave.Select(sample => (short)(sample * short.MaxValue))], name);
}
