namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class VideoTests : IDisposable
{
    readonly TestPackage package = new();
    readonly TestHost host = new();
    readonly ContentServer first = new(), last = new();
    readonly UIVideoPlayer video;
    readonly List<string> opened = [], told = [];

    public VideoTests()
    {
        host["GetCdnUrls"] = $"{first.Address};{last.Address}";
        VideoPlayer.Opener = address =>
        {
            opened.Add(address);
            return new Storyboard(address, .2f);
        };
        var frame = new RectNode("frame") { SizeDelta = new Vector2(400, 300) };
        video = new RectNode("video", frame) { SizeDelta = new Vector2(400, 300) }.Add<UIVideoPlayer>();
        video.Loop = false;
    }

    public void Dispose()
    {
        VideoPlayer.Opener = static _ => null;
        host.Dispose();
        package.Dispose();
        first.Dispose();
        last.Dispose();
    }

    void Play(string url, UIVideoPlayer.EnumUrlType type = UIVideoPlayer.EnumUrlType.CDN)
    {
        video.UrlType = type;
        video.Play(url, () => told.Add("end"), () => told.Add("error"), () => told.Add("start"));
    }

    [Fact]
    public void FilmIsFittedIntoItsPlaceAndItsFrameAroundIt()
    {
        video.BorderSize = new Vector2(10);
        package.Game.Run();
        Play("a.mp4", UIVideoPlayer.EnumUrlType.Full);
        package.Game.Run(20, .05f);
        Assert.Equal(["start", "end"], told);
        Assert.Equal((new Vector2(1334, 750), 400 / 1334f * 750 - 10), (video.Resolution, ((RectNode)video.Node.Parent!).Size.Y));
        Assert.Equal(1, video.Node.Get<RawImage>()!.Color.A);
    }

    [Fact]
    public void FilmIsDownloadedFromTheLastAddressThatHasItAndKept()
    {
        first.Add("/Res/NotVer/a.mp4", "film");
        package.Game.Run();
        Play("a.mp4");
        Assert.Empty(opened);
        package.Game.Until(() => told.Contains("start"));
        Assert.EndsWith("/GameData/NotVer/a.mp4", opened.Single().Replace('\\', '/'));
        Assert.Equal("/Res/NotVer/a.mp4 0", last.Asked.Single());
        Play("a.mp4");
        package.Game.Run();
        Assert.Single(first.Asked);
    }

    [Fact]
    public void FilmIsStreamedWhileItIsDownloaded()
    {
        last.Add("/Res/NotVer/a.mp4", "film");
        video.PlayMode = UIVideoPlayer.EnumPlayMode.PlayAndLoading;
        package.Game.Run();
        Play("a.mp4");
        package.Game.Until(() => told.Contains("start"));
        Assert.Equal($"{last.Address}/Res/NotVer/a.mp4", opened.Single());
        package.Game.Until(() => File.Exists(ResUtility.DataPath + "NotVer/a.mp4"));
        Assert.False(UIVideoPlayer.UrlIsExist($"{first.Address}/Res/NotVer/a.mp4"));
        Assert.False(UIVideoPlayer.UrlIsExist("file:///etc/hosts"));
    }

    [Fact]
    public void FilmNeverLeavesItsFolder()
    {
        package.Game.Run();
        Play("../../a.mp4");
        package.Game.Run(5);
        Assert.Empty(last.Asked);
        Assert.Empty(opened);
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
        package.Game.Run();
        Assert.Equal(0, sound.CurVideoPlayer.Volume);
        sound.MuteVoiceButton.Press();
        Assert.Equal((.6f, false), (sound.CurVideoPlayer.Volume, kept.Single()));
        sound.MuteVoiceButton.Press();
        Assert.Equal((0, true), (sound.CurVideoPlayer.Volume, kept[^1]));
        sound.MuteVoiceButton.Press();
        Assert.Equal(.6f, sound.CurVideoPlayer.Volume);
    }
}
