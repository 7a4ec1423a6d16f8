namespace Mirevo.Client.Tests.Lobby;

/// <summary>
/// Everything that can happen to a team happens in any order, often before the screens have followed. Whenever the player comes to rest,
/// he stands where the team is.
/// </summary>
[Collection(nameof(Game))]
public sealed class TeamScreenTests : IDisposable
{
    const int Steps = 120, ToldSteps = 12;
    const ulong Cup = 3;

    static readonly string[] _rooms = [HallCreateRoomState.Name, HallCreateWorkshopRoomState.Name, HallCreateTournamentRoomState.Name];

    readonly LobbyGame _lobby = new();
    readonly List<string> _steps = [];
    Random _chance = new(0);
    uint _lastTeam = 100;

    /// <summary>The team that the player must be in.</summary>
    uint _team;

    /// <summary>The player has opened something else since the team changed, or has no team and can be anywhere.</summary>
    bool _isFree = true;

    static TeamManager Team => TeamManager.Instance;

    static string Own => SelfPlayerInfo.UserId!;

    static string? Screen => HallState.Instance.Fsm.CurrentStateName;

    public void Dispose() => _lobby.Dispose();

    [Theory]
    [InlineData(7)]
    [InlineData(10)]
    public void ThePlayerStandsWhereTheTeamIs(int seed)
    {
        _chance = new(seed);
        TournamentMgr.Instance.Learn(ModeSamples.Tournament(Cup, "Weekly", opensIn: -60));
        SelfPlayerInfo.PlayerInfo.Level = 9;
        for (var step = 0; step < Steps; step++)
        {
            Act();
            var isHasty = _chance.Next(3) == 0;
            _lobby.Run(isHasty ? .1f : 1.5f);
            if (!isHasty)
                Compare();
        }
    }

    /// <summary>A match that the player has given up ends while he sits in a room, where its result can't be shown.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AResultThatWaitsKeepsNobodyInARoom(bool isPutOut)
    {
        Make(PVPMODE.Custom);
        _lobby.Run(1.5f);
        Assert.Equal(HallCreateRoomState.Name, Screen);
        EndOldMatch();
        if (isPutOut)
            Tell(CSMsgID.NtfKickoffTeamPlayer, new CSNtfKickOffTeamPlayer { KickId = Own }, 0);
        else
            Leave();
        _lobby.Run(1.5f);
        Assert.DoesNotContain(Screen, _rooms);
    }

    /// <summary>It is shown first, and leads to the room.</summary>
    [Theory]
    [InlineData("joins")]
    [InlineData("makes")]
    [InlineData("changes")]
    public void AResultThatWaitsComesBeforeTheRoom(string way)
    {
        if (way == "changes")
            Make(PVPMODE.Custom);
        _lobby.Run(1.5f);
        UIHallMainPlayer.OpenUI(); // results are shown there, too, and it waits behind the next screen
        _lobby.Run(1.5f);
        UIHallBaseCreateRoomSet.OpenUI();
        _lobby.Run(1.5f);
        EndOldMatch();
        if (way == "joins")
            Join(JOINTEAMTYPE.Num, isRoom: true);
        else if (way == "makes")
            Make(PVPMODE.Custom);
        else
        {
            UIHallBaseCreateRoomSet.Instance.Change();
            Tell(CSMsgID.NtfTeamOp, new CSNtfTeamOP { OP = new() { Type = TEAMOP.Setting, Setting = Rules() } }, _team);
        }
        _lobby.Run(1.5f);
        Assert.Equal(HallMainPlayerState.Name, Screen);
        UIHallMainPlayer.CloseResult();
        HashSet<string?> seen = [];
        for (var frame = 0; frame < 60; frame++)
        {
            _lobby.Run(.05f);
            seen.Add(Screen);
        }
        Assert.Equal((HallCreateRoomState.Name, false), (Screen, seen.Contains(HallMainState.Name)));
    }

    /// <summary>The others wait there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewsAreToldBetweenTheResultAndTheRoom(bool isNewMode)
    {
        Make(PVPMODE.Custom);
        _lobby.Run(1.5f);
        EndOldMatch();
        HallMainState.ReturnToLobby();
        _lobby.Run(1.5f);
        if (isNewMode)
            ModeMgr.Instance.UnlockMode.Add(PVPMODE.TeamBattle);
        else
            BattlePassportMgr.Instance.passportLevelAwards.Add(new() { Id = 1000, Count = 5 });
        UIHallMainPlayer.CloseResult();
        for (var second = 0; second < 20 && !IsTold(); second++)
            _lobby.Run(1);
        Assert.True(IsTold());
        if (isNewMode)
            UIPopupModeUnlock.Instance.Continue();
        else
            UIPopupAward.DestroyInstance();
        for (var second = 0; second < 20 && Screen != HallCreateRoomState.Name; second++)
            _lobby.Run(1);
        Assert.Equal((false, HallCreateRoomState.Name), (IsTold(), Screen));

        bool IsTold() => isNewMode ? UIPopupModeUnlock.HasInstance : UIPopupAward.HasInstance;
    }

