namespace Mirevo.Client.Lobby;

/// <summary>Requests that bring the player into a team.</summary>
public partial class TeamManager
{
    /// <param name="settingData">Rules of a room or the map of a team; null for a plain team. An empty name is filled.</param>
    /// <param name="callback">Called if successful.</param>
    public void ReqCreateTeam(PVPMODE mode, TeamOPSetting? settingData, Action? callback)
    {
        NameRoom(settingData);
        var request = new CSReqTeamGame { Mode = mode, Setting = settingData };
        if (mode != PVPMODE.Custom && WorkshopUtility.CheckTeamOPSettingIsWorkshop(settingData))
            request.Mode = PVPMODE.Mirevo;
        UIScreenLock.Add(CSMsgID.ReqTeamGame, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqTeamGame, request), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqTeamGame);
            if (msg?.Rsp is { ErrCode: RESULT.Success, TeamGame: { } team })
                OnCreated(mode, team, callback);
        }, autoDiscernError: true);
    }

    public void ReqJoinTeam(JoinTeamData data)
    {
        if (PlatformBridge.Instance.TagNeedLogout)
        {
            UIPopupTips.ShowLocalized("Account_AntiAddiction_2");
            return;
        }
        var request = new CSReqJoinTeam { TeamId = data.TeamId, JoinType = data.JoinType, IsFriend = data.IsFriend, Pwd = data.Pwd };
        if (data.JoinType == JOINTEAMTYPE.Tournament)
            request.TournamentID = data.TournamentID;
        UIScreenLock.Add(CSMsgID.ReqJoinTeam, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqJoinTeam, request), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqJoinTeam);
            if (msg == null)
                data.Callback?.Invoke(RESULT.Fail);
            else if (msg.Rsp.ErrCode == RESULT.Success)
                OnJoined(data, msg.Rsp.JoinTeam);
            else
                OnRefused(data, msg.Rsp);
        });
    }

    /// <summary>Asks first if the player has to leave another team.</summary>
    public void CommonJoinTeam(JoinTeamData data, PVPMODE joinMode)
    {
        if (!HasTeam)
        {
            ReqJoinTeam(data);
            return;
        }
        UIPopupDialog.Confirm(Localization.GetText("Team_17"), () =>
        {
            if (joinMode == PVPMODE.Custom && HasTeam && IsRoom)
                ReqTabRoom(() => ReqJoinTeam(data));
            else
                ReqLeaveTeam(() => ReqJoinTeam(data));
        }, yes: "Common_Ok", no: "Common_Cancel");
    }

    /// <summary>Leaves a room for another one, so nobody has to be told.</summary>
    /// <param name="callback">Called after the player has left.</param>
    public void ReqTabRoom(Action callback)
    {
        UIScreenLock.Add(CSMsgID.ReqLeaveTeam, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqLeaveTeam), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqLeaveTeam);
            if (msg == null)
                return;
            ClearData();
            LastTeamId = 0;
            callback();
        });
    }

    static void NameRoom(TeamOPSetting? setting)
    {
        if (setting is { Name: "" })
            setting.Name = Localization.GetText("Create_Room_Settings_12", SelfPlayerInfo.PlayerInfo.UserName);
    }

    void OnCreated(PVPMODE mode, CSRspTeamGame team, Action? callback)
    {
        var modes = ModeMgr.Instance;
        if (mode != PVPMODE.Custom && WorkshopUtility.CheckTeamOPSettingIsWorkshop(team.Setting))
            WorkshopMgr.Instance.SetCurWorshopMap(team.Setting.Workshop.MapId, team.Setting.Workshop.SubMapId);
        else
        {
            modes.PlayerSetPvpType(ePvpType.GameBase);
            modes.SetCurrentMode(mode);
        }
        CreateTeam(team.TeamId, mode == PVPMODE.Custom ? mode : modes.CurrentMode, team.VoiceId);
        callback?.Invoke();
        if (!IsRoom)
            return;
        InitRoom(team.Setting, []);
        OpenRoom();
    }

    void OnJoined(JoinTeamData data, CSRspJoinTeam record)
    {
        UIHallMain.OpenUI();
        if (CommonPlatformManager.Instance is { RoomData: { } launched })
            (launched.RoomMaxCount, launched.AiNumber) = (record.PlayerNumber, record.AINumber);
        UIPopupTeamInvites.DestroyInstance();
        if (HallState.IsInstanceActive)
            UIPopupTips.Show(Localization.GetText("Chat_JoinTeam", SelfPlayerInfo.PlayerInfo.UserName), positiveFeedbackAudio: true);
        UIChat.DestroyInstance();
        DelectInviteDataByTeamId(data.TeamId);
        JoinTeam(record);
        data.Callback?.Invoke(RESULT.Success);
    }

    void OnRefused(JoinTeamData data, CSRspBody answer)
    {
        var result = answer.ErrCode;
        LastTeamId = 0;
        if (result == RESULT.FrequentPvp)
        {
            UIPopupTips.ShowLocalized("Team_40");
            ActivityManager.Instance.UpdateMatchResult(result);
            return;
        }
        if (HallCreateRoomState.IsInstanceActive)
        {
            UIPopupTips.ShowLocalized("Create_Room_Tips_11");
            DelectInviteDataByTeamId(data.TeamId);
            HallState.GoBack();
            return;
        }
        if (HallState.IsInstanceActive)
            TellRefusal(data.TeamId, answer);
        data.Callback?.Invoke(result);
    }

    void TellRefusal(uint teamId, CSRspBody answer)
    {
        if (answer.ErrCode is RESULT.TeamDismissed or RESULT.TeamPvping or RESULT.TeamPlayersFull)
            DelectInviteDataByTeamId(teamId);
        switch (answer.ErrCode)
        {
            case RESULT.Fail:
                Refuse("Team_0");
                break;
            case RESULT.TeamMatching:
                Refuse("Team_1");
                break;
            case RESULT.TeamDismissed:
                Refuse(CommonPlatformManager.Instance.IsCommonPlatformCreate ? "Team_Openplatform_tips_2" : "Team_3");
                break;
            case RESULT.TeamPvping:
                Refuse("Team_2");
                break;
            case RESULT.TeamPlayersFull:
                Refuse("Team_25");
                break;
            case RESULT.NoMatchRoomMember or RESULT.MatchRoomTokenErr:
                Refuse("Team_Openplatform_tips_1");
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
                UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)answer.ErrCode));
                break;
        }
    }

    public class JoinTeamData
    {
        public uint TeamId;
        public JOINTEAMTYPE JoinType;
        public bool IsFriend;
        public string Pwd = "";

        /// <summary>Only for the rooms of tournaments.</summary>
        public ulong TournamentID;

        /// <summary>Called with the result.</summary>
        public Action<RESULT>? Callback;

        /// <summary>The team's map, for the windows that lead here; 0 for none.</summary>
        public int MapId;
        public int SubMapId;
    }
}
