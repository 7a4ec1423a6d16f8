namespace Mirevo.Client.Lobby;

/// <summary>Requests that bring the player into a team, and out of it.</summary>
sealed class TeamJoining(TeamManager team)
{
    /// <summary>Whose team ended during a match, in which its players still play together.</summary>
    string? _loser;

    /// <param name="setting">Rules of a room or the map of a team; null for a plain team. An empty name is filled.</param>
    public void Create(PVPMODE mode, TeamOPSetting? setting, Action? done)
    {
        NameRoom(setting);
        var request = new CSReqTeamGame { Mode = mode, Setting = setting };
        if (mode != PVPMODE.Custom && WorkshopUtility.CheckTeamOPSettingIsWorkshop(setting))
            request.Mode = PVPMODE.Mirevo;
        Hall.Ask(request, (CSRspTeamGame created) => OnCreated(mode, created, done));
    }

    public void Join(TeamManager.JoinTeamData data)
    {
        if (!PlatformBridge.Instance.MustRest())
            Ask(data);
    }

    /// <summary>After a new login. Until the server has answered, the player is where he was; nobody asks it for who must rest.</summary>
    public void Return()
    {
        if (PlatformBridge.Instance.MustRest())
            team.ClearTeam(isClearLastTeam: false);
        else
            Ask(new() { TeamId = team.LastTeamId, JoinType = JOINTEAMTYPE.Reconnect, IsFriend = team.isFriend });
    }

    void Ask(TeamManager.JoinTeamData data)
    {
        var request = new CSReqJoinTeam { TeamId = data.TeamId, JoinType = data.JoinType, IsFriend = data.IsFriend, Pwd = data.Pwd };
        if (data.JoinType == JOINTEAMTYPE.Tournament)
            request.TournamentID = data.TournamentID;
        Hall.Ask(request, (CSRspJoinTeam record) => OnJoined(data, record), refused: reply => OnRefused(data, reply), ended: answer =>
        {
            if (answer == null)
                data.Callback?.Invoke(RESULT.Fail);
        });
    }

    /// <summary>An open room, of which the player knows what is played there.</summary>
    public void Enter(TeamBaseInfo room)
    {
        if (room.HasPwd)
            team.PasswordWantedDlg.Invoke(room);
        else
            LeaveAndJoin(new()
            {
                TeamId = (uint)room.TeamId, JoinType = JOINTEAMTYPE.Num, MapId = room.WSSetting?.MapId ?? 0,
                SubMapId = room.WSSetting?.SubMapId ?? 0,
            });
    }

    /// <summary>From a team in which nobody else is. The player stays there if the other one is over.</summary>
    public void Meet(uint id)
    {
        var data = new TeamManager.JoinTeamData { TeamId = id, JoinType = JOINTEAMTYPE.Invited, IsFriend = true };
        Hall.Ask(new CSReqJoinTeam { TeamId = id, JoinType = data.JoinType, IsFriend = data.IsFriend },
            (CSRspJoinTeam record) => OnJoined(data, record), refused: _ => team.DelectInviteDataByTeamId(id));
    }

    /// <summary>Asks first if the player has to leave another team. That happens only when the new one takes him.</summary>
    public void LeaveAndJoin(TeamManager.JoinTeamData data)
    {
        if (TeamTexts.RefuseWhileSearching())
            return;
        if (team.HasTeam)
            UIPopupDialog.Confirm(Localization.GetText("Team_17"), () => Join(data), yes: "Common_Ok", no: "Common_Cancel");
        else
            Join(data);
    }

    /// <summary>Without an answer the player stays: if the server heard it, its notice ends the team here, too.</summary>
    public void Leave(Action? left)
    {
        if (!TeamTexts.RefuseWhileSearching())
            AskToLeave(() =>
            {
                team.ShowPopupTips(team.IsRoom || team.IsInTournamentRoom ? "Team_LeftRoom" : "Team_23", false, false);
                team.ClearTeam(isClearLastTeam: true);
                left?.Invoke();
            });
    }

    /// <summary>Leaves a room for another one, so nobody has to be told.</summary>
    public void ChangeRoom(Action left) => AskToLeave(() =>
    {
        team.ClearData();
        team.LastTeamId = 0;
        left();
    });

    public static void NameRoom(TeamOPSetting? setting)
    {
        if (setting is { Name: "" })
            setting.Name = Localization.GetText("Create_Room_Settings_12", SelfPlayerInfo.PlayerInfo.UserName);
    }

