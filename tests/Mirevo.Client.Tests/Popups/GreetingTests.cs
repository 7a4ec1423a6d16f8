namespace Mirevo.Client.Tests.Popups;

/// <summary>Films and pictures that greet the player in the lobby.</summary>
[Collection(nameof(Game))]
public sealed class GreetingTests : BridgeFixture
{
    const string Address = "http://example.invalid/video/";

    readonly List<string> _opened = [];

    public GreetingTests()
    {
        StandInLobby();
        Films.Install();
        Util.SetSvrUtcTime(1_800_000_000);
        Device.Browser = address =>
        {
            _opened.Add(address);
            return true;
        };
        (SelfPlayerInfo.PlayerInfo.Level, SelfPlayerInfo.PlayerInfo.RegisterTime) = (100, 1_700_000_000);
        (UIPopupFaceVideo.LoginShowed, UIPopupFaceTexture.LoginShowed) = (false, false);
    }

    public override void Dispose()
    {
        (VideoPlayer.Opener, VideoPlayer.Translate, Device.Browser) = (static _ => null, static key => key, null);
        (SelfPlayerInfo.PlayerInfo.Level, SelfPlayerInfo.PlayerInfo.RegisterTime) = (0, 0);
        base.Dispose();
    }

    [Theory]
    [InlineData(true, 0, 1, 0, true)]
    [InlineData(false, 0, 1, 0, false)]
    [InlineData(true, 1, 1, 0, false)]
    [InlineData(true, 0, 0, 0, false)]
    public void NewPlayersAreNotGreeted(bool isInLobby, int missingLevels, int days, int seconds, bool isGreeted)
    {
        var limits = CfgDataMgr.Instance.CommonCfgInfo!;
        SelfPlayerInfo.PlayerInfo.Level = (uint)(limits.PopupPlayerLeverLimit - missingLevels);
        SelfPlayerInfo.PlayerInfo.RegisterTime = Util.GetSvrUtcTime() - days * 86400 - seconds;
        AddFilm(1, "harbour");
        if (!isInLobby)
            StandOutside();
        UIPopupFaceVideo.OpenUI();
        Assert.Equal(isGreeted, UIPopupFaceVideo.HasInstance);
    }

    /// <summary>The later film counts more and goes first.</summary>
    [Theory]
    [InlineData("16", "first")]
    [InlineData("2 stop no 14", "first")]
    [InlineData("2 stop yes", "first")]
    [InlineData("30 30", "")]
    [InlineData("2 page", "second http://example.invalid/more")]
    public void FilmsFollowEachOther(string steps, string expected)
    {
        AddFilm(1, "harbour");
        AddFilm(2, "harbour").SkipUrl = "http://example.invalid/more";
        UIPopupFaceVideo.OpenUI();
        foreach (var step in steps.Split(' '))
            switch (step)
            {
                case "stop": Content.Press(KeyCode.Escape); break;
                case "yes": UIPopupDialog.Close(ButtonType.Yes); break;
                case "no": UIPopupDialog.Close(ButtonType.No); break;
                case "page": Content.Click(Part("txtSkipUI")); break;
                default: Content.Game.Run(int.Parse(step) * 5, .2f); break;
            }
        var film = !UIPopupFaceVideo.HasInstance ? "" : Part("SkipUI").ActiveInTree ? "second" : "first";
        Assert.Equal(expected, string.Join(' ', [film, .. _opened]).Trim());
        Assert.Empty(Content.Complaints);

        static Node Part(string name) => UIPopupFaceVideo.Instance.Get<UILink>()!.Get(name)!;
    }

    [Theory]
    [InlineData("next", "2")]
    [InlineData("next next", "")]
    [InlineData("back", "")]
    [InlineData("press", "1 http://example.invalid/page")]
    [InlineData("next press", "")]
    public void PicturesFollowEachOther(string steps, string expected)
    {
        AddPicture(1, "http://example.invalid/page", 300);
        AddPicture(2, "", 200);
        UIPopupFaceTexture.OpenUI();
        Content.Game.Run(10, .1f);
        foreach (var step in steps.Split(' '))
        {
            if (step == "back")
                Content.Press(KeyCode.Escape);
            else
                Content.Click(Part(step == "next" ? "btnClose" : "UINetRawImage"));
            Content.Game.Run(10, .1f);
        }
        var picture = !UIPopupFaceTexture.HasInstance ? "" : Part("UINetRawImage").Rect.Width == 300 ? "1" : "2";
        Assert.Equal(expected, string.Join(' ', [picture, .. _opened]).Trim());
        UIPopupFaceTexture.OpenUI(); // once is enough
        Assert.Equal(picture != "", UIPopupFaceTexture.HasInstance);
        Assert.Empty(Content.Complaints);

        static RectNode Part(string name) => (RectNode)UIPopupFaceTexture.Instance.Get<UILink>()!.Get(name)!;
    }

    /// <summary>The next login shows only the others, and the next day all of them.</summary>
    [Fact]
    public void APictureOfTheDayCanBeSentAwayUntilTomorrow()
    {
        foreach (var id in (uint[])[1, 2])
        {
            var url = $"http://example.invalid/{id}.png";
            Utility.SafeWriteAllBytes(NetPictures.FileOfUrl(url), new Picture(300, 100).ToPng());
            NoticeManager.Instance.WebPopupNoticeList.Add(new CSDTNotice { Id = id, Sort = id, PicUrl = url, NoticeType = NOTICETYPE.Open,
                ShowType = NOTICESHOWTYPE.NoticeshowPop });
        }
        foreach (var (days, expected) in ((int, string)[])[(0, "2 1"), (0, "1"), (1, "2 1")])
        {
            Util.SetSvrUtcTime(Util.GetSvrUtcTime() + days * 86400);
            UIPopupActPage.LoginShowed = false;
            Assert.Equal(expected, string.Join(' ', NoticeManager.Instance.GetNewAllPopupNotices().Select(static notice => notice.Id)));
            UIPopupActPage.OpenUI();
            if (expected == "2 1")
                UIPopupActPage.Instance.Hide();
            foreach (var _ in expected.Split(' '))
                UIPopupActPage.Instance.ShowNext();
            Assert.False(UIPopupActPage.HasInstance);
        }
    }

    static CSDTNotice AddFilm(uint id, string name)
    {
        var notice = new CSDTNotice { Id = id, Sort = id, PicUrl = Address + name, NoticeType = NOTICETYPE.Open,
            EndTime = Util.GetSvrUtcTime() + 3600 };
        NoticeManager.Instance.WebPopupNoticeList.Add(notice);
        return notice;
    }

    static void AddPicture(int id, string page, int width)
    {
        var url = $"http://example.invalid/{id}.png";
        Utility.SafeWriteAllBytes(NetPictures.FileOfUrl(url), new Picture(width, 100).ToPng());
        NoticeManager.Instance._noticeTextureList.Add(new NoticeTextureInfo { noticeID = id, sort = -id, PicUrl = url, skipPath = page,
            textureType = TEXTURE_SHOWTYPE.TEXTURE_FACE });
    }
}
