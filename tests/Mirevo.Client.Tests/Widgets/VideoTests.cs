namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class VideoTests : IDisposable
{
    readonly TestPackage _package = new();
    readonly TestHost _host = new();
    readonly ContentServer _first = new(), _last = new();
    readonly UIVideoPlayer _video;
    readonly List<string> _opened = [], _told = [];

    public VideoTests()
    {
        _host["GetCdnUrls"] = $"{_first.Address};{_last.Address}";
        VideoPlayer.Opener = address =>
        {
            _opened.Add(address);
            return new Storyboard(address, .2f);
        };
        var frame = new RectNode("frame") { SizeDelta = new Vector2(400, 300) };
        _video = new RectNode("video", frame) { SizeDelta = new Vector2(400, 300) }.Add<UIVideoPlayer>();
        _video.Loop = false;
    }

    public void Dispose()
    {
        VideoPlayer.Opener = static _ => null;
        _host.Dispose();
        _package.Dispose();
        _first.Dispose();
        _last.Dispose();
    }

    void Play(string url, UIVideoPlayer.EnumUrlType type = UIVideoPlayer.EnumUrlType.CDN)
    {
        _video.UrlType = type;
        _video.Play(url, () => _told.Add("end"), () => _told.Add("error"), () => _told.Add("start"));
    }

    [Fact]
    public void FilmIsFittedIntoItsPlaceAndItsFrameAroundIt()
    {
        _video.BorderSize = new Vector2(10);
        _package.Game.Run();
        Play("a.mp4", UIVideoPlayer.EnumUrlType.Full);
        _package.Game.Run(20, .05f);
        Assert.Equal(["start", "end"], _told);
        Assert.Equal((new Vector2(1334, 750), 400 / 1334f * 750 - 10), (_video.Resolution, ((RectNode)_video.Node.Parent!).Size.Y));
        Assert.Equal(1, _video.Node.Get<RawImage>()!.Color.A);
    }

    [Fact]
    public void FilmIsDownloadedFromTheLastAddressThatHasItAndKept()
    {
        _first.Add("/Res/NotVer/a.mp4", "film");
        _package.Game.Run();
        Play("a.mp4");
        Assert.Empty(_opened);
        _package.Game.Until(() => _told.Contains("start"));
        Assert.EndsWith("/GameData/NotVer/a.mp4", _opened.Single().Replace('\\', '/'));
        Assert.Equal("/Res/NotVer/a.mp4 0", _last.Asked.Single());
        Play("a.mp4");
        _package.Game.Run();
        Assert.Single(_first.Asked);
    }

    [Fact]
    public void FilmIsStreamedWhileItIsDownloaded()
    {
        _last.Add("/Res/NotVer/a.mp4", "film");
        _video.PlayMode = UIVideoPlayer.EnumPlayMode.PlayAndLoading;
        _package.Game.Run();
        Play("a.mp4");
        _package.Game.Until(() => _told.Contains("start"));
        Assert.Equal($"{_last.Address}/Res/NotVer/a.mp4", _opened.Single());
        _package.Game.Until(() => File.Exists(ResUtility.DataPath + "NotVer/a.mp4"));
        Assert.False(UIVideoPlayer.UrlIsExist($"{_first.Address}/Res/NotVer/a.mp4"));
        Assert.False(UIVideoPlayer.UrlIsExist("file:///etc/hosts"));
    }

    [Fact]
    public void FilmNeverLeavesItsFolder()
    {
        _package.Game.Run();
        Play("../../a.mp4");
        _package.Game.Run(5);
        Assert.Empty(_last.Asked);
        Assert.Empty(_opened);
    }

    [Fact]
    public void SoundComesBackAsLoudAsItWas()
    {
        var login = new Node("login");
        login.SetActive(false);
        var sound = new RectNode("video", login).Add<UIVideoPlayer>();
        sound.MuteVoiceButton = new RectNode("mute").Add<Button>();
        var kept = new List<bool>();
        (sound.Volume, sound.VoiceMute, sound.MuteChangeDlg) = (.6f, true, kept.Add);
        login.SetActive(true);
        _package.Game.Run();
        Assert.Equal(0, sound.CurVideoPlayer.Volume);
        sound.MuteVoiceButton.Press();
        Assert.Equal((.6f, false), (sound.CurVideoPlayer.Volume, kept.Single()));
        sound.MuteVoiceButton.Press();
        Assert.Equal((0, true), (sound.CurVideoPlayer.Volume, kept[^1]));
        sound.MuteVoiceButton.Press();
        Assert.Equal(.6f, sound.CurVideoPlayer.Volume);
    }
}