    /// <summary>Its team has ended by then. Nobody is to see the lobby for a moment, with a search that can be called off.</summary>
    [Fact]
    public void WhoWaitsForACupMatchStaysInTheRoomUntilItOpens()
    {
        TournamentMgr.Instance.Learn(ModeSamples.Tournament(Cup, "Weekly", opensIn: -60));
        Join(JOINTEAMTYPE.Tournament, isRoom: true);
        _lobby.Run(1.5f);
        var seats = Seats();
        Tell(CSMsgID.NtfPvpMatch, new CSNtfPvpMatch { ExceptSecs = 5 }, _team);
        Tell(CSMsgID.NtfPlayerLeaveTeam, new CSNtfPlayerLeaveTeam { TeamId = _team, Id = Own }, 0);
        _lobby.Run(1.5f);
        Assert.Equal((false, HallCreateTournamentRoomState.Name, 1, seats), (Team.HasTeam, Screen, seats, Seats()));

        Tell(CSMsgID.NtfPvpMatchCancel, new CSNtfPvpMatchCancel(), 0); // it can't be reached
        _lobby.Run(1.5f);
        Assert.DoesNotContain(Screen, _rooms);

        static int Seats() =>
            UICreateTournamentRoom.Instance.Node.GetAllBelow<CupRoomSeat>().Count(static seat => seat.Node.ActiveInTree);
    }

    void Act()
    {
        var (what, act) = _chance.Next(13) switch
        {
            0 when !Team.HasTeam => ("makes a team", () => Make(PVPMODE.Mirevo)),
            0 or 1 when !Team.IsRoom => ("makes a room", () => Make(PVPMODE.Custom)),
            2 or 3 => ("accepts an invitation", Accept),
            4 => ("joins a room of the list", () => Join(JOINTEAMTYPE.Num)),
            5 => ("enters a cup's room", () => Join(JOINTEAMTYPE.Tournament)),
            6 when Team.HasTeam => ("is put out", () => Tell(CSMsgID.NtfKickoffTeamPlayer, new CSNtfKickOffTeamPlayer { KickId = Own }, 0)),
            7 when Team.HasTeam => ("leaves", Leave),
            8 or 9 when Team is { HasTeam: true, IsInTournamentRoom: false } => ("is in a room or team again", Switch),
            10 => ("loses the link", LoseLink),
            11 when Team.HasTeam => ("plays", Play),
            12 => ("hears of an old match", EndOldMatch),
            _ => ((string, Action))("looks elsewhere", LookElsewhere),
        };
        _steps.Add(what);
        act();
    }

    void Compare()
    {
        var place = Team.IsInTournamentRoom ? HallCreateTournamentRoomState.Name
            : Team.IsRoom ? HallCreateRoomState.Name : HallMainState.Name;
        if (Screen == HallMainPlayerState.Name)
        {
            ReadResult();
            _isFree = place == HallMainState.Name;
        }
        var fits = Screen == place || _isFree && !_rooms.Contains(Screen);
        Assert.True(fits && Team.TeamId == _team,
            $"{Screen} instead of {place}, team {Team.TeamId} instead of {_team}:\n{string.Join('\n', _steps.TakeLast(ToldSteps))}");
    }

    /// <summary>An own team is no reason to go anywhere, until it is a room.</summary>
    void Make(PVPMODE mode)
    {
        var wasFree = _isFree;
        Team.ReqCreateTeam(mode, mode == PVPMODE.Custom ? Rules() : null, null);
        Answer(CSMsgID.RspTeamGame, answer => answer.TeamGame = new() { TeamId = ++_lastTeam, Setting = Rules() }, _lastTeam + 1);
        _isFree = wasFree && mode != PVPMODE.Custom;
    }

    void Accept()
    {
        Tell(CSMsgID.NtfInviteJoinTeam, new CSNtfInviteJoinTeam { Id = "pim", TeamId = _lastTeam + 1 }, _team);
        UIPopupTeamInvites.OpenUI();
        UIPopupTeamInvites.Instance.OnAcceptClick();
        if (UIPopupDialog.HasInstance)
            UIPopupDialog.Close(ButtonType.Yes);
        AnswerJoining(JOINTEAMTYPE.Invited);
    }

    void Join(JOINTEAMTYPE way, bool? isRoom = null)
    {
        Team.ReqJoinTeam(new() { TeamId = way == JOINTEAMTYPE.Tournament ? 0 : _lastTeam + 1, JoinType = way, TournamentID = Cup });
        if (isRoom is { } isKnown)
            Answer(CSMsgID.RspJoinTeam, answer => answer.JoinTeam = Describe(++_lastTeam, way, isKnown), _lastTeam + 1);
        else
            AnswerJoining(way);
    }

