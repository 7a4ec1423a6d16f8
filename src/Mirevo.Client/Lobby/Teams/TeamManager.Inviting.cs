namespace Mirevo.Client.Lobby;

/// <summary>Invites others. Nobody gets a second invitation within ten seconds.</summary>
public partial class TeamManager
{
    const float InviteInterval = 10;

    readonly Dictionary<string, double> _inviteTimeTable = [];
    double _lastInviteAllTime = -InviteInterval;

    public bool CanInvite => CustomInfo.SettingData is not { InviteAuthority: 0 } || SelfPlayerInfo.IsSelf(CaptainId);

    public bool CanInviteAll => Time.Real - _lastInviteAllTime > InviteInterval;

    /// <summary>Seconds until the player can be invited again.</summary>
    public float GetRemainInviteTime(string userId) => Remaining(_inviteTimeTable, userId);

    /// <summary>Invites a player, after a question if that player is banned from playing.</summary>
    /// <param name="data">The map to play; null for none.</param>
    public void ReqCheckInvite(string id, WorkshopSetting? data)
    {
        if (PlayerInfoManager.Instance.CheckIsPS4Only(id, true))
            return;
        var ban = HallCreateRoomState.IsInstanceActive
            ? null : PlayerInfoManager.Instance.GetPlayerInfo(id)?.GetPunishmentTimeByType(PUNISHMENTTYPE.ForbidPlayGame);
        if (string.IsNullOrEmpty(ban))
        {
            if (!IsInTeam(id))
                ReqInviteMessage(id, data);
            return;
        }
        UIPopupDialog.Confirm(Localization.GetText("Punishment_10", ban), () => ReqInviteMessage(id, data));
    }

    /// <inheritdoc cref="ReqCheckInvite"/>
    public void ReqInviteMessage(string id, WorkshopSetting? data)
    {
        if (CMatch.ExpectSec > 0)
        {
            UIPopupTips.ShowLocalized("Setting_MatchNotGuide");
            return;
        }
        if (!CanInvite)
        {
            UIPopupTips.ShowLocalized("Create_Room_Room_4");
            return;
        }
        if (IsTeamFull)
            UIPopupTips.ShowLocalized("Create_Room_Tips_9"); // somebody may leave until the answer comes
        if (!MayInvite(id, "Team_21"))
            return;
        var request = new CSReqInviteJoinTeam { Ids = { id }, Mode = ModeMgr.Instance.CurrentMode };
        if (data != null)
        {
            request.Workshop = new WorkshopSetting { MapId = data.MapId, SubMapId = data.SubMapId };
            if (request.Mode != PVPMODE.Custom)
                request.Mode = PVPMODE.Mirevo;
        }
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqInviteJoinTeam, request), RspInvite);
    }

    /// <returns>Whether anybody was invited.</returns>
    public bool ReqInviteAllFriends(List<string> ids)
    {
        if (PlatformBridge.Instance.TagNeedLogout)
        {
            UIPopupTips.ShowLocalized("Account_AntiAddiction_2");
            return false;
        }
        if (!CanInviteAll || FriendsDataMgr.Instance.GetFriendIdsByType(FRIENDTYPE.Follow).Count == 0)
            return false;
        var request = new CSReqInviteJoinTeam { Mode = ModeMgr.Instance.CurrentMode };
        foreach (var id in ids)
            if (PlayerInfoManager.Instance.GetPlayerInfo(id) is { CanInvite: true } && !MemberIds.Contains(id))
                request.Ids.Add(id);
        if (request.Ids.Count == 0)
            return false;
        _lastInviteAllTime = Time.Real;
        foreach (var id in request.Ids)
            _inviteTimeTable[id] = Time.Real;
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqInviteJoinTeam, request), RspInvite);
        return true;
    }

    /// <summary>The player watches somebody else's match.</summary>
    public bool IsWatching => OnlineState.InMatch && BattleLogicHelper.CreateInfo is { IsWatch: true };

    /// <summary>Invites a player to the match that the local one watches.</summary>
    public void InviteToOwnSeat(string id)
    {
        if (BattleLogicHelper.CreateInfo is { } match)
            ReqInviteWatch(id, BattleConnector.Instance.LoginParam!.BattleId, match.PvpMode, match.tNClassRoundId);
    }

    /// <summary>Invites a player to watch a match.</summary>
    public void ReqInviteWatch(string id, ulong pvpid, PVPMODE mode, ulong tNClassRoundId)
    {
        if (!MayInvite(id, "Spectator_Season38"))
            return;
        var request = new CSReqInviteObserve { Ids = { id }, PvpId = pvpid, Mode = mode, TNClassRound = tNClassRoundId,
            WSSetting = BattleLogicHelper.CreateInfo?.Workshop?.Clone() };
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqInviteObserve, request), msg =>
        {
            if (msg?.Rsp.ErrCode is { } code and not RESULT.Success)
                UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)code));
        });
    }

    bool MayInvite(string id, string refusal)
    {
        if (GetRemainInviteTime(id) > 0)
        {
            UIPopupTips.ShowLocalized(refusal);
            return false;
        }
        _inviteTimeTable[id] = Time.Real;
        return true;
    }

    static float Remaining(Dictionary<string, double> times, string id) =>
        times.TryGetValue(id, out var time) ? (float)Math.Clamp(InviteInterval - (Time.Real - time), 0, InviteInterval) : 0;

    /// <summary>The server makes a team for players who had none.</summary>
    void RspInvite(CSTcpMsg? msg)
    {
        if (msg?.Rsp.ErrCode is { } code and not RESULT.Success)
            UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)code));
        else if (msg?.Rsp.InviteJoinTeam is { } team)
        {
            ShowPopupTips("Team_20", false, false);
            if (!HasTeam && team.TeamId != 0)
                CreateTeam(team.TeamId, team.Mode, team.VoiceId);
        }
    }

    [CsTcpMsgCallback(CSMsgID.NtfRejectJoinTeam)]
    void NtfReject(CSTcpMsg msg) => TellName("Invite_Tips_3", msg.Ntf.RejectJoinTeam?.Id ?? "");

    [CsTcpMsgCallback(CSMsgID.NtfRejectObserve)]
    void NtfRejectObserve(CSTcpMsg msg) => TellName("Spectator_Season39", msg.Ntf.RejectObserve?.Invitee ?? "");
}
