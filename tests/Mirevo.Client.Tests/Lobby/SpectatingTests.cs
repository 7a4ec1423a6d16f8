namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class SpectatingTests
{
    /// <summary>Cards are used again for other matches.</summary>
    [Fact]
    public void AnAnnouncedMatchShowsItsOwnPicture()
    {
        using var lobby = new LobbyGame();
        new SpectatingSamples().All[nameof(UIHallSpectator) + "-cups"]();
        lobby.Run(1);
        var card = UIHallSpectator.Instance.Node.GetBelow<UIHallSpectatorTournament>()!.bigshow;
        foreach (var (id, picture) in ((ulong, string)[])[(1, "Final.png"), (2, ""), (1, "Final.png"),
            (3, "https://example.invalid/Final.png")])
        {
            SpectatorMgr.Instance.thirdPvpInfos[id].BigPic = picture;
            Utility.SafeWriteAllBytes(NetPictures.FileOf("Final.png"), new Picture(80, 50).ToPng());
            Utility.SafeWriteAllBytes(NetPictures.FileOfUrl("https://example.invalid/Final.png"), new Picture(80, 50).ToPng());
            card.InitUI(new SpectatorData(new() { PvpId = id + 100, ThirdPvpID = id, PlayerInfo = new() { Id = "1" } }, ""));
            Assert.Equal((id, id == 1, id != 1), (id, card.Picture.Node.ActiveInTree, card.Ground.Node.ActiveInTree));
        }
    }

    /// <summary>The server answers when the lobby is there already.</summary>
    [Fact]
    public void TheLobbyMarksWhereACupCanBeWatched()
    {
        using var lobby = new LobbyGame();
        lobby.Run(2);
        foreach (var isOn in new[] { true, false })
        {
            SpectatorMgr.Instance.HaveThirdPvp = isOn;
            lobby.Run(.1f);
            Assert.Equal(isOn, lobby.Find("CitySpectator").Find("buttonClick/goRedPoint")!.ActiveSelf);
            UIHallSpectator.ShowUI();
            lobby.Run(.1f);
            Assert.Equal([false, false, isOn], UIHallSpectator.Instance.UICommonMenu.Node.GetAllBelow<UICommonMenuItem>()
                .Select(static page => page.Node.Get<UILink>()!.Get("red_point")!.ActiveSelf));
            UIHallSpectator.DestroyInstance();
        }
    }

    [Fact]
    public void ACardFollowsTheNumberOfWatchers()
    {
        using var lobby = new LobbyGame();
        new SpectatingSamples().All[nameof(UIHallSpectator)]();
        lobby.Run(1);
        var card = UIHallSpectator.Instance.Node.GetAllBelow<UISpectatorItem>().First(static item => item.txtCnt.Content == "40 watching");
        SpectatorMgr.Instance.ListFor(SpectatorMgr.GenerateModeDanKey(-1, -1)).Datas[0].BaseData.ObserveCount = 41;
        lobby.Run(6);
        Assert.Equal("41 watching", card.txtCnt.Content);
    }

    [Fact]
    public void BelowTheLastMatchTheNextOnesAppear()
    {
        using var lobby = new LobbyGame();
        new SpectatingSamples().All[nameof(UIHallSpectator)]();
        lobby.Run(1);
        var known = SpectatorMgr.Instance.ListFor(SpectatorMgr.GenerateModeDanKey(-1, -1)).Datas;
        var (before, list) = (known.Count, (ScrollViewOnDragFiller)UIHallSpectator.Instance.Node.GetBelow<ScrollViewOnDragFiller>()!);
        list.Content!.AnchoredPosition += new Vector2(0, 10_000);
        list.DragEndVector!(default, default);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspGetRecommendPvp,
            new CSRspGetRecommendPvp { Recommends = { new CSDTRecommendPvpInfo { PvpId = 99, PlayerInfo = new() { Id = "1" } } } });
        lobby.Run(.1f);
        Assert.Equal(before + 1, known.Count);
    }

    /// <summary>A short pull turns nothing, and neither end can be passed.</summary>
    [Fact]
    public void BoxesTurnPageByPage()
    {
        using var lobby = new LobbyGame();
        new SpectatingSamples().All[nameof(UIPopupSpectatorReward)]();
        var window = UIPopupSpectatorReward.Instance;
        var strip = (ScrollViewOnDragFiller)window._svf.ScrollView!;
        foreach (var (way, page) in ((float, int)[])[(50, 1), (-49, 1), (-50, 2), (-50, 2), (49, 2), (50, 1)])
        {
            strip.DragEndVector!(new(way, 0, 0), default);
            lobby.Run(.5f);
            Assert.Equal(($"Boxes {page}/2", page * 3 - 3), (window._textTitle.Content, window._svf.StartIdx));
        }
    }
}
