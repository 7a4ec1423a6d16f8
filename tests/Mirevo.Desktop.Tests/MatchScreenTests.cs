namespace Mirevo.Desktop.Tests;

[Collection(nameof(Game))]
public sealed class MatchScreenTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Ten seconds in which the player only looks. The others in the room are asked about each few seconds.</summary>
    [Fact]
    public void NothingIsAllocatedWhileARoomWaits()
    {
        const int Frames = 300, MayAllocate = 20;
        new RoomSamples().All[nameof(UICreateRoom)]();
        _lobby.Run(30);
        Assert.InRange(_lobby.FramesThatAllocate(Frames), 0, MayAllocate);
    }

    [Fact]
    public void NothingUnseenTakesAClick()
    {
        foreach (var open in (Action[])[() => { }, () => UIHallSelectMode.OpenUI(), new RoomSamples().All[nameof(UICreateRoom)]])
        {
            open();
            _lobby.Run(2);
            Assert.Empty(_lobby.Content.FindUnseen());
        }
    }

    /// <summary>New players win by lasting to the end, whatever their place.</summary>
    [Theory]
    [InlineData(nameof(UICombatSettlementPve), true)]
    [InlineData(nameof(UICombatSettlementPve) + "-lost", false)]
    public void OnlyWhoLastedToTheEndIsCrowned(string result, bool isCrowned)
    {
        new ResultSamples().All[result]();
        _lobby.Run(6);
        var crown = Scenes.Roots.SelectMany(static root => root.GetAllBelow<UIHeadComSettlement>()).Single().Node.Find("winner")!;
        Assert.Equal(isCrowned, crown.ActiveInTree);
    }

    /// <summary>Before the first fight whoever leaves may stand in the first place.</summary>
    [Fact]
    public void WhoLeavesEarlyHasNotWon()
    {
        var status = ResultSamples.Status(PVPMODE.TeamBattle, rank: 0);
        foreach (var camp in status.CampResult.Camp)
            (camp.WinType, camp.PlayerStat[0].IsDeath) = (WINTYPE.Fail, false);
        PvpStatusManager.CreateInstance();
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpStatus, status);
        var own = PvpStatusManager.Instance.pvpCombatSettlement!.MainPlayCampData!;
        Assert.Equal((0u, false, false), (own.Rank, own.IsWon, own.IsFirstWin));
    }

    [Fact]
    public void EverybodyStandsOnThePodiumAsInTheMatch()
    {
        new ResultSamples().All[nameof(UICombatSettlementOne)]();
        _lobby.Run(6);
        var figures = Scenes.Roots.SelectMany(static root => root.GetAllBelow<ActorModelBinder>(includeInactive: true))
            .Select(static figure => figure.Node.Name).ToArray();
        Assert.Equal(3, figures.Distinct().Count());
    }

    /// <summary>Nobody stands on the pillar of somebody who still plays.</summary>
    [Theory]
    [InlineData(nameof(UICombatSettlementOne), PVPMODE.MirevoRank, "UI_PodiumLow", 1, "UI_Podium", 3)]
    [InlineData(nameof(UICombatSettlementTwo), PVPMODE.TeamBattle, "UI_PodiumPairLow", 2, "UI_PodiumPair", 2)]
    public void ThePodiumWaitsForTheBest(string page, PVPMODE mode, string steps, int waiting, string podium, int best)
    {
        new ResultSamples().All[page + "-early"]();
        _lobby.Run(2);
        Assert.Equal((steps, waiting), Stage());
        var end = ResultSamples.Status(mode, rank: 5);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpEnd, new CSNtfPvpEnd { PvpId = end.PvpId, CampResult = end.CampResult });
        _lobby.Run(2);
        Assert.Equal((podium, best), Stage());
    }

    /// <summary>The others play on without the player, and their end comes afterwards.</summary>
    [Fact]
    public void AMatchLeftEarlyDoesNotShowUpInTheNextResult()
    {
        var (left, next) = (ResultSamples.Status(PVPMODE.Mirevo, rank: 7), ResultSamples.Status(PVPMODE.Mirevo, rank: 2));
        (left.PvpId, left.LeaveInAdvance) = (6, true);
        PvpStatusManager.CreateInstance();
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpStatus, left);
        var end = new CSNtfPvpEnd { PvpId = left.PvpId, CampResult = left.CampResult };
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpEnd, end);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpStatus, next);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpEnd, end);
        Assert.Equal(2u, PvpStatusManager.Instance.pvpCombatSettlement!.MainPlayCampData!.Rank);
    }

    /// <summary>Who leaves a match that goes on may still read the results when it ends.</summary>
    [Fact]
    public void ResultsFollowTheEndOfTheOthers()
    {
        new ResultSamples().All[nameof(UICombatSettlementOne)]();
        _lobby.Run(1);
        var title = Scenes.Roots.SelectMany(static root => root.GetAllBelow<TextGraphic>()).Single(static text => text.Node.Name == "TxtTitle");
        var before = PvpStatusManager.Instance.pvpCombatSettlement;
        var places = ResultSamples.Status(PVPMODE.MirevoRank, rank: 3);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpEnd, new CSNtfPvpEnd { PvpId = places.PvpId, CampResult = places.CampResult });
        _lobby.Run(1);
        Assert.Equal(Localization.GetText("Result_Place", 4u), title.Content);
        UIHallCombatSettlement.pvpCombatSettlement = before; // the end came while another window was open
        title.Content = "";
        title.Node.GetAbove<UIHallCombatSettlement>()!.InitUI();
        Assert.Equal(Localization.GetText("Result_Place", 4u), title.Content);
    }

    [Theory]
    [InlineData(PVPMODE.NewPlayer, "UI_PodiumLow", 1)]
    [InlineData(PVPMODE.MirevoRank, "UI_Podium", 3)]
    public void ResultsAreWholeWhenThePlayerComesBackToThem(PVPMODE mode, string podium, int figures)
    {
        ResultSamples.ComeFromMatch(mode, rank: 6);
        HallMainState.Enter();
        _lobby.Run(1);
        var result = PvpStatusManager.Instance.pvpCombatSettlement;
        Assert.NotEmpty(result!.listAward);
        PvpStatusManager.Instance.ClearPvpStatusData(); // what comes before the results has been seen
        UIHallCombatSettlement.ShowUI(SelfPlayerInfo.PlayerInfo, result);
        for (var time = 0; time < 2; time++)
        {
            _lobby.Run(2);
            Assert.Equal((podium, figures), Stage());
            UIHallPicBook.OpenUI(AttachTab.UIPicGameManual);
            _lobby.Run(1);
            Assert.Equal(time == 0, UIPopupAward.HasInstance);
            UIPopupAward.DestroyInstance();
            UIHallPicBook.Instance.OnBtnClose();
        }
    }

    /// <summary>The camera flies around the winner only once, and what the match was worth comes from the server then.</summary>
    [Fact]
    public void WhoComesBackToAVictorySeesTheRowsAtOnce()
    {
        const int Candy = 1000;
        ResultSamples.ComeFromMatch(PVPMODE.Mirevo, rank: 0);
        _lobby.Run(1);
        UIHallLevelUp.DestroyInstance();
        _lobby.Run(1);
        Assert.Equal((0, "60"), Shown());
        UIHallPicBook.OpenUI(AttachTab.UIPicGameManual);
        _lobby.Run(1);
        UIPopupAward.DestroyInstance();
        UIHallPicBook.Instance.OnBtnClose();
        _lobby.Run(1);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspGetEvalAward, new CSRspGetEvalAward
        {
            PlayerAwards = { [SelfPlayerInfo.UserId] = new() { Awards = { new Award { Id = Candy, Count = 60 } } } },
        });
        Assert.Equal((1, "60"), Shown());

        static (float, string) Shown() => (All<UIHallCombatSettlement>().Single().Group.Alpha,
            All<UIPlayerCombatSettlement>().Single(static row => row.Own.ActiveInTree).TxtAward.Content);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ProfilesAreShownAfterResults(bool isBookBetween)
    {
        ResultSamples.ComeFromMatch(PVPMODE.NewPlayer, rank: 6);
        _lobby.Run(1);
        UIHallLevelUp.DestroyInstance();
        _lobby.Run(1);
        Assert.Single(All<UICombatSettlementPve>());
        if (isBookBetween)
            UIHallPicBook.OpenUI(AttachTab.UIPicGameManual);
        _lobby.Run(1);
        UIHallMainPlayer.OpenUI(new PlayerInfo { UserId = "pim", UserName = "Pim" });
        _lobby.Run(1);
        Assert.Empty(All<UICombatSettlementPve>());
        Assert.Single(All<UIHallPlayerDetails>());
    }

    /// <summary>The arrow leads from the rival's profile back to the results, and from there to the lobby.</summary>
    [Fact]
    public void WhoLooksAtARivalComesBackToTheResults()
    {
        var status = ResultSamples.Status(PVPMODE.Mirevo, rank: 3);
        var rival = status.CampResult.Camp[1].PlayerStat[0];
        (rival.Id, rival.IsRobot) = ("pim", false);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpStatus, status);
        _lobby.Run(1);
        UIHallLevelUp.DestroyInstance();
        _lobby.Run(3);
        AnswerDetails(); // for the podium
        _lobby.Run(1);
        _lobby.Content.Click(All<UIPlayerCombatSettlement>().Single(static row => row.BtnFollow.Node.ActiveInTree).HeadPoint);
        AnswerDetails();
        _lobby.Run(1);
        Assert.Single(All<UIHallPlayerDetails>());
        UIPopupAward.DestroyInstance();
        UIHallMainPlayer.Instance.OnClose();
        _lobby.Run(1);
        Assert.Equal((HallMainPlayerState.Name, 1), (HallState.Instance.Fsm.CurrentStateName, All<UIHallCombatSettlement>().Count()));

        static void AnswerDetails()
        {
            var answer = new CSTcpMsg(CSMsgID.RspPlayerDetailInfo);
            answer.Rsp.PlayerDetailInfo = new() { Infos = { new CSDTPlayerDetailInfo
                { BaseInfo = new() { Id = "pim", UsrName = "Pim" }, Stat = new() { CurChessPlr = new() { Id = 10001 } } } } };
            HallConnector.Instance.Network.Pretend(answer);
        }
    }

    /// <summary>From a ranking to a profile, from one of its matches to the next profile, and back.</summary>
    [Fact]
    public void EachProfileLeadsBackToTheLast()
    {
        UIRanking.OpneUI(null);
        _lobby.Run(2);
        var ranking = HallState.Instance.Fsm.CurrentStateName;
        UIHallMainPlayer.OpenUI(new PlayerInfo { UserId = "pim", UserName = "Pim" });
        _lobby.Run(1);
        UIHallMainPlayer.OpenPage(AttachTab.UIHallPlayerDetails, new PlayerInfo { UserId = "odette", UserName = "Odette" });
        _lobby.Run(1);
        UIHallMainPlayer.Instance.OnClose();
        _lobby.Run(1);
        Assert.Equal(HallMainPlayerState.Name, HallState.Instance.Fsm.CurrentStateName);
        UIHallMainPlayer.Instance.OnClose();
        _lobby.Run(1);
        Assert.Equal(ranking, HallState.Instance.Fsm.CurrentStateName);
    }

    /// <summary>Whoever has come to a profile from a new screen gets back there, not to what was open in the window before.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AProfileLeadsBackToTheScreenItWasOpenedFrom(bool isRoom)
    {
        UIHallMainPlayer.OpenUI(new PlayerInfo { UserId = "pim", UserName = "Pim" });
        _lobby.Run(1);
        UIHallMainPlayer.OpenUI(new PlayerInfo { UserId = "odette", UserName = "Odette" });
        _lobby.Run(1);
        if (isRoom)
            new RoomSamples().All[nameof(UICreateRoom)]();
        else
            UIHallPicBook.OpenUI(AttachTab.UIPicGameManual);
        _lobby.Run(2);
        var screen = HallState.Instance.Fsm.CurrentStateName;
        UIHallMainPlayer.OpenUI(new PlayerInfo { UserId = "rusk", UserName = "Rusk" });
        _lobby.Run(1);
        UIHallMainPlayer.Instance.OnClose();
        _lobby.Run(1);
        Assert.Equal(screen, HallState.Instance.Fsm.CurrentStateName);
    }

    /// <summary>From the list of matches to a result, to a rival's profile and back, step by step.</summary>
    [Fact]
    public void TheMenuStillNamesThePageBelowAResult()
    {
        var status = ResultSamples.Status(PVPMODE.Mirevo, rank: 3);
        var match = PvpCombatSettlement.CreatPvpCombatSettlement(SelfPlayerInfo.PlayerInfo, status, [.. status.CampResult.Camp])!;
        UIHallMainPlayer.OpenUI(AttachTab.UIHallPlayerCombatSettlement);
        _lobby.Run(1);
        UIHallCombatSettlement.pvpCombatSettlement = match;
        UIHallMainPlayer.Instance.ShowUI(match.Attach);
        _lobby.Run(1);
        UIHallMainPlayer.OpenPage(AttachTab.UIHallPlayerDetails, new PlayerInfo { UserId = "pim", UserName = "Pim" });
        _lobby.Run(1);
        UIPopupAward.DestroyInstance();
        BackKey.Pressed.Invoke();
        _lobby.Run(1);
        Assert.Single(All<UIHallCombatSettlement>());
        BackKey.Pressed.Invoke();
        _lobby.Run(1);
        Assert.Single(All<UIHallPlayerCombatSettlement>());
        var chosen = All<UICommonMenuItem>().Single(static item => item.toggleMenu is { isChoose: true });
        Assert.Equal(AttachTab.UIHallPlayerCombatSettlement, chosen.toggleMenu!.id);
        BackKey.Pressed.Invoke();
        _lobby.Run(1);
        Assert.Equal(HallMainState.Name, HallState.Instance.Fsm.CurrentStateName);
    }

    /// <summary>The crown falls onto the title, and the results may open again before it lies there.</summary>
    [Fact]
    public void TheCrownLiesOnTheTitleInTheEnd()
    {
        new ResultSamples().All[nameof(UICombatSettlementOne)]();
        var page = Scenes.Roots.SelectMany(static root => root.GetAllBelow<UIHallCombatSettlement>()).Single();
        var place = page.winner.AnchoredPosition;
        for (var time = 0; time < 2; time++)
        {
            page.EndFlight();
            _lobby.Run(.2f);
            Assert.NotEqual(place, page.winner.AnchoredPosition);
        }
        _lobby.Run(2);
        Assert.Equal((place, true), (page.winner.AnchoredPosition, page.winner.ActiveInTree));
    }

    /// <summary>What the server says about the seats is there two frames later.</summary>
    [Fact]
    public void SeatsChangeAtOnce()
    {
        new RoomSamples().All[nameof(UICreateRoom)]();
        _lobby.Run(2);
        Assert.Equal(["Marlow", "Pim"], Names(0, 2));
        var swap = new TeamOPSwitchSlot { PlayerOne = "1", PlayerTwo = "2", SlotTwo = 2 };
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfTeamOp,
            new CSNtfTeamOP { OP = new TeamOP { Type = TEAMOP.SwitchSlot, SwitchSlot = swap } });
        _lobby.Content.Game.Run(2, 1 / 30f);
        Assert.Equal(["Pim", "Marlow"], Names(0, 2));

        static string[] Names(params int[] seats)
        {
            var shown = Scenes.Roots.SelectMany(root => root.GetAllBelow<UIRoomPlayerSlot>())
                .Where(seat => seat.Node.ActiveInTree).ToArray();
            return [
                .. seats.Select(
                    seat => shown[seat].Node.GetAllBelow<TextGraphic>().First(text => text.Node.Name == "NameTextMain").Content)];
        }
    }

    /// <summary>What can be seen.</summary>
    static IEnumerable<T> All<T>() where T : Component => Scenes.Roots.SelectMany(static root => root.GetAllBelow<T>());

    /// <summary>The podium, and how many stand on it.</summary>
    static (string, int) Stage() => (
        TemplateSingletonRoot.Instance.Root.Children.Single(static child => child.Name.StartsWith("UI_Podium")).Name,
        Scenes.Roots.SelectMany(static root => root.GetAllBelow<UIHeadComSettlement>()).Count());
}
