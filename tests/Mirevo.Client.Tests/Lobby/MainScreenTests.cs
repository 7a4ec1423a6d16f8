namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class MainScreenTests
{
    const float BannerTime = 6;

    /// <summary>
    /// Twenty seconds in which nobody touches anything. The news take turns, and a picture may arrive.
    /// </summary>
    [Fact]
    public void NothingIsAllocatedWhileNothingHappens()
    {
        const int Frames = 600, MayAllocate = 5;
        using var lobby = new LobbyGame();
        lobby.Run(20);
        Assert.InRange(lobby.FramesThatAllocate(Frames), 0, MayAllocate);
        Assert.Empty(lobby.Content.Complaints);
    }

    /// <summary>Each one opens something or says why not, except a banner without news and the way to where the player is.</summary>
    [Fact]
    public void EveryButtonAnswers()
    {
        using var lobby = new LobbyGame();
        string[] places =
            [.. All<Button>().Where(button => button is { IsActive: true, Interactable: true }).Select(button => button.Node.Path)];
        var silent = new List<string>();
        foreach (var place in places)
        {
            var windows = All<Component>().OfType<IUIMenu>().ToHashSet();
            lobby.Content.Click(All<Button>().First(button => button.Node.Path == place));
            lobby.Run(.5f);
            var opened = All<Component>().OfType<IUIMenu>().Except(windows).ToArray();
            if (opened.Length == 0)
                silent.Add(place);
            foreach (var window in opened)
                window.Close();
            UIHallMain.OpenUI();
            lobby.Run(1);
        }
        Assert.Collection(silent, banner => Assert.Contains("/UIHallBanner/", banner), home => Assert.Contains("/ui_home_icon/", home));

        static IEnumerable<T> All<T>() where T : Component => Scenes.Roots.SelectMany(root => root.GetAllBelow<T>());
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 25, .25f)]
    [InlineData(0, 0, 1)] // the highest one has nothing to reach any more
    public void BarShowsTheWayToTheNextLevel(int level, int percent, float filled)
    {
        using var lobby = new LobbyGame(login =>
        {
            login.Base.Level = level > 0 ? (uint)level : CfgDataMgr.Instance.MaxAccountLv;
            login.Base.Exp = CfgDataMgr.Instance.GetAccountLevelData(login.Base.Level)!.NeedExp * (uint)percent / 100;
        });
        Assert.Equal(filled, lobby.Find("CityMainPlayerButton").GetBelow<Slider>()!.Value, 2);
    }

    /// <summary>Over the figure, too: nobody may write larger or redder than others.</summary>
    [Fact]
    public void ANameIsShownAsItWasTyped()
    {
        const string Name = "<size=90>A";
        using var lobby = new LobbyGame(login => login.UsrName = Name);
        lobby.Run(2);
        var texts = Scenes.Roots.SelectMany(root => root.GetAllBelow<TextGraphic>()).Where(text => text.Content == Name).ToArray();
        Assert.Contains(texts, text => text.GetAbove<UIHeadTrain>() != null);
        Assert.DoesNotContain(texts, text => text.RichText);
    }

    [Fact]
    public void AnotherDayHasAnotherFirstWin()
    {
        using var lobby = new LobbyGame(login => login.Extra.DailyFirstWin = true);
        Assert.False(Button().ActiveSelf);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPassDay, new CSNtfPassDayBody());
        lobby.Run(.1f);
        Assert.True(Button().ActiveSelf);

        static Node Button() => UIHallMain.Instance.Get<UILink>()!.Get("CityFisterWinButton")!;
    }

    /// <summary>Its own pictures have no words, as they are the same in every language. Downloaded ones bring theirs.</summary>
    [Theory]
    [InlineData("banner_cups.jpg", "UIHallTournament", "Weekly cups", "每周杯赛")]
    [InlineData("banner_pass.jpg", "UIHallBattlePassport", "Battle pass", "战令")]
    [InlineData("https://example.org/cups.jpg", "UIHallTournament", "", "")]
    public void BannersSayWhereTheyLead(string picture, string window, string words, string chinese)
    {
        using var lobby = new LobbyGame();
        var carousel = lobby.Find("UIHallBanner").Get<UIHallBanner>()!;
        carousel.Show([new CSDTBanner { Id = 1, PicUrl = picture, SkipName = window }]);
        lobby.Run(1);
        var caption = carousel.Node.GetBelow<UIHallBannerItem>()!.Node.Find("Caption")!;
        Assert.Equal(words, caption.Get<TextGraphic>()!.Content);
        Assert.Equal(words != "", caption.ActiveInTree);
        Localization.SetLanguage(LanguageType.ChineseSimplified);
        lobby.Run(.1f);
        Assert.Equal(chinese, caption.Get<TextGraphic>()!.Content);
    }

    [Fact]
    public void BannersGoRoundForEver()
    {
        using var lobby = new LobbyGame();
        var carousel = lobby.Find("UIHallBanner").Get<UIHallBanner>()!;
        carousel.Show([new CSDTBanner { Id = 1 }, new CSDTBanner { Id = 2 }, new CSDTBanner { Id = 3 }]);
        var seen = new List<uint>();
        for (var turn = 0; turn < 8; turn++)
        {
            seen.Add(InView(carousel));
            lobby.Run(BannerTime);
        }
        Assert.Equal([1, 2, 3, 1, 2, 3, 1, 2], seen);
    }

    /// <summary>At midnight the server tells all of them again, and perhaps of others.</summary>
    [Fact]
    public void NewsLeaveTheBannerThatIsLookedAt()
    {
        using var lobby = new LobbyGame();
        var (carousel, network) = (lobby.Find("UIHallBanner").Get<UIHallBanner>()!, HallConnector.Instance.Network);
        NoticeManager.Instance.InitLoginBanner([Banner(7), Banner(6), Banner(5)]);
        lobby.Run(BannerTime);
        Assert.Equal(6u, InView(carousel));
        foreach (var id in (uint[])[7, 6, 5, 8])
            network.Pretend(CSMsgID.NtfAddBanner, new CSNtfAddBanner { Banner = Banner(id) });
        lobby.Run(1);
        Assert.Equal(6u, InView(carousel));
        network.Pretend(CSMsgID.NtfRemoveBanner, new CSNtfRemoveBanner { Id = 6 });
        lobby.Run(1);
        Assert.Equal(8u, InView(carousel));

        static CSDTBanner Banner(uint id) => new() { Id = id, BannerType = BANNERTYPE.Hall, ShowBeginTime = 1 };
    }

    static uint InView(UIHallBanner carousel)
    {
        var window = carousel.Node.GetBelow<ScrollView>()!;
        var middle = ((RectNode)window.Node).PointToWorld(default);
        return carousel.Node.GetAllBelow<UIHallBannerItem>().Where(static item => item.Node.ActiveSelf)
            .MinBy(item => MathF.Abs(((RectNode)item.Node).PointToWorld(default).X - middle.X))!.banner!.Id;
    }
}
