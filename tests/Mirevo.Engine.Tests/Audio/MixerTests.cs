namespace Mirevo.Engine.Tests;

public class MixerTests
{
    readonly Mixer _mixer = new();

    [Theory]
    [InlineData("SoundVolume", 0, MixGroup.Effect, .5f)]
    [InlineData("SoundVolume", -6.0206f, MixGroup.Effect, .25f)]
    [InlineData("SoundVolume", -80, MixGroup.RoleVoice, 0)]
    [InlineData("SoundVolume", -80, MixGroup.Bgm, .5f)]
    [InlineData("BgmVolume", -80, MixGroup.Bgm, 0)]
    [InlineData("BgmVolume", -80, MixGroup.Default, .5f)]
    public void VolumesAreDecibelsOfTheirGroups(string name, float decibels, MixGroup group, float heard)
    {
        _mixer.SetVolume(name, decibels);
        _mixer.Play(Tone(.5f, 1), group);
        Assert.Equal(heard, Mix(10).X, 2);
    }

    [Fact]
    public void ACrowdOfOneSoundLeavesRoomForOthers()
    {
        var blow = Tone(.01f, 1);
        for (var i = 0; i < 10; i++)
        {
            _mixer.Play(blow);
            Mix(5); // later than a doubled one
        }
        Assert.Equal(4, _mixer.Playing);
        _mixer.Play(Tone(.01f, 1));
        Assert.Equal(5, _mixer.Playing);
    }

    [Fact]
    public void LoopsGoOnAndOthersEnd()
    {
        var once = _mixer.Play(Tone(.2f, .05f));
        _mixer.Play(Tone(.3f, .05f), loops: true);
        Assert.Equal(.5f, Mix(1).X, 2);
        Assert.Equal(.3f, Mix(20).X, 2);
        Assert.True(once.IsOver);
        Assert.Equal(1, _mixer.Playing);
    }

    [Fact]
    public void ALiveSoundWaitsForALittleStoreAndLeavesOutWhatIsLate()
    {
        var sound = new LiveSound(16000);
        _mixer.Begin(sound);
        sound.Write([.. Enumerable.Repeat((short)8192, 16000 * 40 / 1000)]);
        Assert.Equal(0, Mix(1).X);
        sound.Write([.. Enumerable.Repeat((short)8192, 16000 * 40 / 1000)]);
        Assert.Equal(.25f, Mix(1).X, 2);
        Assert.Equal(0, Mix(20).X); // all said
        sound.Write([.. Enumerable.Repeat((short)8192, 16000), .. Enumerable.Repeat((short)16384, 16000 * 70 / 1000)]);
        Assert.Equal(.5f, Mix(1).X, 2);
        _mixer.End(sound);
        Assert.Equal(0, Mix(1).X);
    }

    [Fact]
    public void VoicesPauseSeekAndChangeTheirPitch()
    {
        var samples = new short[Mixer.Rate];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(i / 2);
        var voice = _mixer.Play(Sound.FromSamples(samples, "ramp"));
        voice.Time = .5f;
        Assert.Equal(.5f * Mixer.Rate / 2 / 32768, Mix(1).X, 1);
        voice.Paused = true;
        var before = voice.Time;
        Assert.Equal(Vector2.Zero, Mix(3));
        Assert.Equal(before, voice.Time);
        (voice.Paused, voice.Pitch) = (false, 2);
        Mix(10);
        Assert.Equal(before + 2 * 10 * Mixer.BlockLength / (float)Mixer.Rate, voice.Time, 3);
    }

    [Fact]
    public void TooManyVoicesAreNeverTooLoud()
    {
        var first = _mixer.Play(Tone(.5f, 10));
        for (var i = 0; i < 64; i++)
            _mixer.Play(Tone(.5f, 10));
        Assert.True(first.IsOver); // the oldest made room
        Assert.Equal(64, _mixer.Playing);
        var loudest = 0f;
        var block = new Vector2[Mixer.BlockLength];
        for (var i = 0; i < 20; i++)
        {
            _mixer.Mix(block);
            foreach (var sample in block)
                loudest = Math.Max(loudest, Math.Abs(sample.X));
        }
        Assert.InRange(loudest, .8f, .9f);
    }

    [Fact]
    public void ASoundThatIsDoubledAtOnceOnlyGetsLouder()
    {
        var tone = Tone(.2f, 1);
        _mixer.Play(tone);
        _mixer.Play(tone);
        Assert.Equal(1, _mixer.Playing);
        Assert.Equal(.25f, Mix(5).X, 2);
        _mixer.Play(tone);
        Assert.Equal(2, _mixer.Playing);
    }

    [Fact]
    public void DamagedFilesStaySilent()
    {
        var said = new List<string>();
        void Hear(LogKind kind, string text, string? trace) => said.Add(text);
        Log.Written += Hear;
        try
        {
            Assert.True(Sound.Load("RIFF....WAVEfmt oh no"u8, "a.wav").Length > 0);
            Assert.True(Sound.Load("OggS and nothing more"u8, "b.ogg").Length > 0);
        }
        finally { Log.Written -= Hear; }
        Assert.Contains(said, text => text.StartsWith("a.wav"));
        Assert.Contains(said, text => text.StartsWith("b.ogg"));
    }

    [Fact]
    public void AVoiceThatCannotBeReadFallsSilentAlone()
    {
        _mixer.Play(Tone(.5f, 10));
        var damaged = _mixer.Play(Read(static () => throw new InvalidDataException("damaged")), loops: true);

        Assert.Equal(.5f, Mix(2).X, 2);
        Assert.True(damaged.IsOver);
    }

    [Fact]
    public void AVoiceMaySeekWhileItIsMixed()
    {
        Voice voice = null!;
        voice = _mixer.Play(Read(() => voice.Time = .5f));
        Mix(1);
        Assert.Equal(.5f, voice.Time, 3);
        Assert.False(voice.IsOver);
    }

    /// <summary>A second of silence.</summary>
    /// <param name="meanwhile">Happens whenever samples are read.</param>
    static Sound Read(Action meanwhile) => new(() => new Reader(meanwhile));

    sealed class Reader(Action meanwhile) : ISampleReader
    {
        public int Rate => Mixer.Rate;
        public int Count => Mixer.Rate;

        public void Read(int from, Span<Vector2> into) => meanwhile();
    }

    static Sound Tone(float strength, float seconds)
        => Sound.FromSamples([.. Enumerable.Repeat((short)(strength * 32768), (int)(seconds * Mixer.Rate))], "tone");

    /// <summary>The last sample of some blocks.</summary>
    Vector2 Mix(int blocks)
    {
        var block = new Vector2[Mixer.BlockLength];
        for (var i = 0; i < blocks; i++)
            _mixer.Mix(block);
        return block[^1];
    }
}