    void AnswerJoining(JOINTEAMTYPE way)
    {
        if (_chance.Next(4) == 0)
            Answer(CSMsgID.RspJoinTeam, static answer => answer.ErrCode = RESULT.TeamPlayersFull, _team);
        else
            Answer(CSMsgID.RspJoinTeam, answer => answer.JoinTeam = Describe(++_lastTeam, way, _chance.Next(2) == 0), _lastTeam + 1);
    }

    void Leave()
    {
        Team.ReqLeaveTeam();
        Answer(CSMsgID.RspLeaveTeam, static _ => { }, 0);
    }

    void Switch()
    {
        Tell(CSMsgID.NtfSetTeamMode, Team.IsRoom ? new CSNtfSetTeamMode { Mode = PVPMODE.Mirevo, Setting = new() }
            : new() { Mode = PVPMODE.Custom, Setting = Rules(), SlotPlayers = { new CSDTTeamSlotPlayer { Id = Own } } }, _team);
        _isFree &= !Team.IsRoom;
    }

    /// <summary>Only the server knows whether the team still is there.</summary>
    void LoseLink()
    {
        var (team, isRoom) = (Team.IsInTournamentRoom ? 0 : _team, Team.IsRoom);
        LobbyGame.Login();
        if (team == 0)
            _team = 0;
        else if (_chance.Next(3) == 0)
            Answer(CSMsgID.RspJoinTeam, static answer => answer.ErrCode = RESULT.TeamDismissed, 0);
        else
            Answer(CSMsgID.RspJoinTeam, answer => answer.JoinTeam = Describe(team, JOINTEAMTYPE.Reconnect, isRoom), team);
    }

    /// <summary>The lobby closes, and opens again.</summary>
    void Play()
    {
        _lobby.Run(1.5f);
        BattleConnector.Reached.Invoke();
        _lobby.Run(.1f);
        if (_chance.Next(3) == 0)
            Tell(CSMsgID.NtfKickoffTeamPlayer, new CSNtfKickOffTeamPlayer { KickId = Own }, 0);
        _lobby.Run(.1f);
        BattleConnector.GivenUp.Invoke();
        _isFree = false;
        for (var second = 0; second < 20 && (second == 0 || HallMainState.havePopupShow); second++)
            _lobby.Run(1);
    }

    /// <summary>The player has given it up, and doesn't see its end until he is on the main screen.</summary>
    void EndOldMatch() => Tell(CSMsgID.NtfPvpStatus, new CSNtfPvpStatus
    {
        PvpId = 1, Status = 1, Mode = PVPMODE.Custom, Level = 9, Stat = new(),
        CampResult = new() { Camp = { new CSDTCampData { PlayerStat = { new CSDTPvpPlayerStat { Id = Own } } } } },
    }, _team);

    void ReadResult()
    {
        UIHallMainPlayer.CloseResult();
        for (var second = 0; second < 20 && (second == 0 || HallMainState.havePopupShow); second++)
            _lobby.Run(1);
        _lobby.Run(1.5f);
    }

    void LookElsewhere()
    {
        if (Screen == HallPicBookState.Name)
            HallState.GoBack();
        else
            UIHallPicBook.OpenUI(null);
        _isFree = true;
    }

    TeamOPSetting Rules() => new()
    {
        Name = "Room", SubMode = (uint)PVPMODE.TeamBattle, Workshop = _chance.Next(3) == 0 ? new() { MapId = 101, SubMapId = 1 } : null,
    };

    CSRspJoinTeam Describe(uint team, JOINTEAMTYPE way, bool isRoom) => way == JOINTEAMTYPE.Tournament
        ? new() { TeamId = team, JoinType = way, Ids = { Own }, RoomInfo = new() { MaxPlayerCount = 1, TournamentID = Cup } }
        : new()
        {
            TeamId = team, JoinType = way, Mode = isRoom ? PVPMODE.Custom : PVPMODE.Mirevo, Captain = "pim", Ids = { "pim", Own },
            Setting = isRoom ? Rules() : new(),
            SlotPlayers = { new CSDTTeamSlotPlayer { Id = "pim" }, new CSDTTeamSlotPlayer { Id = Own, Slot = 1 } },
        };

    void Answer(CSMsgID id, Action<CSRspBody> fill, uint team)
    {
        var answer = new CSTcpMsg(id);
        fill(answer.Rsp);
        HallConnector.Instance.Network.Pretend(answer);
        Expect(team);
    }

    void Tell(CSMsgID id, Google.Protobuf.IMessage news, uint team)
    {
        HallConnector.Instance.Network.Pretend(id, news);
        Expect(team);
    }

    void Expect(uint team)
    {
        if (team != _team)
            _isFree = team == 0;
        _team = team;
    }
}
