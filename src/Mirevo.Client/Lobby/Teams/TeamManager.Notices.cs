namespace Mirevo.Client.Lobby;

/// <summary>News about members. The seats of a room come first, because the members of a room are those who have one.</summary>
public partial class TeamManager
{
    [CsTcpMsgCallback(CSMsgID.NtfPlayerJoinTeam)]
    void NtfJoinTeam(CSTcpMsg msg)
    {
        if (msg.Ntf.PlayerJoinTeam is not { } notice)
            return;
        AddRoomPlayer(notice.Id, (int)notice.Slot, notice.GroupId);
        AddMember(notice.Id);
        if (!notice.IsAI && PlayerInfoManager.Instance.GetPlayerInfo(notice.Id, true) is { } info)
        {
            info.Status = PLAYERSTATUS.Team;
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(notice.Id, null, isWait: false);
            Status = eTeamStatus.Teaming;
            TellInChat(notice.Id, ETeamTipsMsgType.Join);
            PlatformBridge.Instance.FirebaseLogEvent("game_invite", "1");
        }
        NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPlayerLeaveTeam)]
    void NtfLeaveTeam(CSTcpMsg msg)
    {
        if (msg.Ntf.PlayerLeaveTeam is not { } notice)
            return;
        RemoveRoomPlayer(notice.Id, CustomInfo.TryGetPlayerGroupByUserId(notice.Id));
        RemoveMember(notice.Id, notice.Captain);
        CheckHidePlayerMenu(notice.Id);
        if (SelfPlayerInfo.IsSelf(notice.Id))
            ClearTeam(isClearLastTeam: false);
        else
        {
            TellName("Team_4", notice.Id);
            VoiceManager.Instance.RemoveMemberFromTeam(notice.Id);
        }
        SetReady(notice.Id, false);
        PlayerInfoManager.Instance.GetPlayerInfo(notice.Id, true)?.CheckUpdateStatus(true);
        ChatMgr.Instance.AddTeamTipsMsgData(notice.Id, ETeamTipsMsgType.Leave);
        NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfKickoffTeamPlayer)]
    void NtfKickOffPlayer(CSTcpMsg msg)
    {
        if (msg.Ntf.KickOffTeamPlayer is not { } notice)
            return;
        // Computer players of a room are named by their seat.
        var id = notice.IsAI && IsRoom ? CustomInfo.GetPlayerSlotInfoBySlot(TEAMGROUP.TypeCompetotpr, (int)notice.Slot, "")!.CurSlotUserId : notice.KickId;
        RemoveRoomPlayer(id, CustomInfo.TryGetPlayerGroupByUserId(id));
        RemoveMember(id, null);
        CheckHidePlayerMenu(id);
        if (SelfPlayerInfo.IsSelf(id))
        {
            ClearTeam(isClearLastTeam: true);
            ShowPopupTips("Team_5", false, true);
        }
        else
        {
            TellName("Team_6", id);
            VoiceManager.Instance.RemoveMemberFromTeam(id);
        }
        if (!GetMemberIsAi(id) && id != "")
        {
            PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.CheckUpdateStatus(true);
            ChatMgr.Instance.AddTeamTipsMsgData(id, ETeamTipsMsgType.Kick);
        }
        SetReady(id, false);
        NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamPvpEnd)]
    void NtfTeamStatus(CSTcpMsg msg) => Status = eTeamStatus.Teaming;

    /// <summary>Closes the menu of somebody who left, and every menu when the player left.</summary>
    void CheckHidePlayerMenu(string userId)
    {
        if (UIPopupPlayerMenu.HasInstance && (SelfPlayerInfo.IsSelf(userId) || UIPopupPlayerMenu.Instance.UserId == userId))
            UIPopupPlayerMenu.DestroyInstance();
    }

    static void TellName(string key, string userId)
    {
        if (HallState.IsInstanceActive && PlayerInfoManager.Instance.GetPlayerInfo(userId, true) is { UserName.Length: > 0 } info)
            UIPopupTips.Show(Localization.GetText(key, info.UserName), negativeFeedbackAudio: true);
    }
}
