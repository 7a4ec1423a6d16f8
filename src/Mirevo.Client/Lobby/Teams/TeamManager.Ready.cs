namespace Mirevo.Client.Lobby;

/// <summary>Who is ready for the next match. The captain always is: the captain starts it.</summary>
public partial class TeamManager
{
    public HashSet<string> ReadyIds { get; } = [];

    /// <summary>Everyone is ready.</summary>
    public bool IsAllReady
    {
        get
        {
            if (!IsInTournamentRoom)
                return MemberIds.TrueForAll(IsReady);
            return serverRoomInfo is { PlayerDatas.Count: > 0 } room
                && MemberIds.Take(room.MaxPlayerCount).All(id => GetMemberIsAi(id) || ReadyIds.Contains(id));
        }
    }

    public int ReadyNumber => ReadyIds.Count + MemberIds.Count(id => GetMemberIsAi(id) && !ReadyIds.Contains(id));

    public bool IsReady(string userId)
    {
        if (userId == CaptainId && !IsInTournamentRoom)
            return SelfPlayerInfo.IsSelf(userId) || StatusOf(userId) != PLAYERSTATUS.Pvp;
        return ReadyIds.Contains(userId) || GetMemberIsAi(userId);
    }

    public void SetReady(string userId, bool ready)
    {
        if (ready)
            ReadyIds.Add(userId);
        else if (userId != CaptainId || IsInTournamentRoom)
            ReadyIds.Remove(userId);
    }

    public void ClearReadyIds() => ReadyIds.Clear();

    public void ReqTeamReady(bool ready)
    {
        if (ready && PlatformBridge.Instance.TagNeedLogout)
        {
            UIPopupTips.ShowLocalized("Account_AntiAddiction_2");
            return;
        }
        Hall.Ask(new CSReqTeamReady { Id = SelfPlayerInfo.UserId, IsReady = ready });
    }

    /// <summary>Nobody has to press a button after joining, except for those who may not play and in rooms where it costs much.</summary>
    void ReadyAfterJoining(JOINTEAMTYPE joinType)
    {
        var id = SelfPlayerInfo.UserId ?? "";
        if (!IsCaptain(id) && !IsReady(id) && HallState.IsInstanceActive
            && joinType is not (JOINTEAMTYPE.Tournament or JOINTEAMTYPE.Reconnect) && CustomInfo.BetData == null)
        {
            if (!IsRoom || !WorkshopUtility.CheckTeamOPSettingIsWorkshop(CustomInfo.SettingData))
            {
                ReadyIfAllowed();
                return;
            }
            var room = TeamId;
            WorkshopMgr.Instance.FindVariant(CustomInfo.SettingData!.Workshop, variant =>
            {
                if (TeamId == room && WorkshopUtility.WorkshopRoomIsAutoReady(variant))
                    ReadyIfAllowed();
            });
        }
    }

    void ReadyIfAllowed() => ReqTeamReady(!CPunishment.IsPunishmentByTypeByMode(PUNISHMENTTYPE.ForbidPlayGame, "", ModeMgr.Instance.CurrentMode));

    /// <summary>Success needs no message: it arrives as news for the whole team.</summary>
    internal static void TellFailure(CSTcpMsg? msg)
    {
        if (msg == null)
            UIPopupTips.ShowTimeOut("NetworkMsgTimeOut");
        else if (msg.Rsp.ErrCode != RESULT.Success)
            UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)msg.Rsp.ErrCode));
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamReady)]
    void NtfTeamReady(CSTcpMsg msg)
    {
        if (msg.Ntf.TeamReady is not { } notice)
            return;
        SetReady(notice.Id, notice.IsReady);
        NotifyTeamStatusChange();
    }
}
