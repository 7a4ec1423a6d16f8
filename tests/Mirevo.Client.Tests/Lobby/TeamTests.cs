namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class TeamTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    static TeamManager Team => TeamManager.Instance;

    static FriendsDataMgr Friends => FriendsDataMgr.Instance;

    public void Dispose() => _lobby.Dispose();

    [Fact]
    public void InvitationsAreListedOnceForEachFriendTheNewestFirst()
    {
        Tell(CSMsgID.NtfBlacklist, new CSNtfBlacklist { Blacklist = { ["rude"] = 1 } });
        foreach (var (id, mode) in ((string, PVPMODE)[])[("pim", PVPMODE.Mirevo), ("odette", PVPMODE.TeamBattle), ("rude", PVPMODE.Mirevo),
            ("rusk", PVPMODE.Melee), ("pim", PVPMODE.TeamBattle)])
            Invite(id, mode);
        Assert.Equal([("pim", PVPMODE.TeamBattle), ("odette", PVPMODE.TeamBattle)],
            Team.InviteDatas.Select(invite => (invite.InviteUserId, invite.Mode)));
        Assert.True(UIPopupTeamInvites.HasInstance);

        Team.DeleteInviteData("pim", isRejected: false, rejectedTog: true);
        Invite("pim", PVPMODE.Mirevo);
        Assert.Equal("odette", Assert.Single(Team.InviteDatas).InviteUserId);
        Team.DeleteInviteData("odette", isRejected: false, rejectedTog: false);
        Assert.False(UIPopupTeamInvites.HasInstance);
    }

    /// <summary>Whoever leaves the room of a cup may miss its match.</summary>
    [Theory]
    [InlineData(JOINTEAMTYPE.Invited, true)]
    [InlineData(JOINTEAMTYPE.Tournament, false)]
    public void AnInvitationComesToWhoIsAloneInATeamButNotInACup(JOINTEAMTYPE way, bool isShown)
    {
        Team.JoinTeam(new CSRspJoinTeam { TeamId = 9, Mode = PVPMODE.Mirevo, JoinType = way, Ids = { SelfPlayerInfo.UserId },
            SlotPlayers = { new CSDTTeamSlotPlayer { Id = SelfPlayerInfo.UserId } },
            RoomInfo = way == JOINTEAMTYPE.Tournament ? new TournamentRoom { MaxPlayerCount = 8 } : null });
        Invite("pim", PVPMODE.Mirevo);
        Assert.Equal(isShown, UIPopupTeamInvites.HasInstance);
    }

    [Fact]
    public void WhoFollowsEachOtherAreFriendsUntilOneStops()
    {
        Tell(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { ["pim"] = true, ["odette"] = false }, FansCount = 1 });
        Assert.True(IsFriend("pim"));
        Assert.False(IsFriend("odette"));
        Tell(CSMsgID.NtfNewFollower, new CSNtfNewFollower { Fans = "odette" });
        Assert.True(IsFriend("odette"));
        Tell(CSMsgID.NtfLostFollower, new CSNtfLostFollower { Fans = "pim" });
        Assert.False(IsFriend("pim"));
        Assert.True(Friends.CheckFriendStatuByIdByType("pim", FRIENDTYPE.Follow));

        static bool IsFriend(string id) => Friends.CheckFriendStatuByIdByType(id, FRIENDTYPE.FollowEachOther);
    }

    [Fact]
    public void SeatsThatARoomDoesNotHaveAreIgnored()
    {
        var own = SelfPlayerInfo.UserId;
        Team.CreateTeam(1, PVPMODE.Custom, "");
        Team.InitRoom(new TeamOPSetting { Name = "Room" },
            [new CSDTTeamSlotPlayer { Id = own }, new CSDTTeamSlotPlayer { Id = "pim", Slot = 9999 }]);
        Join("odette", 3, TEAMGROUP.TypeCompetotpr);
        Join("odette", 4, TEAMGROUP.TypeCompetotpr);
        Join("rusk", uint.MaxValue, TEAMGROUP.TypeCompetotpr);
        Join("tilda", 0, (TEAMGROUP)7);
        Assert.Equal([own, "odette"], Team.CustomInfo.RoomPlayerList);
        Assert.Equal(8, Team.CustomInfo.RoomPlayerDict.Count);

        static void Join(string id, uint slot, TEAMGROUP group) =>
            Tell(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = id, Slot = slot, GroupId = group });
    }

    /// <summary>Computers have no names, and are counted in this order.</summary>
    [Fact]
    public void WhoWasInTheTeamKeepsToTheOrderOfSeatsInItsRoom()
    {
        var own = SelfPlayerInfo.UserId;
        Team.CreateTeam(1, PVPMODE.TeamBattle, "");
        Tell(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = "pim", Slot = 1 });
        Tell(CSMsgID.NtfSetTeamMode, new CSNtfSetTeamMode
        {
            Mode = PVPMODE.Custom, Setting = new TeamOPSetting { Name = "Room" },
            SlotPlayers = { new CSDTTeamSlotPlayer { Id = own }, new CSDTTeamSlotPlayer { Id = "pim", Slot = 1 } },
        });
        Assert.Equal([own, "pim"], Team.MemberIds);
    }

    [Fact]
    public void TheChatOfARoomHasItsName()
    {
        Team.CreateTeam(1, PVPMODE.Custom, "");
        UIChat.OpenUI(EChatType.TEAM_CHAT);
        _lobby.Run(1);
        Assert.Equal(Localization.GetText("Create_Room_Room_3"), UIChat.Instance.TabTeamText.Content);
        UIChat.Instance.Close();
    }

    [Fact]
    public void ARoomDoesNotReadTheChatOfTheOneBefore()
    {
        Team.CreateTeam(1, PVPMODE.Custom, "");
        Tell(CSMsgID.NtfTeamMsg, new CSNtfTeamMsg { Id = "pim", Msg = "Only for us" });
        Team.ClearData();
        Team.CreateTeam(1, PVPMODE.Custom, ""); // back from a match
        Assert.Single(ChatMgr.Instance.GetChatMsgDatas(EChatType.TEAM_CHAT));
        Team.ClearData();
        Team.CreateTeam(2, PVPMODE.Custom, "");
        Assert.Empty(ChatMgr.Instance.GetChatMsgDatas(EChatType.TEAM_CHAT));
    }

    [Fact]
    public void TheListOfRoomsIsTheSameAfterALookElsewhere()
    {
        UIHallWorkshopRoomList.OpenUI();
        _lobby.Run(1);
        UIHallWorkshopRoomList.Instance.Fill([new TeamBaseInfo { TeamId = 5, Name = "Pim's room" }]);
        UIHallBaseCreateRoomSet.OpenUI();
        _lobby.Run(1);
        Assert.False(UIHallWorkshopRoomList.IsVisable);
        HallState.GoBack();
        _lobby.Run(1);
        Assert.Single(UIHallWorkshopRoomList.Instance.Rooms.ItemsParams!);
        UIHallWorkshopRoomList.Instance.OnClose();
        _lobby.Run(1);
        Assert.False(UIHallWorkshopRoomList.HasInstance);
    }

    /// <summary>The settings with which it was made lie behind it.</summary>
    [Fact]
    public void WhoLeavesARoomIsNotAskedToMakeAnotherOne()
    {
        UIHallBaseCreateRoomSet.OpenUI();
        _lobby.Run(1);
        Assert.True(HallBaseCreateRoomSetState.IsInstanceActive);
        Team.CreateTeam(1, PVPMODE.Custom, "");
        Team.InitRoom(new TeamOPSetting { Name = "Room" }, [new CSDTTeamSlotPlayer { Id = SelfPlayerInfo.UserId }]);
        UICreateRoom.OpenUI();
        _lobby.Run(1);
        Assert.True(HallCreateRoomState.IsInstanceActive);
        HallState.GoBack();
        _lobby.Run(1);
        Assert.True(HallMainState.IsInstanceActive);
    }

    [Fact]
    public void AFullRoomCanStart()
    {
        var others = Enumerable.Range(1, 7)
            .Select(static seat => new CSDTTeamSlotPlayer { Id = $"AI_{seat}", IsAI = true, Slot = (uint)seat });
        Team.CreateTeam(1, PVPMODE.Custom, "");
        Team.InitRoom(new TeamOPSetting { Name = "Room", SubMode = (uint)PVPMODE.NewPlayer },
            [new CSDTTeamSlotPlayer { Id = SelfPlayerInfo.UserId }, .. others]);
        UICreateRoom.OpenUI();
        _lobby.Run(1);
        Assert.False(UIScreenLock.HasInstance);
        UICreateRoom.Instance.Begin();
        Assert.True(UIScreenLock.HasInstance); // the server is asked
        UICreateRoom.Instance.Node.GetAllBelow<UIRoomPlayerSlot>().First(static seat => seat.SlotInfo?.CurSlotUserId == "AI_5")
            .OnClickKickOff();
        var asked = LobbyGame.Asked[^1].KickOffTeamPlayer;
        Assert.Equal(("AI_5", 5u), (asked.Id, asked.Slot));
    }

    [Fact]
    public void ARoomWithTwiceTheSamePlayerHasEverybodyOnce()
    {
        var own = SelfPlayerInfo.UserId;
        Team.JoinTeam(new CSRspJoinTeam
        {
            TeamId = 7, Mode = PVPMODE.Custom, Captain = "pim", Setting = new TeamOPSetting { Name = "Room" },
            Ids = { "pim", own, own, "" }, ReadyIds = { "pim", "pim", "nobody" },
            SlotPlayers = { new CSDTTeamSlotPlayer { Id = "pim" }, new CSDTTeamSlotPlayer { Id = own, Slot = 2 },
                new CSDTTeamSlotPlayer { Id = own, Slot = 1 }, new CSDTTeamSlotPlayer { Id = "rusk", Group = (TEAMGROUP)7 } },
        });
        Assert.Equal(["pim", own], Team.MemberIds);
        Tell(CSMsgID.NtfTeamOp, new CSNtfTeamOP { OP = new TeamOP { Type = TEAMOP.SwitchSlot } });
        Tell(CSMsgID.NtfTeamOp,
            new CSNtfTeamOP { OP = new TeamOP { Type = TEAMOP.SwitchGroup,
                ChangeGroup = new TeamOPChangeGroup { Pid = own, GroupId = 7, Slot = -1 } } });
        Assert.Equal(["pim", own], Team.MemberIds);
    }

    /// <summary>Somebody floods the player with invitations.</summary>
    [Fact]
    public void AThousandInvitationsCostNoFrame()
    {
        Invite("pim", PVPMODE.Mirevo); // the window opens
        _lobby.Run(1);
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (var i = 0; i < 1000; i++)
            Invite($"{i}", PVPMODE.Mirevo);
        _lobby.Run(.1f);
        Assert.InRange(Team.InviteDatas.Count, 1, 20);
        Assert.True(watch.ElapsedMilliseconds < 1000, $"{watch.ElapsedMilliseconds} ms");
    }

    /// <summary>While the server thinks, nothing can be pressed. Its news end that, but there are none of what it refuses.</summary>
    [Fact]
    public void ARefusedWishFreesTheScreenAndSaysWhy()
    {
        Team.CreateTeam(1, PVPMODE.Custom, "");
        Team.InitRoom(new TeamOPSetting { Name = "Room" }, [new CSDTTeamSlotPlayer { Id = SelfPlayerInfo.UserId }]);
        _lobby.Run(1);
        var changes = 0;
        foreach (var (answer, wish) in new (CSMsgID, Action)[]
        {
            (CSMsgID.RspTeamReady, () => Team.ReqTeamReady(true)),
            (CSMsgID.RspJoinTeam, () => Team.ReqJoinTeam(new() { TeamId = 5 })),
            (CSMsgID.RspTeamOp, () => Team.ReqChangeRoomSetting(new TeamOPSetting { Name = "Room" }, () => changes++)),
            (CSMsgID.RspSwitchModeInTeam, () => WorkshopMgr.Instance.StartWorkshopMatch(101, 1)),
        })
        {
            wish();
            Assert.True(UIScreenLock.HasInstance);
            var refusal = new CSTcpMsg(answer);
            refusal.Rsp.ErrCode = RESULT.Fail;
            HallConnector.Instance.Network.Pretend(refusal);
            _lobby.Run(.1f);
            Assert.Equal((answer, false, true), (answer, UIScreenLock.HasInstance, UIPopupTips.HasInstance));
            UIPopupTips.Hide();
        }
        Tell(CSMsgID.NtfTeamOp,
            new CSNtfTeamOP { OP = new TeamOP { Type = TEAMOP.ChangeName, ChangeName = new TeamOPChangeName { Name = "Other" } } });
        Assert.Equal(0, changes);
    }

    /// <summary>To whoever wants to play the next round, the cup itself is no reason.</summary>
    [Theory]
    [InlineData(JOINTEAMTYPE.Tournament, "Your group's match is still running")]
    [InlineData(JOINTEAMTYPE.Invited, "A cup match comes first")]
    public void ACupMatchIsAnotherReasonForItsOwnPlayers(JOINTEAMTYPE way, string reason)
    {
        Team.ReqJoinTeam(new() { TeamId = 5, JoinType = way });
        var refusal = new CSTcpMsg(CSMsgID.RspJoinTeam);
        refusal.Rsp.ErrCode = RESULT.TournamentPvpRunning;
        HallConnector.Instance.Network.Pretend(refusal);
        Assert.Equal(reason, UIPopupTips.Instance.Msg.Content);
    }

    [Fact]
    public void OnlyTheCaptainChoosesTheMapOfATeam()
    {
        Team.CreateTeam(1, PVPMODE.Mirevo, "");
        Team.CaptainId = "pim";
        WorkshopMgr.Instance.StartWorkshopMatch(101, 1);
        Assert.Equal((false, true), (UIScreenLock.HasInstance, UIPopupTips.HasInstance));
    }

    [Fact]
    public void AnInvitationToAMapNamesItOnceItIsKnown()
    {
        Invite("pim", PVPMODE.TeamBattle);
        Tell(CSMsgID.NtfInviteJoinTeam,
            new CSNtfInviteJoinTeam { Id = "odette", TeamId = 8, Workshop = new WorkshopSetting { MapId = 101, SubMapId = 1 } });
        var window = UIPopupTeamInvites.Instance;
        window.OnMemberItemCall(Team.InviteDatas[0]);
        Assert.Equal("", window.TxtInfo.Content);
        var map = new WorkshopMapBaseInfo { Id = 101, Name = "Moonwell", SubList = { new SubModeInfo { Id = 1, Name = "Full table" } } };
        WorkshopUtility.ConvertBaseInfoToBaseData(map, WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(101, false));
        WorkshopMgr.Instance.OnCommonBaseDataChangeCallback.Invoke();
        Assert.Contains("Moonwell-Full table", window.TxtInfo.Content);
    }

    [Theory]
    [InlineData(503, 0, "Lantern cup, final")]
    [InlineData(0, 0, "Classic")]
    [InlineData(0, 101, "Moonwell-Full table")]
    public void AnInvitationToWatchNamesTheMatchAndStaysUntilThePlayerWatches(ulong round, int map, string offer)
    {
        CfgDataMgr.InitTournamentData();
        WorkshopUtility.ConvertBaseInfoToBaseData(
            new WorkshopMapBaseInfo { Id = 101, Name = "Moonwell", SubList = { new SubModeInfo { Id = 1, Name = "Full table" } } },
            WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(101, false));
        Tell(CSMsgID.NtfInviteObserve,
            new CSNtfInviteObserve { Inviter = "pim", PvpId = 7, TNClassRound = round, WSSetting = new() { MapId = map, SubMapId = 1 } });
        Assert.EndsWith(offer, UIPopupTeamInvites.Instance.TxtInfo.Content);
        UIPopupTeamInvites.Instance.OnAcceptClick();
        UIPopupDialog.Close(ButtonType.Button2);
        Assert.Single(Team.InviteDatas);
    }

    /// <summary>And nobody stays ready for what costs something else.</summary>
    [Fact]
    public void TheRoomsWindowFollowsWhatTheCaptainChooses()
    {
        var own = SelfPlayerInfo.UserId;
        WorkshopUtility.ConvertBaseInfoToBaseData(
            new WorkshopMapBaseInfo { Id = 103, SubList = { new SubModeInfo { Id = 3, TicketId = 1133, TicketNum = 1 } } },
            WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(103, false));
        EnterRoom(new TeamOPSetting { Name = "Room", SubMode = (uint)PVPMODE.TeamBattle });
        foreach (var (map, window) in ((int, Type)[])[(103, typeof(UICreateWorkshopRoom)), (101, typeof(UICreateWorkshopRoom)),
            (0, typeof(UICreateRoom))])
        {
            Team.SetReady(own, true);
            Tell(CSMsgID.NtfTeamOp, new CSNtfTeamOP { OP = new TeamOP { PID = "pim", Type = TEAMOP.Setting, Setting = new TeamOPSetting
                { Name = "Room", SubMode = (uint)PVPMODE.TeamBattle, Workshop = new() { MapId = map, SubMapId = map % 100 } } } });
            _lobby.Run(1);
            Assert.Equal((map, window, false), (map, UICreateRoom.Instance.GetType(), Team.IsReady(own)));
            Assert.Equal((map == 0, map == 103), (UICreateRoom.Instance.RulesText.Content != "", UIPopupWorkshopConsumeTips.HasInstance));
        }
        Assert.Empty(_lobby.Content.Complaints);
    }

    [Fact]
    public void ARoomThatBecomesATeamKeepsItsPeople()
    {
        var own = SelfPlayerInfo.UserId;
        EnterRoom(new TeamOPSetting { TeamType = TEAMTYPE.Observer, Workshop = new() { MapId = 103, SubMapId = 3 } },
            new() { Id = "rusk", Group = TEAMGROUP.TypeObserver }, new() { Id = "AI_3", Slot = 2 });
        Tell(CSMsgID.NtfSetTeamMode, new CSNtfSetTeamMode { Mode = PVPMODE.Mirevo, Setting = new() });
        _lobby.Run(1);
        Assert.Equal(["pim", own, "rusk"], Team.MemberIds);
        Assert.Equal((0, true), (WorkshopMgr.Instance.CurMapId, HallMainState.IsInstanceActive));
        Tell(CSMsgID.NtfSetTeamMode, new CSNtfSetTeamMode
            { Mode = PVPMODE.Custom, Setting = new(), SlotPlayers = { new CSDTTeamSlotPlayer { Id = own } } });
        Assert.Equal([own], Team.MemberIds);
        Assert.Empty(Team.CustomInfo.RoomObserverList);
    }

    /// <summary>The name that came with new rules isn't wanted for ever.</summary>
    [Fact]
    public void ARoomIsRenamedOnce()
    {
        Team.CreateTeam(1, PVPMODE.Custom, "");
        Team.InitRoom(new TeamOPSetting { Name = "Room" }, [new CSDTTeamSlotPlayer { Id = SelfPlayerInfo.UserId }]);
        Team.ReqChangeRoomSetting(new TeamOPSetting { Name = "Tea" }, null);
        foreach (var name in (string[])["Room", "Tea", "Cake"])
            Tell(CSMsgID.NtfTeamOp, new CSNtfTeamOP { OP = new TeamOP { Type = TEAMOP.Setting, Setting = new() { Name = name } } });
        Assert.Equal(["Tea"], LobbyGame.Asked.Select(static asked => asked.TeamOP?.OP.ChangeName?.Name).OfType<string>());
    }

    [Fact]
    public void AMatchTakesAllStakesWithIt()
    {
        var room = new CustomInfoData();
        room.InitBetFromPlayerData(new CSDTBetData { BetFromAuthor = 5, BetFromPlayers = { ["pim"] = 7 } });
        Assert.Equal((12, 7), (room.GetPlayerPutAllReward(), room.GetPlayerPutRewardByUserId("pim")));
        room.ClearBets();
        Assert.Equal(0, room.GetPlayerPutAllReward());
    }

    /// <summary>What was chosen alone ends with a team of others, and goes on in an own one.</summary>
    [Fact]
    public void WhatATeamPlaysIsWhatItWasMadeFor()
    {
        var modes = ModeMgr.Instance;
        TournamentMgr.Instance.Learn(ModeSamples.Tournament(3, "Weekly", opensIn: -60));
        TournamentMgr.Instance.CurTournamentIdInMode = 3;
        modes.PlayerSetPvpType(ePvpType.Tournament);
        Team.JoinTeam(new CSRspJoinTeam { TeamId = 7, Mode = PVPMODE.Mirevo, Captain = "pim", Ids = { "pim", SelfPlayerInfo.UserId } });
        Assert.Equal(ePvpType.GameBase, modes.CurrentPvpType);
        Team.ClearData();

        modes.SetCurrentMode(PVPMODE.TeamBattle);
        WorkshopMgr.Instance.SetCurWorshopMap(101, 1);
        Team.CreateTeam(5, PVPMODE.Mirevo, ""); // as after the answer to an invitation
        Assert.Equal((ePvpType.Workshop, 101), (modes.CurrentPvpType, WorkshopMgr.Instance.CurMapId));
        Team.ClearData();

        Team.JoinTeam(new CSRspJoinTeam { TeamId = 9, Mode = PVPMODE.Mirevo, JoinType = JOINTEAMTYPE.Tournament,
            Ids = { SelfPlayerInfo.UserId }, RoomInfo = new TournamentRoom { MaxPlayerCount = 1 } });
        Assert.Equal((9u, JOINTEAMTYPE.Tournament), (Team.LastTeamId, Team.LastJoinType)); // the next login doesn't lead there
    }

    [Fact]
    public void TheCaptainReadsWhoIsNotReady()
    {
        Team.CreateTeam(1, PVPMODE.Mirevo, "");
        foreach (var name in (string[])["Pim", "Odette", "Rusk"])
        {
            PlayerInfoManager.Instance.GetPlayerInfo(name, true)!.UserName = name;
            Tell(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = name });
        }
        Tell(CSMsgID.NtfTeamReady, new CSNtfTeamReady { Id = "Odette", IsReady = true });
        UICityStartChess.StartGame();
        Assert.Equal("Not ready yet: Pim, Rusk", UIPopupTips.Instance.Msg.Content);
    }

    /// <summary>The server waits a while for a member who is gone, and refuses to begin a match meanwhile.</summary>
    [Fact]
    public void WhoeverIsGoneIsNotReady()
    {
        Team.CreateTeam(1, PVPMODE.Mirevo, "");
        PlayerInfoManager.Instance.GetPlayerInfo("pim", true)!.UserName = "Pim";
        Tell(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = "pim" });
        Tell(CSMsgID.NtfTeamReady, new CSNtfTeamReady { Id = "pim", IsReady = true });
        Assert.True(Team.IsAllReady);
        _lobby.Run(2);
        Assert.Contains(LobbyGame.Asked, question => question.PlayersStatusInfo?.Ids.Contains("pim") == true);

        var answer = new CSTcpMsg(CSMsgID.RspPlayersStatusInfo);
        answer.Rsp.PlayersStatusInfo = new() { Info = { new CSDTPlayerStatusInfo { Id = "pim", PlayerStatus = PLAYERSTATUS.Offline } } };
        HallConnector.Instance.Network.Pretend(answer);
        UICityStartChess.StartGame();
        Assert.Equal("Not ready yet: Pim", UIPopupTips.Instance.Msg.Content);
    }

    /// <summary>The server was restarted. The match goes on, with both of them.</summary>
    [Fact]
    public void WhoLosesTheTeamDuringAMatchIsToldInTheLobby()
    {
        HallWorkshopRoomListState.Enter();
        _lobby.Run(1);
        var before = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        Team.ReqJoinTeam(new() { TeamId = 5, JoinType = JOINTEAMTYPE.Reconnect });
        var refusal = new CSTcpMsg(CSMsgID.RspJoinTeam);
        refusal.Rsp.ErrCode = RESULT.TeamDismissed;
        HallConnector.Instance.Network.Pretend(refusal);
        OnlineState.IsAt[(int)Place.Match] = before;
        Assert.False(UIPopupTips.HasInstance);
        HallState.GoBack();
        _lobby.Run(1);
        Assert.Equal("This team no longer exists", UIPopupTips.Instance.Msg.Content);
    }

    /// <summary>The mouse is where it has opened the menu, or over it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EscapeOnlyClosesTheMenuOfAMember(bool isOverMenu)
    {
        var asked = 0;
        BackKey.Instance.Unused.Add(() => asked++);
        Team.CreateTeam(1, PVPMODE.Mirevo, "");
        Tell(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = "pim" });
        _lobby.Run(1);
        var plate = Scenes.Roots.SelectMany(static root => root.GetAllBelow<UIHeadTrain>()).First(static plate => plate.IsActive);
        _lobby.Content.Click(plate.Node.GetAllBelow<Button>().First(static button => button.Node.Name == "picBack"));
        _lobby.Run(.2f);
        var menu = Scenes.Roots.SelectMany(static root => root.GetAllBelow<UIHeadInfoBtn>()).Single(static menu => menu.IsActive);
        if (isOverMenu)
            Input.Send(InputEvent.PointerAt(GameContent.MiddleOf(menu.Node.Find("Root")!)));
        _lobby.Run(.1f);
        Assert.True(menu.IsActive);
        _lobby.Content.Press(KeyCode.Escape);
        _lobby.Run(.1f);
        Assert.Equal((false, 0), (menu.IsActive, asked));
    }

    /// <summary>Its captain had chosen a players' map before.</summary>
    [Fact]
    public void ARoomMadeOfATeamCallsForItsOwnGame()
    {
        WorkshopMgr.Instance.SetCurWorshopMap(101, 1);
        Team.CreateTeam(5, PVPMODE.Mirevo, "");
        Tell(CSMsgID.NtfSetTeamMode, new CSNtfSetTeamMode { Mode = PVPMODE.Custom, Setting = new() { SubMode = (uint)PVPMODE.TeamBattle },
            SlotPlayers = { new CSDTTeamSlotPlayer { Id = SelfPlayerInfo.UserId } } });
        ChatMgr.Instance.ReqSendInviteMsg("Come", Team.TeamId, (int)PVPMODE.Custom, INVITETYPE.InviteTeam);
        Assert.Null(LobbyGame.Asked[^1].WorldInvite.WSSetting);
    }

    /// <summary>Else one who comes back later than the player would seem to be in the match for good.</summary>
    [Fact]
    public void TheRoomAsksHowItsOnlookersAre()
    {
        EnterRoom(new TeamOPSetting { TeamType = TEAMTYPE.Observer }, new CSDTTeamSlotPlayer { Id = "rusk", Group = TEAMGROUP.TypeObserver });
        _lobby.Run(6);
        var first = Latest();
        var answer = new CSTcpMsg(CSMsgID.RspPlayersStatusInfo);
        answer.Rsp.PlayersStatusInfo = new() { Info = { new CSDTPlayerStatusInfo { Id = "rusk", PlayerStatus = PLAYERSTATUS.Pvp } } };
        HallConnector.Instance.Network.Pretend(answer);
        _lobby.Run(6);
        Assert.NotSame(first, Latest());

        static CSReqBody Latest() => LobbyGame.Asked.Last(static asked => asked.PlayersStatusInfo?.Ids.Contains("rusk") == true);
    }

    [Fact]
    public void ANewRoomKeepsItsNameWhileThePlayerLooksAtTheModes()
    {
        UIHallBaseCreateRoomSet.OpenUI();
        _lobby.Run(1);
        UIHallBaseCreateRoomSet.Instance.TeamSetting.Name = "Tea";
        UIHallBaseCreateRoomSet.Instance.ChooseMode();
        _lobby.Run(1);
        Assert.True(HallModeSelectState.IsInstanceActive);
        _lobby.Content.Press(KeyCode.Escape);
        _lobby.Run(1);
        Assert.Equal("Tea", UIHallBaseCreateRoomSet.Instance.TeamSetting.Name);
    }

    /// <summary>The host logs the player out soon. Another day he can still return.</summary>
    [Fact]
    public void WhoMustRestDoesNotReturnToTheTeam()
    {
        Team.CreateTeam(5, PVPMODE.Mirevo, "");
        PlatformBridge.Instance.TagNeedLogout = true;
        try
        {
            LobbyGame.Login();
        }
        finally
        {
            PlatformBridge.Instance.TagNeedLogout = false;
        }
        Assert.Equal((0u, 5u, true), (Team.TeamId, Team.LastTeamId, UIPopupTips.HasInstance));
        Assert.DoesNotContain(LobbyGame.Asked, static asked => asked.JoinTeam != null);
    }

    /// <summary>Else the search of the others would end.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NobodyLeavesASearchForARoomOfHisOwn(bool isSearched)
    {
        Team.JoinTeam(new CSRspJoinTeam { TeamId = 7, Captain = "pim", Ids = { "pim", SelfPlayerInfo.UserId } });
        _lobby.Run(1);
        UIHallBaseCreateRoomSet.OpenUI();
        _lobby.Run(1);
        UIHallBaseCreateRoomSet.Instance.Create();
        if (isSearched)
            Tell(CSMsgID.NtfPvpMatch, new CSNtfPvpMatch { ExceptSecs = 5 });
        _lobby.Run(.1f);
        Assert.True(UIPopupDialog.HasInstance);
        UIPopupDialog.Close(ButtonType.Yes);
        Assert.Equal(!isSearched, LobbyGame.Asked.Exists(static asked => asked.TeamGame != null));
    }

    void EnterRoom(TeamOPSetting setting, params ReadOnlySpan<CSDTTeamSlotPlayer> others)
    {
        var own = SelfPlayerInfo.UserId;
        var room = new CSRspJoinTeam { TeamId = 7, Mode = PVPMODE.Custom, Captain = "pim", Setting = setting, Ids = { "pim", own },
            SlotPlayers = { new CSDTTeamSlotPlayer { Id = "pim" }, new CSDTTeamSlotPlayer { Id = own, Slot = 1 } } };
        foreach (var other in others)
            room.SlotPlayers.Add(other);
        Team.JoinTeam(room);
        _lobby.Run(1);
    }

    static void Invite(string id, PVPMODE mode) =>
        Tell(CSMsgID.NtfInviteJoinTeam, new CSNtfInviteJoinTeam { Id = id, TeamId = 7, Mode = mode });

    static void Tell(CSMsgID id, Google.Protobuf.IMessage news) => HallConnector.Instance.Network.Pretend(id, news);
}
