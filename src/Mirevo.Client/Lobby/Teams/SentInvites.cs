namespace Mirevo.Client.Lobby;

/// <summary>Invites others.</summary>
sealed class SentInvites(TeamManager team)
{
    /// <summary>Seconds; the server waits a little longer than the other's program.</summary>
    const int OnTheWay = 2;

    double _lastToAll = -InvitePauses.Length;

    public InvitePauses Pauses { get; } = new();

    public bool IsAllowed => team.CustomInfo.SettingData is not { InviteAuthority: 0 } || SelfPlayerInfo.IsSelf(team.CaptainId);

    public bool CanInviteAll => Time.Real - _lastToAll > InvitePauses.Length;

    /// <summary>Invites a player, after a question if that player is banned from playing.</summary>
    /// <param name="map">The map to play; null for none.</param>
    public void InviteAfterQuestion(string id, WorkshopSetting? map)
    {
        if (PlayerInfoManager.Instance.CheckIsPS4Only(id, true))
            return;
        var ban = HallCreateRoomState.IsInstanceActive
            ? null : PlayerInfoManager.Instance.GetPlayerInfo(id)?.GetPunishmentTimeByType(PUNISHMENTTYPE.ForbidPlayGame);
        if (!string.IsNullOrEmpty(ban))
            UIPopupDialog.Confirm(Localization.GetText("Punishment_10", ban), () => Invite(id, map));
        else if (!team.IsInTeam(id))
            Invite(id, map);
    }

    /// <inheritdoc cref="InviteAfterQuestion"/>
    public void Invite(string id, WorkshopSetting? map)
    {
        if (CMatch.ExpectSec > 0)
        {
            UIPopupTips.ShowLocalized("Setting_MatchNotGuide");
            return;
        }
        if (!IsAllowed)
        {
            UIPopupTips.ShowLocalized("Create_Room_Room_4");
            return;
        }
        if (team.IsTeamFull)
            UIPopupTips.ShowLocalized("Create_Room_Tips_9"); // somebody may leave until the answer comes
        if (!Pauses.TryInvite(id, "Team_21"))
            return;
        Send([id], map);
    }

    /// <returns>Whether anybody was invited.</returns>
    public bool InviteAll(List<string> ids)
    {
        if (PlatformBridge.Instance.MustRest() || !CanInviteAll || FriendsDataMgr.Instance.GetFriendIdsByType(FRIENDTYPE.Follow).Count == 0)
            return false;
        var guests = ids.FindAll(id => PlayerInfoManager.Instance.GetPlayerInfo(id) is { CanInvite: true } && !team.MemberIds.Contains(id));
        if (guests.Count == 0)
            return false;
        _lastToAll = Time.Real;
        guests.ForEach(Pauses.Note);
        Send(guests, WorkshopMgr.Instance.CurSetting);
        return true;
    }

    public void InviteToWatch(string id, ulong match, PVPMODE mode, ulong cupRound)
    {
        if (Pauses.TryInvite(id, "Spectator_Season38"))
            Hall.Ask(new CSReqInviteObserve
            {
                Ids = { id }, PvpId = match, Mode = mode, TNClassRound = cupRound,
                WSSetting = BattleLogicHelper.CreateInfo?.Workshop?.Clone(),
            });
    }

    /// <summary>The server makes a team for players who had none.</summary>
    void Send(List<string> ids, WorkshopSetting? map)
    {
        var request = new CSReqInviteJoinTeam { Ids = { ids }, Mode = ModeMgr.Instance.CurrentMode };
        if (map != null)
        {
            request.Workshop = new WorkshopSetting { MapId = map.MapId, SubMapId = map.SubMapId };
            if (request.Mode != PVPMODE.Custom)
                request.Mode = PVPMODE.Mirevo;
        }
        Hall.Ask(request, (CSRspInviteJoinTeam invited) =>
        {
            team.ShowPopupTips("Team_20", false, false);
            if (!team.HasTeam && invited.TeamId != 0)
                team.CreateTeam(invited.TeamId, invited.Mode, invited.VoiceId);
            if (ids.Count == 1)
                team.MeetInviter(ids[0]);
        });
    }

    [CsTcpMsgCallback(CSMsgID.NtfRejectJoinTeam)]
    void NtfReject(CSTcpMsg msg) => Hear(msg, "Invite_Tips_3");

    [CsTcpMsgCallback(CSMsgID.NtfRejectObserve)]
    void NtfRejectObserve(CSTcpMsg msg) => Hear(msg, "Spectator_Season39");

    /// <summary>The other's program drops what is sent too soon, and the server says so.</summary>
    void Hear(CSTcpMsg refusal, string text)
    {
        var id = refusal.Ntf.RejectJoinTeam?.Id ?? "";
        Pauses.Note(id, (CfgDataMgr.Instance.CommonCfgInfo?.NotReceiveInviteInterval ?? 0) + OnTheWay);
        TeamTexts.TellName(text, id);
    }
}
