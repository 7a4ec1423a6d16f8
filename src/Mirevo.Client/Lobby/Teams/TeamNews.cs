namespace Mirevo.Client.Lobby;

/// <summary>News about members. The seats of a room come first, because the members of a room are those who have one.</summary>
sealed class TeamNews(TeamManager team, TeamUpkeep upkeep)
{
    [CsTcpMsgCallback(CSMsgID.NtfTeamReady)]
    void NtfTeamReady(CSNtfTeamReady notice)
    {
        team.SetReady(notice.Id, notice.IsReady);
        team.NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPlayerJoinTeam)]
    void NtfJoinTeam(CSNtfPlayerJoinTeam notice)
    {
        team.AddRoomPlayer(notice.Id, (int)notice.Slot, notice.GroupId);
        team.AddMember(notice.Id);
        team.DelectInviteDataByUserId(notice.Id);
        if (!notice.IsAI && PlayerInfoManager.Instance.GetPlayerInfo(notice.Id, true) is { } info)
        {
            info.Status = PLAYERSTATUS.Team;
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(notice.Id, null, isWait: false);
            team.Status = eTeamStatus.Teaming;
            upkeep.TellInChat(notice.Id, ETeamTipsMsgType.Join);
            PlatformBridge.Instance.FirebaseLogEvent(FirebaseEventNames.GameInvite, "1");
        }
        team.NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPlayerLeaveTeam)]
    void NtfLeaveTeam(CSNtfPlayerLeaveTeam notice)
    {
        var isSelf = SelfPlayerInfo.IsSelf(notice.Id);
        var isBegun = isSelf && team.IsInTournamentRoom; // the room of a cup ends with the beginning of its match: nobody has left
        Remove(notice.Id, notice.Captain);
        if (isSelf)
            team.ClearTeam(isClearLastTeam: false);
        else
            TellOthers(notice.Id, "Team_4");
        team.SetReady(notice.Id, false);
        PlayerInfoManager.Instance.GetPlayerInfo(notice.Id, true)?.CheckUpdateStatus(true);
        if (!isBegun)
            ChatMgr.Instance.AddTeamTipsMsgData(notice.Id, ETeamTipsMsgType.Leave);
        team.NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfKickoffTeamPlayer)]
    void NtfKickOffPlayer(CSNtfKickOffTeamPlayer notice)
    {
        // Computer players of a room are named by their seat.
        var id = notice.IsAI && team.IsRoom
            ? team.CustomInfo.GetPlayerSlotInfoBySlot(TEAMGROUP.TypeCompetotpr, (int)notice.Slot, "")!.CurSlotUserId : notice.KickId;
        Remove(id, null);
        if (SelfPlayerInfo.IsSelf(id))
        {
            team.ClearTeam(isClearLastTeam: true);
            team.ShowPopupTips("Team_5", false, true);
        }
        else
            TellOthers(id, "Team_6");
        if (!TeamManager.GetMemberIsAi(id) && id != "")
        {
            PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.CheckUpdateStatus(true);
            ChatMgr.Instance.AddTeamTipsMsgData(id, ETeamTipsMsgType.Kick);
        }
        team.SetReady(id, false);
        team.NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamPvpEnd)]
    void NtfTeamStatus(CSTcpMsg msg) => team.Status = eTeamStatus.Teaming;

    void Remove(string id, string? newCaptain)
    {
        team.RemoveRoomPlayer(id, team.CustomInfo.TryGetPlayerGroupByUserId(id));
        team.RemoveMember(id, newCaptain);
        team.MemberLeftDlg.Invoke(id);
    }

    static void TellOthers(string id, string key)
    {
        TeamTexts.TellName(key, id);
        VoiceManager.Instance.RemoveMemberFromTeam(id);
    }
}
