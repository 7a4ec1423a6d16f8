namespace Mirevo.Desktop.Tests.Net;

/// <summary>
/// Two players do in teams and rooms whatever comes to their minds, one with the client, the other on a bare link. Whenever both have come
/// to rest, the client has to believe what the server knows.
/// </summary>
[Collection(nameof(Game))]
public sealed class TeamChanceTests : IDisposable
{
    const int Steps = 250, StepsBetweenLooks = 3, ToldSteps = 30, Seats = 8, SecondsBetweenHearts = 5;
    static readonly string[] _friends = ["10003", "10004"];
    /// <summary>Seconds: too short to be noticed, long enough not to lead any more, and to be out of the team.</summary>
    static readonly int[] _absences = [10, 40, 70];
    static readonly PVPMODE[] _modes = [PVPMODE.Mirevo, PVPMODE.TeamBattle];

    readonly OnlineGame _game = new(withConfig: true, change: static options => options with { RequestRate = 100_000 });
    readonly List<string> _steps = [];
    Random _chance = new(0);
    BareClient _ben = null!;
    string _benId = "";
    uint _benTeam;

    static TeamManager Team => TeamManager.Instance;

    static string AnnaId => SelfPlayerInfo.UserId!;

    static bool IsSearching => CMatch.ExpectSec >= 1;

    static bool IsCaptain => Team.IsCaptain(AnnaId);

    public void Dispose()
    {
        _ben?.Dispose();
        _game.Dispose();
    }

    [Theory]
    [InlineData(6)]
    [InlineData(21)]
    public void TheClientBelievesWhatTheServerKnows(int seed)
    {
        _chance = new(seed);
        _game.EnterLobby();
        (SelfPlayerInfo.PlayerInfo.UserName, SelfPlayerInfo.PlayerInfo.Level) = ("Anna", 9);
        HallMainState.Enter();
        ConnectBen();
        for (var step = 1; step <= Steps; step++)
        {
            if (!(Team.HasTeam && Team.IsInTeam(_benId)) && _chance.Next(2) == 0)
                Meet();
            else if (_chance.Next(2) == 0)
                LetAnnaAct();
            else
                LetBenAct();
            if (step % StepsBetweenLooks != 0)
                continue;
            _game.AdvanceServer(1);
            _ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            _ben.TakeEarly();
            Compare();
        }
    }