    /// <summary>The server refuses only who has no team any more.</summary>
    static void AskToLeave(Action left) => Hall.Ask(CSMsgID.ReqLeaveTeam, left, refused: _ => left());

    void OnCreated(PVPMODE mode, CSRspTeamGame created, Action? done)
    {
        var modes = ModeMgr.Instance;
        if (mode != PVPMODE.Custom && WorkshopUtility.CheckTeamOPSettingIsWorkshop(created.Setting))
            WorkshopMgr.Instance.SetCurWorshopMap(created.Setting.Workshop.MapId, created.Setting.Workshop.SubMapId);
        else
        {
            modes.PlayerSetPvpType(ePvpType.GameBase);
            modes.SetCurrentMode(mode);
        }
        team.CreateTeam(created.TeamId, mode == PVPMODE.Custom ? mode : modes.CurrentMode, created.VoiceId);
        done?.Invoke();
        if (team.IsRoom)
            team.InitRoom(created.Setting, []);
    }

    void OnJoined(TeamManager.JoinTeamData data, CSRspJoinTeam record)
    {
        if (CommonPlatformManager.Instance is { RoomData: { } launched })
            (launched.RoomMaxCount, launched.AiNumber) = (record.PlayerNumber, record.AINumber);
        if (HallState.IsInstanceActive && data.JoinType != JOINTEAMTYPE.Tournament) // a cup's room says it by itself
            UIPopupTips.Show(Localization.GetText("Chat_JoinTeam", SelfPlayerInfo.PlayerInfo.UserName), positiveFeedbackAudio: true);
        team.DelectInviteDataByTeamId(data.TeamId);
        team.JoinTeam(record);
        data.Callback?.Invoke(RESULT.Success);
    }

    void OnRefused(TeamManager.JoinTeamData data, CSRspBody answer)
    {
        var result = answer.ErrCode;
        if (!team.HasTeam || team.TeamId == data.TeamId) // else the player stays where he is
            team.ClearTeam(isClearLastTeam: true);
        if (result == RESULT.FrequentPvp)
        {
            UIPopupTips.ShowLocalized("Team_40");
            CMatch.OnMatchResult.Invoke(result);
            return;
        }
        if (OnlineState.InMatch && data.JoinType == JOINTEAMTYPE.Reconnect)
            _loser = SelfPlayerInfo.UserId;
        else if (HallState.IsInstanceActive)
            TellRefusal(data, answer);
        data.Callback?.Invoke(result);
    }

    /// <summary>Says in the lobby why the player is alone after a match.</summary>
    public void TellLostTeam()
    {
        if (_loser != null && _loser == SelfPlayerInfo.UserId && !team.HasTeam)
            TeamTexts.Refuse(LastTeam.EndText);
        _loser = null;
    }

    void TellRefusal(TeamManager.JoinTeamData data, CSRspBody answer)
    {
        if (answer.ErrCode is RESULT.TeamDismissed or RESULT.TeamPvping or RESULT.TeamPlayersFull)
            team.DelectInviteDataByTeamId(data.TeamId);
        switch (answer.ErrCode)
        {
            case RESULT.Fail:
                TeamTexts.Refuse("Team_0");
                break;
            case RESULT.TeamMatching:
                TeamTexts.Refuse("Team_1");
                break;
            case RESULT.TeamDismissed:
                TeamTexts.Refuse(CommonPlatformManager.Instance.IsCommonPlatformCreate ? "Team_Openplatform_tips_2"
                    : data.JoinType == JOINTEAMTYPE.Reconnect ? LastTeam.EndText : "Team_3");
                break;
            case RESULT.TeamPvping:
                TeamTexts.Refuse("Team_2");
                break;
            case RESULT.TeamPlayersFull:
                TeamTexts.Refuse("Team_25");
                break;
            case RESULT.NoMatchRoomMember or RESULT.MatchRoomTokenErr:
                TeamTexts.Refuse("Team_Openplatform_tips_1");
                break;
            case RESULT.PlayerLackTicket:
                WorkshopMgr.Instance.OfferTicket(answer.JoinTeam?.Setting?.Workshop);
                break;
            case RESULT.PlayerLackBounty:
                UIPopupTips.ShowLocalized("Workshop_Room_Tips_1");
                break;
            case RESULT.PlayerLackMoney:
                UIPopupTips.ShowLocalized("Workshop_Mapinfo_Tips_3");
                break;
            default:
                if (data.JoinType != JOINTEAMTYPE.Tournament || !TournamentMgr.Instance.HandleTournamentErrorCode(answer.ErrCode))
                    UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)answer.ErrCode));
                break;
        }
    }
}
