namespace Mirevo.Client.Tests.Lobby;

/// <summary>What servers and publishers tell everybody.</summary>
[Collection(nameof(Game))]
public sealed class NewsTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    [Fact]
    public void AnAnnouncementThatIsWithdrawnNeverRuns()
    {
        var (queue, now) = (new MarqueeQueue(), Util.GetSvrUtcTime());
        queue.Add(1, now - 10, now + 100, "Late", 5, 0);
        queue.Add(2, now - 10, now + 100, "True", 5, 0);
        queue.Remove(1);
        Assert.Equal("True", queue.GetOnceMarqueeData()?.ShowContent);
        Assert.Null(queue.GetOnceMarqueeData());
        _lobby.Run(6);
        Assert.Equal("True", queue.GetOnceMarqueeData()?.ShowContent);
        queue.InitMarquees(new()); // another login
        _lobby.Run(6);
        Assert.Null(queue.GetOnceMarqueeData());
    }

    [Fact]
    public void BannersAreThoseOfTheLatestLogin()
    {
        foreach (var id in (uint[])[7, 8])
            NoticeManager.Instance.InitLoginBanner([new CSDTBanner { Id = id, BannerType = BANNERTYPE.Mall, ShowBeginTime = 1 }]);
        Assert.Equal(8u, Assert.Single(NoticeManager.Instance.GetBannerDataByType(BANNERTYPE.Mall)).Id);
    }

    [Fact]
    public void ANoticeForOtherDevicesHidesNoneOfTheRest()
    {
        const string Texts =
            """ "channel":"sv","endTime":"2099-01-01 00:00:00","language":{"English":{"title":"Tea & cake","msgContent":"At five"}}""";
        Assert.Equal(["Tea & cake", "Tea & cake"],
            ContentNotices.Read($$"""[{"platform":"0",{{Texts}}},{"platform":"1",{{Texts}}},7,{"platform":"0",{{Texts}}}]""")
                .Select(static notice => notice.Title));
    }

    [Theory]
    [InlineData(0, 0, 9, 9, true), InlineData(2, 0, 1, 9, true), InlineData(2, 0, 2, 9, false), InlineData(0, 5, 0, 5, false)]
    public void APopupOfTheWebComesAsOftenAsItMay(uint mostToday, uint most, int today, int inAll, bool isShown)
    {
        var notices = NoticeManager.Instance;
        notices.AllFaceNoticeList.Add(new() { noticeID = 7, EveryDayShowCount = mostToday, MaxShowCount = most });
        AccountProfile.SetProfileInt(NoticeManager.DayRedTag(7), today);
        AccountProfile.SetProfileInt(NoticeManager.ShownTag(7), inAll);
        Assert.Equal(isShown, notices.CheckWebPopupNotices(new() { Id = 7 }));
    }

    /// <summary>Else the board opens at every login, and shows nothing new.</summary>
    [Fact]
    public void OnlyNoticesThatCanBeReadAreNew()
    {
        var notices = NoticeManager.Instance;
        var before = notices.GetNoticeRedCount;
        notices.InitLoginNotice([.. ((NOTICETAP[])[NOTICETAP.Special, NOTICETAP.New]).Select(static (tab, number) => new CSDTNotice
        {
            Id = 900 + (uint)number, Title = "Tea", Content = "At five", Tap = tab, ShowType = NOTICESHOWTYPE.NoticeshowDefault,
            NoticeType = NOTICETYPE.Open, ContentType = NOTICECONTENTTYPE.NoticecontentText,
        })]);
        Assert.Equal((0, 1), (before, notices.GetNoticeRedCount));
    }

    [Fact]
    public void OnlyPicturesAndLinksDivideANotice() => Assert.Equal(
        [(NoticePart.Title, "Tea"), (NoticePart.Text, "Tea & cake"), (NoticePart.Picture, "cake.png"), (NoticePart.Text, "at <five>"),
            (NoticePart.Link, "https://example.org|Menu")],
        NoticeText.PartsOf(new() { Title = "Tea",
            Content = """Tea & cake</image="cake.png">at <five><a href="https://example.org">Menu</a>""" }));

    [Fact]
    public void APreviewHasFortyLettersAndNoHalfOne()
    {
        Assert.Equal(new string('灯', 40) + "...", NoticeText.SummaryOf(new() { Content = new string('灯', 41) }));
        Assert.Equal("!" + string.Concat(Enumerable.Repeat("🏮", 19)) + "...",
            NoticeText.SummaryOf(new() { Content = "!" + string.Concat(Enumerable.Repeat("🏮", 30)) }));
        Assert.Equal("The lamps are lit, and now there is talk...",
            NoticeText.SummaryOf(new() { Content = "The lamps are lit, and now there is talk of a market." }));
    }

    [Theory]
    [InlineData("0123456789", null), InlineData("84123456789", null), InlineData("|123456789", "UserInfo_12"),
        InlineData("9123456789", "UserInfo_12")]
    public void APhoneNumberBeginsWithTheCountryOrAZero(string phone, string? fault) =>
        Assert.Equal(fault, UIPopupUserInfo.FaultOf("Pim", "12345678", "pim@example.org", phone, "Lamp Street 4"));
}