    /// <summary>Alone they would soon have tried everything.</summary>
    void Meet() => Act("Ben", ("joins Anna", () =>
    {
        if (Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = Team.TeamId } }) is { ErrCode: RESULT.Success })
            _benTeam = Team.TeamId;
    }));

    /// <summary>What the lobby's buttons and menus offer at the moment.</summary>
    void LetAnnaAct()
    {
        var (other, slot) = (Pick([.. Team.MemberIds, _benId]), _chance.Next(Seats));
        Act("Anna", _chance.Next(18) switch
        {
            0 or 1 when !Team.HasTeam => ("makes a team", () => Team.ReqCreateTeam(Pick(_modes), null, null)),
            2 or 3 when !Team.HasTeam => ("makes a room", () => Team.ReqCreateTeam(PVPMODE.Custom, Rules(), null)),
            0 or 1 or 2 when IsCaptain && !Team.IsRoom => ("makes it a room", () => Team.ReqSwitchToRoom(Rules())),
            3 when IsCaptain && !Team.IsRoom => ("chooses a mode", () => Team.ReqTeamCaptainSetMode(Pick(_modes), null)),
            4 => ("joins Ben", () => Leave(() => Team.ReqJoinTeam(new() { TeamId = _benTeam, JoinType = JOINTEAMTYPE.Num }))),
            5 => ("invites a friend", () => Team.ReqInviteMessage(Pick(_friends), null)),
            6 when Team.HasTeam => ("leaves", () => Leave(null)),
            7 or 8 when Team.HasTeam && !IsCaptain => ("is ready or not", () => Team.ReqTeamReady(!Team.IsReady(AnnaId))),
            9 => ("loses the link", () =>
            {
                _game.Hall.Disconnect(0);
                _game.After(.1f);
                _game.RunUntil(() => _game.Hall.State == HallConnector.ConnectionState.Online);
            }),
            10 when Team.HasTeam && !Team.IsRoom && IsCaptain => ("cancels a search", () =>
            {
                CMatch.ReqPvpMatchMessage(ModeMgr.Instance.CurrentMode);
                Rest();
                CMatch.ReqCancelMatch();
            }),
            11 when IsCaptain && other != AnnaId =>
                ($"throws out {other}", () => Team.ReqKickOffPlayer(other, TeamManager.GetMemberIsAi(other), (uint)slot)),
            12 when Team.IsRoom && IsCaptain => ($"makes {other} captain", () => Team.ReqAppointCaption(other)),
            13 when Team.IsRoom => ($"sits down at {slot}", () => Team.ReqChangeSelfSlot(slot, Pick(Enum.GetValues<TEAMGROUP>()))),
            14 when Team.IsRoom && IsCaptain => ("adds a computer player", () => Team.ReqAddRoomAI(false, -1, null)),
            15 when Team.IsRoom && IsCaptain => ("shuffles", Team.ReqRefreshSlot),
            16 when Team.IsRoom && IsCaptain => ($"swaps {slot}", () =>
                Team.ReqSwitchSlot(Team.CustomInfo.RoomPlayerDict[slot], Team.CustomInfo.RoomPlayerDict[_chance.Next(Seats)])),
            17 when Team.IsRoom && IsCaptain => ("changes the rules", () => Team.ReqChangeRoomSetting(Rules(), null)),
            _ => null,
        });
    }

    /// <summary>Asks for things that no client would offer, too.</summary>
    void LetBenAct()
    {
        var (slot, other) = (_chance.Next(Seats), Pick([AnnaId, _benId, .. _friends]));
        Act("Ben", _chance.Next(16) switch
        {
            0 => ("makes a team", () => _benTeam = Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = Pick(_modes) } }).TeamGame.TeamId),
            1 => ("makes a room",
                () => _benTeam = Ask(CSMsgID.ReqTeamGame,
                    new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = Rules() } }).TeamGame.TeamId),
            2 => ("leaves", () => Ask(CSMsgID.ReqLeaveTeam, new())),
            3 or 4 => ("is ready or not", () => Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = _chance.Next(3) > 0 } })),
            5 => ("chooses a mode", () => Ask(CSMsgID.ReqSwitchModeInTeam, new() { SwitchModeInTeam = new() { NewMode = Pick(_modes) } })),
            6 => ("makes it a room",
                () => Ask(CSMsgID.ReqSetTeamMode, new() { SetTeamMode = new() { Mode = PVPMODE.Custom, Setting = Rules() } })),
            7 => ($"throws out {other}", () => Ask(CSMsgID.ReqKickoffTeamPlayer, new() { KickOffTeamPlayer = new() { Id = other } })),
            8 => ("invites a friend", () => Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { Pick(_friends) } } })),
            9 => ("comes back", () =>
            {
                _ben.Dispose();
                ConnectBen();
            }),
            10 => ("cancels a search", () =>
            {
                Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = Pick(_modes) } });
                Ask(CSMsgID.ReqPvpMatchCancel, new());
            }),
            11 => ("searches, and Anna cancels it", () =>
            {
                Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = Pick(_modes) } });
                Rest();
                if (IsSearching)
                    CMatch.ReqCancelMatch();
                Rest();
                Ask(CSMsgID.ReqPvpMatchCancel, new());
            }),
            12 => ("loses the link, and comes back late", () =>
            {
                _ben.Dispose();
                for (var (time, end) = (0, Pick(_absences)); time < end; time += SecondsBetweenHearts)
                {
                    _game.AdvanceServer(SecondsBetweenHearts);
                    Rest(); // Anna stays
                }
                ConnectBen();
            }),
            _ => ("changes something in the room", () => Ask(CSMsgID.ReqTeamOp, new() { TeamOP = new() { OP = _chance.Next(5) switch
            {
                0 => new() { Type = TEAMOP.Setting, Setting = Rules() },
                1 => new() { Type = TEAMOP.Appointleader, AppointLeader = new() { Pid = other } },
                2 => new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { Slot = slot } },
                3 => new() { Type = TEAMOP.SwitchGroup, ChangeGroup = new() { Pid = other, GroupId = _chance.Next(3) } },
                _ => new() { Type = TEAMOP.RefreshSlot },
            } } })),
        });
    }

    void Act(string who, (string What, Action Do)? act)
    {
        if (act is not var (what, action))
            return;
        _steps.Add($"{who} {what}");
        action();
        if (_chance.Next(2) == 0) // else the other one does something before the answer
            Rest();
    }

    static void Leave(Action? left)
    {
        if (Team.HasTeam)
            Team.ReqLeaveTeam(left);
        else
            left?.Invoke();
    }

    TeamOPSetting Rules() => new()
    {
        Name = "Room", TeamType = Pick([TEAMTYPE.Normal, TEAMTYPE.Observer]), SubMode = (uint)Pick(_modes),
        Workshop = _chance.Next(3) == 0 ? new() { MapId = 101, SubMapId = 1 } : null,
    };

    T Pick<T>(T[] from) => from[_chance.Next(from.Length)];

    void ConnectBen()
    {
        _ben = new(_game.Hall.Network.ServerAddr.Port);
        _benId = _ben.Login("ben", PlatformBridge.Instance.AuthInfoDict["local_token"]).Id;
    }

    CSRspBody Ask(CSMsgID id, CSReqBody request) => _ben.Ask(id, request);

    /// <summary>All that was said has arrived, and what the client has said to it, too.</summary>
    void Rest()
    {
        for (var time = 0; time < 2; time++)
        {
            var isAnswered = false;
            Hall.Ask(new CSReqHeart(), (CSRspHeart _) => isAnswered = true, quiet: true);
            _game.Until(() => isAnswered && !_game.Hall.Network.IsWaiting);
        }
    }

    void Compare()
    {
        const int MostLooks = 5;
        var (client, server) = ("", "");
        for (var look = 0; look < MostLooks; look++)
        {
            Rest();
            (client, server) = (ClientView(), ServerView());
            if (client == server)
            {
                Assert.True(!Team.HasTeam || LastTeam.IsRoom == Team.IsRoom, string.Join('\n', _steps.TakeLast(ToldSteps)));
                return;
            }
            _game.After(.5f); // after a login the client asks for its team a little later
        }
        Assert.Fail($"Client: {client}\nServer: {server}\n{string.Join('\n', _steps.TakeLast(ToldSteps))}");
    }

    static string ClientView()
    {
        if (IsSearching)
            return "searches";
        if (!Team.HasTeam)
            return "no team";
        var room = Team.CustomInfo;
        return Team.IsRoom
            ? Describe(Team.TeamId, $"room {room.CustomSubMode} {room.SettingData!.Workshop}", Team.CaptainId!,
                [.. room.RoomPlayerDict.Values.Where(seat => !seat.IsNullSlot).Select(seat => $"{seat.CurSlotUserId} {seat.SlotNum}"),
                .. room.RoomObserverList.Select(id => id + " watches"), .. room.RoomRefereeList.Select(id => id + " judges")], Team.ReadyIds)
            : Describe(Team.TeamId, $"{ModeMgr.Instance.CurrentMode}", Team.CaptainId!, Team.MemberIds, Team.ReadyIds);
    }

    /// <summary>Whoever is in a team and asks for it again is told everything, and nothing changes.</summary>
    string ServerView()
    {
        var view = "";
        if (!Team.HasTeam)
            Hall.Ask(new CSReqTeamReady(), () => view = "a team", 
                refused: reply => view = reply.ErrCode == RESULT.TeamDismissed ? "no team" : $"{reply.ErrCode}");
        else
            Hall.Ask(new CSReqInviteJoinTeam(), (CSRspInviteJoinTeam own) => Look(own.TeamId),
                refused: _ => Look(Team.TeamId)); // it is full
        _game.Until(() => view != "");
        return view;

        void Look(uint id) => Hall.Ask(new CSReqJoinTeam { TeamId = id, JoinType = JOINTEAMTYPE.Reconnect }, (CSRspJoinTeam team) =>
            view = Describe(team.TeamId, team.Mode == PVPMODE.Custom ? $"room {(PVPMODE)team.Setting.SubMode} {team.Setting.Workshop}" : $"{team.Mode}",
                team.Captain, team.Mode != PVPMODE.Custom ? team.Ids : team.SlotPlayers.Select(static seat => seat.Group switch
                {
                    TEAMGROUP.TypeObserver => seat.Id + " watches",
                    TEAMGROUP.TypeReferee => seat.Id + " judges",
                    _ => $"{seat.Id} {seat.Slot}",
                }), team.ReadyIds), refused: reply => view = $"{reply.ErrCode}");
    }

    static string Describe(uint id, string what, string captain, IEnumerable<string> people, IEnumerable<string> ready) =>
        $"{id}, {what}, led by {captain}: {string.Join(", ", people.Order())}; ready: "
        + string.Join(", ", ready.Where(member => member != captain && !TeamManager.GetMemberIsAi(member)).Order());
}
