namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class FilmTests : IDisposable
{
    const string Film = "harbour";

    readonly GameContent _content = new();
    readonly List<string> _told = [];

    public FilmTests() => Films.Install();

    public void Dispose()
    {
        (VideoPlayer.Opener, VideoPlayer.Translate) = (static _ => null, static key => key);
        _content.Dispose();
    }

    static UIPopupPlayVideo Window => UIPopupPlayVideo.Instance;

    [Theory]
    [InlineData(2340, 1080, 1920, 1080)]
    [InlineData(1024, 768, 1024, 576)]
    [InlineData(1920, 1080, 1280, 720)]
    public void FilmIsAsLargeAsTheScreenShowsIt(int width, int height, int filmWidth, int filmHeight) =>
        Assert.Equal((filmWidth, filmHeight), UIPopupPlayVideo.PictureSize(width, height));

    /// <summary>"2s" lets two seconds pass.</summary>
    [Theory]
    [InlineData(Film, "2s", "started", true)]
    [InlineData(Film, "30s", "started finished", false)]
    [InlineData(Film, "2s stop yes", "started finished", false)]
    [InlineData(Film, "2s stop no 2s", "started", true)]
    [InlineData(Film, "2s stop no 30s", "started finished", false)]
    [InlineData("nowhere", "1s", "failed", false)]
    public void CallerHearsHowTheFilmWent(string film, string steps, string expected, bool isOpen)
    {
        UIPopupPlayVideo.PlayVideo(film, onlySkip: false, () => _told.Add("finished"), () => _told.Add("failed"),
            startCallback: () => _told.Add("started"));
        foreach (var step in steps.Split(' '))
            switch (step)
            {
                case "stop": _content.Press(KeyCode.Escape); break;
                case "yes": UIPopupDialog.Close(ButtonType.Yes); break;
                case "no": UIPopupDialog.Close(ButtonType.No); break;
                default: _content.Game.Run(int.Parse(step[..^1]) * 5, .2f); break;
            }
        Assert.Equal(expected, string.Join(' ', _told));
        Assert.Equal(isOpen, UIPopupPlayVideo.HasInstance);
    }

    [Theory]
    [InlineData(Reachability.LocalNetwork, ButtonType.None, true)]
    [InlineData(Reachability.MobileData, ButtonType.No, false)]
    [InlineData(Reachability.MobileData, ButtonType.Yes, true)]
    public void MobileDataIsUsedOnlyIfThePlayerAgrees(Reachability network, ButtonType answer, bool isPlayed)
    {
        var before = Retries.Device;
        Retries.NoteMove(network);
        UIPopupPlayVideo.PlayVideo(new VideoData(new VideoInfo { Id = 1, ContentUrl = Film }));
        Assert.Equal(answer == ButtonType.None, UIPopupPlayVideo.HasInstance);
        if (answer != ButtonType.None)
            UIPopupDialog.Close(answer);
        _content.Game.Run(5, .2f);
        Assert.Equal(isPlayed, UIPopupPlayVideo.HasInstance);
        Retries.NoteMove(before);
    }

    [Fact]
    public void PausedFilmIsWoundAndStaysPaused()
    {
        UIPopupPlayVideo.PlayVideo(Film, onlySkip: false);
        _content.Game.Run(5, .2f);
        Window.OnClickPlay();
        _content.Game.Run();
        Assert.True(Window.goMiddlePlay.ActiveSelf);
        _content.Click(Window.SliCtrl);
        Assert.Equal(Window.VP.Length / 2, Window.VP.Time, Window.VP.Length * .02);
        Assert.False(Window.VP.IsPlaying);
        Window.OnClickVideo();
        Window.OnClickVideo();
        Assert.False(Window.VP.IsPlaying); // two clicks at once: on, and off again
    }
}
