namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class AudioTests : IDisposable
{
    readonly Game _game = new();
    readonly TestFolder _folder = new();
    readonly AudioManager _audio;
    double _now = 100;

    public AudioTests()
    {
        Time.Clock = () => _now;
        Device.DataFolder = _folder.Path;
        var node = new Node("audio");
        node.SetActive(false);
        _audio = node.Add<AudioManager>();
        _audio.AudioListenerNode = new Node("ear", node) { LocalPosition = new Vector3(0, 0, -10) };
        _audio.AudioNode = new Node("sounds", node);
        _audio.BgmSource = new Node("music", node).Add<AudioSource>();
        _audio.BgmSource.Group = MixGroup.Bgm;
        node.SetActive(true);
        foreach (var name in new[] { "click", "song", "other" })
            _audio.clips.Add(name, Sound.Silence(1));
        Run(0);
    }

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void OneSoundBeginsThreeTimesAtOnceAtMost()
    {
        Assert.Equal([1u, 2, 3, 0], Enumerable.Range(0, 4).Select(_ => Click()));
        _now += .25;
        Assert.Equal(4u, Click());
        Assert.Equal(0u, _audio.PlaySound("missing", AudioGroupType.Effect));
        Assert.Equal(0u, _audio.PlaySound("", AudioGroupType.Effect));
    }

    [Fact]
    public void SoundsFadeWithDistanceInThePlaneOfTheEar()
    {
        Assert.Equal([1f, 1, .5f, 0, 0], new[] { 10f, 20, 25, 30, 40 }.Select(_audio.GetVolume));
        Assert.Equal(0u, _audio.PlaySound("click", new Vector3(31, 0, 0), 1, AudioGroupType.Effect));
        Assert.NotEqual(0u, _audio.PlaySound("click", new Vector3(5, 0, 500), 1, AudioGroupType.Effect));

        _audio.AudioClipsCfg.AudioDatas = [new() { AudioClipPath = "click", Volume = .5f }];
        var walker = new Node("walker") { Position = new Vector3(40, 0, 0) };
        Assert.NotEqual(0u, _audio.PlayLoopSound("click", walker, .5f, AudioGroupType.Effect));
        var source = Playing().Single(source => source.Loops);
        Assert.Equal(0, source.Volume);
        walker.Position = new Vector3(25, 0, 3);
        Run(.02f);
        Assert.Equal((.125f, new Vector3(25, 0, -10)), (source.Volume, source.Node.Position));
    }

    [Fact]
    public void SourcesAreUsedAgainWhenTheirSoundIsOver()
    {
        Click();
        Assert.Single(Playing());
        Run(.5f);
        Assert.Single(Playing());
        Run(.6f);
        Assert.Empty(Playing());
        for (var i = 0; i < 64; i++)
            Assert.NotEqual(0u, _audio.PlayLoopSound(Fresh(i), 1, AudioGroupType.Effect));
        Assert.Equal(0u, _audio.PlayLoopSound(Fresh(64), 1, AudioGroupType.Effect));
        _audio.StopAllSound();
        Assert.Empty(Playing());
        Assert.Equal(64, _audio.AudioNode.ChildCount);

        string Fresh(int i)
        {
            _audio.clips.Add($"{i}", Sound.Silence(1));
            return $"{i}";
        }
    }

    [Fact]
    public void SwitchedOffOnlyLoopsAreTaken()
    {
        _audio.AudioEnable = false;
        Assert.Equal(0u, Click());
        var loop = _audio.PlayLoopSound("click", 1, AudioGroupType.Effect);
        Assert.Equal(1u, loop);
        _audio.StopSound(loop);
        _audio.StopSound(loop);
    }

    [Fact]
    public void MusicFadesOutAndIn()
    {
        _audio.SetBgmFadeInOut("song", 1);
        Assert.Equal(0, _audio.BgmSource!.Volume);
        Run(1);
        Assert.Equal(1, _audio.BgmSource.Volume);
        var first = _audio.BgmSource.Sound;

        _audio.SetBgmFadeInOut("other", 1);
        Run(.5f);
        Assert.Same(first, _audio.BgmSource.Sound);
        Assert.InRange(_audio.BgmSource.Volume, .01f, .99f);
        Run(.6f);
        Assert.NotSame(first, _audio.BgmSource.Sound);
        Run(1.1f);
        Assert.Equal(1, _audio.BgmSource.Volume);

        _audio.SetBgmFadeOut(1);
        _audio.SetBgm("song"); // the fade was for the piece before
        Run(2);
        Assert.Same(first, _audio.BgmSource.Sound);
        _audio.SetBgmFadeIn("", 1);
        Run(1.1f);
        Assert.Null(_audio.BgmSource.Sound);
        _audio.SetTmpBgm("song");
        Assert.Equal((1, false), (_audio.BgmSource.Volume, _audio.BgmSource.Loops));
    }

    /// <summary>Begun in silence, it is there as soon as the slider is raised; the other switch does nothing to it.</summary>
    [Theory]
    [InlineData("tune")]
    [InlineData("tune of a window")]
    [InlineData("sound")]
    [InlineData("film")]
    public void EverythingHasItsSwitchAndItsSlider(string kind)
    {
        var isMusic = kind.StartsWith("tune", StringComparison.Ordinal);
        var loud = Sound.FromSamples([.. Enumerable.Repeat<short>(8000, 10 * Mixer.Rate)], "loud");
        _audio.clips.Add("loud", loud);
        Slide(0);
        Begin();
        Assert.False(IsHeard());
        Slide(1);
        Assert.True(IsHeard());
        Switch(!isMusic, false);
        Assert.True(IsHeard());
        Switch(isMusic, false);
        Assert.False(IsHeard());
        Switch(isMusic, true);
        if (!isMusic)
            Begin();
        Assert.True(IsHeard());

        void Begin()
        {
            if (kind == "tune")
                _audio.SetBgm("loud");
            else if (kind != "film")
                _audio.PlayLoopSound("loud", 1, isMusic ? AudioGroupType.Bgm : AudioGroupType.Effect);
            else
            {
                var player = new Node("film").Add<VideoPlayer>();
                player.Story = new Storyboard("film", 10) { Sounds = { new StorySound(0, loud) } };
                player.Play();
            }
            Run(.1f);
        }

        void Slide(float volume) => (_audio.BgmVolume, _audio.SoundVolume) = isMusic ? (volume, 1f) : (1f, volume);

        void Switch(bool music, bool on)
        {
            if (music)
                _audio.BgmEnable = on;
            else
                _audio.AudioEnable = on;
        }

        static bool IsHeard()
        {
            var block = new Vector2[Mixer.BlockLength];
            Mixer.Game.Mix(block);
            return block.Any(static sample => sample != default);
        }
    }

    [Fact]
    public void TunesThatTakeTurnsGoOnWhereTheyStopped()
    {
        _audio.clips.Add("long", Sound.Silence(60));
        _audio.SetBgmFadeInOut("long", .2f);
        Run(20);
        _audio.SetBgmFadeInOut("other", .2f);
        Run(5);
        _audio.SetBgmFadeInOut("long", .2f);
        Run(.4f);
        Assert.InRange(_audio.BgmSource!.Time, 20, 21);
    }

    [Fact]
    public void HeroesSpeakTheChosenLanguage()
    {
        _audio.clips.Add("hello_en", Sound.Silence(1));
        _audio.SetRoleVoiceAuthCountryData([new() { Key = "english", App = " _en " }]);
        Assert.Equal(0u, _audio.PlaySound("hello", AudioGroupType.RoleVoice));
        _audio.UpdateRoleVoice(["english"], "english");
        for (var i = 0; i < 5; i++)
            Assert.NotEqual(0u, _audio.PlaySound("hello", AudioGroupType.RoleVoice));
        Assert.Equal("english", Prefs.GetText("__rolevoice_key__"));
    }

    [Theory]
    [InlineData("Sound/UI/click", "Sound/UI:click")]
    [InlineData("Sound/UI:click", "Sound/UI:click")]
    [InlineData("Sound/Bgm:song", "Sound/Bgm/song")]
    public void NamesLeadToBundles(string name, string resource) => Assert.Equal(resource, AudioClips.ResourceName(name));

    [Theory]
    [InlineData(0, -80)]
    [InlineData(.5f, -10)]
    [InlineData(1, 0)]
    public void VolumesBecomeDecibels(float volume, float decibels) => Assert.Equal(decibels, AudioManager.VolumeToDb(volume));

    uint Click() => _audio.PlaySound("click", AudioGroupType.Effect);

    List<AudioSource> Playing() => _audio.AudioNode.GetAllBelow<AudioSource>().FindAll(source => source.IsPlaying);

    void Run(float seconds)
    {
        do
        {
            var step = Math.Min(seconds, .2f);
            _now += step;
            seconds -= step;
            Frame.Run();
        }
        while (seconds > 0);
    }
}
