namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class TournamentTests
{
    readonly TournamentPackInfo _pack = new();

    [Fact]
    public void ACardOpensWithItsRoundAndMakesTheTournamentTheOneToPlay()
    {
        using var lobby = new LobbyGame();
        var tournament = ModeSamples.Tournament(3, "Weekly", opensIn: 600);
        TournamentMgr.Instance.Learn(tournament);
        ModeMgr.Instance.CurrentPvpType = ePvpType.Tournament;
        UIHallSelectMode.OpenUI();
        lobby.Run(2);
        lobby.Content.Click(lobby.Find("BtnMode"));
        Assert.Equal(0u, TournamentMgr.Instance.CurTournamentIdInMode);
        Assert.True(UIHallSelectMode.HasInstance);

        var range = tournament.StatusInfo.CurRoundInfo!.RoundData.ActivationTimeRanges[0];
        range.StartTime = tournament.Data!.TournamentStartTime;
        lobby.Run(1);
        lobby.Content.Click(lobby.Find("BtnMode"));
        Assert.Equal(3u, TournamentMgr.Instance.CurTournamentIdInMode);
        Assert.False(UIHallSelectMode.HasInstance);
    }

    /// <summary>Whoever makes it may still be in the team of somebody else, and in a cup.</summary>
    [Fact]
    public void ANewRoomChoosesAmongModes()
    {
        using var lobby = new LobbyGame();
        TournamentMgr.Instance.Learn(ModeSamples.Tournament(3, "Weekly", opensIn: -60));
        TeamManager.Instance.CreateTeam(1, PVPMODE.Mirevo, "");
        TeamManager.Instance.CaptainId = "PIM";
        lobby.Run(.1f);
        ModeMgr.Instance.CurrentPvpType = ePvpType.Tournament;
        SelfPlayerInfo.PlayerInfo.Level = 9;
        var room = new TeamOPSetting();
        UIHallSelectMode.OpenUI(new SelectModeContext { SettingData = room });
        lobby.Run(1);
        Assert.False(UIHallSelectMode.Instance.UICommonMenu.Node.ActiveSelf);
        UIHallSelectMode.Instance.Node.GetAllBelow<UISelectModeGameItem>().First(static card => card.IsContainsMode(PVPMODE.CombatTraining))
            .OnClickMode();
        Assert.Equal(PVPMODE.CombatTraining, (PVPMODE)room.SubMode);
    }

    /// <summary>Whoever was invited hasn't come. With somebody in it, a team can't play a cup.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATeamOfOneIsLeftForACup(bool hasGuest)
    {
        using var lobby = new LobbyGame();
        var cup = ModeSamples.Tournament(3, "Weekly", opensIn: -60);
        cup.Data!.BattleGroupDistribution = BATTLEGROUPTYPE.BattlegroupMatch;
        TournamentMgr.Instance.Learn(cup);
        TeamManager.Instance.CreateTeam(1, PVPMODE.Mirevo, "");
        if (hasGuest)
            HallConnector.Instance.Network.Pretend(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = "pim" });
        TournamentMgr.Instance.ReqTournamentPVP(3);
        Assert.Equal((!hasGuest, hasGuest),
            (HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspLeaveTeam), UIPopupTips.HasInstance));
        if (hasGuest)
            return;
        HallConnector.Instance.Network.Pretend(new CSTcpMsg(CSMsgID.RspLeaveTeam));
        Assert.Equal(3ul, LobbyGame.Asked[^1].Pvp.TournamentId);
    }

    /// <summary>It may have ended while the player was on another screen.</summary>
    [Fact]
    public void FromACupThatIsOverThePlayerIsLedBack()
    {
        using var lobby = new LobbyGame();
        HallTournamentDetailsState.Enter(7ul);
        lobby.Run(1);
        Assert.Equal((true, false), (HallMainState.IsInstanceActive, UIHallTournamentDetailsPanel.HasInstance));
        Assert.Empty(lobby.Content.Complaints);
    }

    /// <summary>All eight places belong to those who have played.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasMissedARoundHasNoPlaceInIt(bool hasPlayed)
    {
        const ulong Lantern = 5, First = 501;
        using var lobby = new LobbyGame();
        new CupSamples().All[nameof(UIHallTournamentDetailsPanel) + "-lantern"]();
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfCurrentTournaments, new CSNtfCurrentTournament { Tournaments = { [Lantern] = new()
        {
            Id = Lantern, Enroll = true, EnrollClass = 50, Round = First, LastGameId = 5011, Out = true, Battle = hasPlayed,
            RankInfo = { [First] = hasPlayed ? 8u : 0 },
        } } });
        lobby.Run(1);
        var panel = UIHallTournamentDetailsPanel.Instance.Node;
        Assert.Equal(hasPlayed ? "Finished in place 8" : "Round over", panel.GetAllBelow<UIRoundProgressItem>().First().StateText.Content);
        Assert.Equal(hasPlayed ? "8" : "-", panel.GetAllBelow<CupPlaceAward>().Single().CurRankText.Content);
    }

    /// <summary>Many rounds begin and end at midnight, when players look at it.</summary>
    [Fact]
    public void TheLineOfTimeIsRightInTheSecondOfAChange()
    {
        const ulong Lantern = 5, First = 501;
        using var lobby = new LobbyGame();
        new CupSamples().All[nameof(UIHallTournamentDetailsPanel) + "-lantern"]();
        var cup = TournamentMgr.Instance.GetTournamentPackInfoById(Lantern)!;
        var round = cup.GetRoundPackInfoById(First)!;
        foreach (var (time, hasBegun, hasEnded) in new[] { (round.RoundBeginTime - 1, false, false), (round.RoundBeginTime, true, false),
            (round.RoundEndTime - 1, true, false), (round.RoundEndTime, true, true) })
        {
            Util.SetSvrUtcTime(time);
            var shown = UITournamentNodeData.Of(cup)!;
            Assert.Equal((hasBegun, hasEnded), (shown.IsStarted, shown.AllRoundIsEnd));
        }
    }

    /// <summary>The player can get it while the page is open.</summary>
    [Fact]
    public void ATicketCountsAtOnce()
    {
        const uint Ticket = 1133;
        using var lobby = new LobbyGame();
        var cup = ModeSamples.Tournament(3, "Weekly", opensIn: 600);
        cup.StatusInfo.IsEnroll = false;
        cup.Data!.TournamentClassIds.Add(1);
        cup.ClassDataDict[1] = new(new() { TournamentClassId = 1, EnrollTickets = { new EnrollTicket { Id = Ticket, NeedNum = 2 } } });
        TournamentMgr.Instance.Learn(cup);
        UIHallTournamentDetailsPanel.ShowUI(3ul);
        lobby.Run(2);
        Assert.Contains("(0/2)", Conditions());
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfBagUpdate,
            new CSNtfBagUpdate { Awards = { new Award { Id = Ticket, Count = 1 } } });
        lobby.Run(.1f);
        Assert.Contains("(1/2)", Conditions());

        static string Conditions()
        {
            var lines = new List<UICustomText>();
            UIHallTournamentDetailsPanel.Instance.EnrollInfoPanelObj.Node.GetAllBelow(lines);
            return string.Concat(lines.SelectMany(static line => line.Texts).Select(static text => text?.Content));
        }
    }

    [Theory]
    [InlineData(1, 0, 11, false)]
    [InlineData(1, 11, 12, false)]
    [InlineData(1, 12, 12, false)]
    [InlineData(3, 31, 32, false)]
    [InlineData(3, 32, 32, true)]
    public void TheNextGameFollowsTheLastOne(ulong round, ulong last, ulong next, bool isOver)
    {
        var status = Cup().StatusInfo;
        (status.CurRoundInfo, status.LastGameId) = (_pack.RoundDataDict[round], last);
        Assert.Equal(next, status.CurGamesInfo!.GamesData.TournamentGamesId);
        Assert.Equal(isOver, status.IsFinishLastRound);
    }

    [Theory]
    [InlineData(1, 0, 11, 1, 11)]
    [InlineData(1, 11, 12, 2, 0)]
    [InlineData(3, 31, 32, 3, 32)]
    [InlineData(1, 11, 21, 1, 11)] // of another round
    public void AfterTheLastGameTheNextRoundBegins(ulong round, ulong last, ulong played, ulong nowRound, ulong nowLast)
    {
        var status = Cup().StatusInfo;
        (status.CurRoundInfo, status.LastGameId) = (_pack.RoundDataDict[round], last);
        status.UpdateLastGameId(played);
        Assert.Equal((nowRound, nowLast), (status.CurRoundInfo!.Id, status.LastGameId));
    }

    [Fact]
    public void GroupsWithoutPlayersKeepTheirPlace()
    {
        var division = new TournamentClassPackInfo(new() { TournamentClassId = 1, PlayerMaxLimit = 32, TournamentRoundIds = { 1, 2, 3 } });
        var drawn = Enumerable.Range(1, 6).ToDictionary(key => (uint)key, _ => new CSDTBattleGroup());
        drawn[3].Players.Add("anna", 1);
        for (var time = 0; time < 2; time++)
            division.SetBattleGroups(drawn);
        Assert.Equal([1, 0, 0, 0], division.BattleGroupDict[1].Select(group => group.Count));
        Assert.Equal([0, 0], division.BattleGroupDict[2].Select(group => group.Count));
    }

    [Fact]
    public void TheContentsOfAChestGoWithAClickBesideThem()
    {
        using var lobby = new LobbyGame();
        new ItemTipSamples().All[nameof(UIPopupTipsGoodsExt)]();
        lobby.Run(.2f);
        lobby.Content.Click(UIPopupTipsGoodsExt.Instance.Node.Find("around")!);
        lobby.Run(.2f);
        Assert.False(UIPopupTipsGoodsExt.HasInstance);
    }

    /// <summary>A step without a reward is none, but the others keep their numbers.</summary>
    [Fact]
    public void PointsOpenChests()
    {
        Award candy = new() { Id = 1000, Count = 5 };
        var row = new TournamentAwardsData { TournamentPointId = 4101 };
        row.RangeAwards.Add([new() { Min = 5, Awards = { candy } }, new() { Min = 10 }, new() { Min = 12, Awards = { candy } }]);
        row.RangeAwards.Add(new RangeAward { Min = 20, Awards = { candy } });
        Cup().StatusInfo.AddTournamentAward(4101, 12);
        _pack.StatusInfo.UpdateTournamentProgress(5);
        Assert.Equal([(0, false), (2, true), (3, false)], CupPointAwards.StepsOf(_pack, row).Select(step => (step.Index, step.CanGet)));
    }

    [Theory]
    [InlineData(0, 0, 1, false, "")]
    [InlineData(60, 0, 1, false, "Tournament_Tips_28")]
    [InlineData(0, -120, 1, false, "Tournament_Tips_29")]
    [InlineData(0, 0, 0, false, "Tournament_Tips_32")]
    [InlineData(0, 0, 1, true, "Tournament_Tips_30")]
    public void WhoCantSignUpIsToldWhy(int later, int end, uint entries, bool isIn, string reason)
    {
        using var lobby = new LobbyGame();
        CfgDataMgr.CfgCountryCode = "US";
        CfgDataMgr.InitTournamentData();
        var cup = new TournamentPackInfo
        {
            Data = new() { AttendTimeLimit = entries, EnrollStartTime = In(later - 60), EnrollEndTime = In(end + 60) },
        };
        cup.StatusInfo.IsEnroll = isIn;
        Assert.Equal(reason == "",
            TournamentUtility.JudgeTournamentEnroll(cup, new(new()), out var tip));
        Assert.Equal(reason == "" ? "Tournament_Tips_35" : reason, tip);

        static string In(long seconds) => Util.GetTimeFormat(Util.GetSvrUtcTime() + seconds, "yyyy-MM-dd HH:mm:ss");
    }

    /// <summary>Points of a match come with its results, unless the server has told the sum already.</summary>
    [Fact]
    public void PointsOfAMatchCountOnce()
    {
        using var lobby = new LobbyGame();
        var network = HallConnector.Instance.Network;
        Tell(46);
        network.Pretend(CSMsgID.NtfPvpStatus, new CSNtfPvpStatus { PvpId = 7, TournamentId = 1 }); // it still goes on
        ShowResults();
        Assert.Equal(46u, TournamentMgr.Instance.GetGlobalPoint());
        for (var time = 0; time < 2; time++)
            EndMatch(7);
        Assert.Equal(51u, TournamentMgr.Instance.GetGlobalPoint());
        network.Pretend(CSMsgID.NtfPvpStatus, new CSNtfPvpStatus { PvpId = 8, TournamentId = 1, Status = 1 });
        Tell(56);
        ShowResults();
        Assert.Equal(56u, TournamentMgr.Instance.GetGlobalPoint());

        void Tell(uint points) => network.Pretend(CSMsgID.NtfCurrentTournaments,
            new CSNtfCurrentTournament { Points = { [TournamentMgr.TournamentPointId] = points } });

        void EndMatch(ulong id)
        {
            network.Pretend(CSMsgID.NtfPvpStatus, new CSNtfPvpStatus { PvpId = id, TournamentId = 1, Status = 1 });
            ShowResults();
        }

        void ShowResults()
        {
            var award = new CSDTEvalAward { Awards = { new Award { Id = TournamentMgr.TournamentPointId, Count = 5 } } };
            network.Pretend(CSMsgID.RspGetEvalAward, new CSRspGetEvalAward { PlayerAwards = { [SelfPlayerInfo.UserId ?? ""] = award } });
        }
    }

    /// <summary>All popups of the lobby would come with it.</summary>
    [Fact]
    public void NewsOfCupsInterruptOnlyForAMatchThatCanBePlayed()
    {
        using var lobby = new LobbyGame();
        for (var second = 0; HallMainState.havePopupShow && second < 60; second++)
            lobby.Run(1);
        var cup = ModeSamples.Tournament(3, "Weekly", opensIn: 600);
        var round = cup.StatusInfo.CurRoundInfo!.RoundData;
        round.TournamentGamesIds.Add(31);
        cup.GamesDataDict[31] = new(new() { TournamentGamesId = 31, IsRemind = true }, 3);
        cup.ClassDataDict[1] = new(new() { TournamentClassId = 1 });
        TournamentMgr.Instance.Learn(cup);
        Assert.False(ShowsAnything());

        round.ActivationTimeRanges[0].StartTime = round.RoundStartTime;
        cup.Data!.BattleGroupDistribution = BATTLEGROUPTYPE.BattlegroupFixed;
        round.TournamentRoundId = 2;
        var division = cup.StatusInfo.EnrollClass = new(new() { TournamentRoundIds = { 1, 2 } });
        Assert.False(ShowsAnything()); // others still play for their place in the second round

        division.SetBattleGroups([new(1, new() { Players = { [SelfPlayerInfo.UserId!] = 2 } })]);
        TeamManager.Instance.CreateTeam(5, PVPMODE.Mirevo, "");
        TeamManager.Instance.AddMember("a friend");
        Assert.True(ShowsAnything());
        Assert.False(UITournamentTipsPopup.HasInstance);
        TeamManager.Instance.ClearTeam(isClearLastTeam: true);
        Assert.True(ShowsAnything());
        Assert.True(UITournamentTipsPopup.HasInstance);

        bool ShowsAnything()
        {
            ChatMgr.Instance.IsShowMarquee = false; // the first popup lets it run
            TournamentMgr.Instance.OnTournamentStatusChange.Invoke();
            lobby.Run(2);
            return ChatMgr.Instance.IsShowMarquee;
        }
    }

    /// <summary>For example that the last match is lost. It may come a moment after the news of the cup.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheReminderOfACupWaitsForWhatTheServerSays(bool isLate)
    {
        using var lobby = new LobbyGame();
        for (var second = 0; HallMainState.havePopupShow && second < 60; second++)
            lobby.Run(1);
        var cup = ModeSamples.Tournament(3, "Weekly", opensIn: -60);
        var round = cup.StatusInfo.CurRoundInfo!.RoundData;
        round.TournamentRoundId = isLate ? 8u : 9u; // each is told of once
        round.TournamentGamesIds.Add(31);
        cup.GamesDataDict[31] = new(new() { TournamentGamesId = 31, IsRemind = true }, 3);
        cup.ClassDataDict[1] = new(new() { TournamentClassId = 1 });
        TournamentMgr.Instance.Learn(cup);
        if (!isLate)
            Say();
        TournamentMgr.Instance.OnTournamentStatusChange.Invoke();
        if (isLate)
            Say();
        lobby.Run(2);
        Assert.False(UITournamentTipsPopup.HasInstance);
        UIPopupRules.Instance!.OnClose();
        lobby.Run(2);
        Assert.True(UITournamentTipsPopup.HasInstance);

        static void Say() => HallConnector.Instance.Network.Pretend(CSMsgID.NtfForbidInfo,
            new CSNtfForbidInfo { Title = "Common_Prompt", Content = "Server_MatchLost" });
    }

    /// <summary>Tables and records of another version don't always fit together.</summary>
    [Fact]
    public void StrangeCupsDoNoHarm()
    {
        using var lobby = new LobbyGame();
        var (empty, reversed, crowded) =
            (new TournamentData { TournamentId = 11 }, new TournamentData { TournamentId = 14 }, new TournamentData { TournamentId = 15 });
        (reversed.TournamentStartTime, reversed.TournamentEndTime) = ("2030-01-01 00:00:00", "2020-01-01 00:00:00");
        crowded.TournamentClassIds.Add(99); // no table has it
        foreach (var row in (TournamentData[])[empty, reversed, crowded])
        {
            var cup = new TournamentPackInfo { Data = row };
            var division = cup.ClassDataDict[99] =
                new(new() { TournamentClassId = 99, PlayerMaxLimit = 4000, TournamentRoundIds = { 1, 2 } });
            division.SetBattleGroups(new Dictionary<uint, CSDTBattleGroup>
            {
                [1] = new(), [2] = new() { Players = { Enumerable.Range(0, 500).ToDictionary(id => $"{id}", _ => 1ul) } },
            });
            (cup.StatusInfo.IsEnroll, cup.StatusInfo.EnrollClass) = (true, division);
            cup.StatusInfo.CurRoundInfo = new(new() { TournamentRoundId = 1 }, 99);
            TournamentMgr.Instance.Learn(cup);
            UIHallTournament.ShowUI();
            UIHallTournamentDetailsPanel.ShowUI(row.TournamentId);
            UIAgainstPopup.Open(division);
            TournamentMgr.Instance.OnTournamentStatusChange.Invoke();
            lobby.Run(2);
        }
        Assert.Empty(lobby.Content.Complaints);
    }

    /// <summary>Three rounds of two games each. The player has signed up.</summary>
    TournamentPackInfo Cup()
    {
        _pack.ClassDataDict[1] = new(new() { TournamentClassId = 1, TournamentRoundIds = { 1, 2, 3 } });
        for (ulong id = 1; id <= 3; id++)
        {
            _pack.RoundDataDict[id] = new(new() { TournamentRoundId = id, TournamentGamesIds = { id * 10 + 1, id * 10 + 2 } }, 1);
            foreach (var game in _pack.RoundDataDict[id].RoundData.TournamentGamesIds)
                _pack.GamesDataDict[game] = new(new() { TournamentGamesId = game }, id);
        }
        (_pack.StatusInfo.IsEnroll, _pack.StatusInfo.EnrollClass) = (true, _pack.ClassDataDict[1]);
        return _pack;
    }
}
