namespace Mirevo.Client.Lobby;

/// <summary>Invitations from others.</summary>
public partial class TeamManager
{
    const string AudioName = "Sound/UI:systemhintoptimistic";

    /// <summary>Raised when invitations have come or gone.</summary>
    public readonly Signal InviteDataChangeDlg = new();

    /// <summary>Whose invitations the player doesn't want for a while, since when.</summary>
    readonly Dictionary<string, double> _inviteRejectedTimeDic = [];

    /// <summary>Newest first, one for each inviter.</summary>
    public List<TeamInviteData> InviteDatas { get; } = [];

    static CommonInfo? Rules => CfgDataMgr.Instance.CommonCfgInfo;

    /// <summary>Number of unanswered invitations.</summary>
    public int GetInvitedCnt() => InviteDatas.Count;

    public void NotifyInviteDataChange() => InviteDataChangeDlg.Invoke();

    /// <returns>Whether it was added. The player may not want it.</returns>
    public bool AddInviteData(TeamInviteData invite)
    {
        if (invite.Mode == PVPMODE.Melee)
            return false;
        if (_inviteRejectedTimeDic.TryGetValue(invite.InviteUserId, out var time) && Time.Real - time < Rules?.NotReceiveInviteInterval)
            return false;
        InviteDatas.RemoveAll(old => old.InviteUserId == invite.InviteUserId);
        InviteDatas.Insert(0, invite);
        if (InviteDatas.Count > Rules?.InviteListMaxCount)
            InviteDatas.RemoveAt(InviteDatas.Count - 1);
        NotifyInviteDataChange();
        if (invite.type == INVITETYPE.InviteObserve)
            UIPopupTeamInvites.OpenUI();
        else
            OpenInviteUI();
        return true;
    }

    /// <summary>Shows the invitations unless the player is busy.</summary>
    public void OpenInviteUI()
    {
        if (!UIHallMainPlayer.HasInstance && HallState.IsInstanceActive && !HasTeam && !GuideManager.IsGuide)
            UIPopupTeamInvites.OpenUI();
    }

    /// <summary>Removes all invitations of a player.</summary>
    /// <param name="isRejected">Tell the player.</param>
    /// <param name="rejectedTog">Ignore new invitations of this player for a while.</param>
    /// <returns>The number of removed invitations.</returns>
    public int DeleteInviteData(string userId, bool isRejected, bool rejectedTog)
    {
        var kinds = InviteDatas.Where(invite => invite.InviteUserId == userId).Select(invite => invite.type).ToHashSet();
        if (rejectedTog)
            _inviteRejectedTimeDic[userId] = Time.Real;
        if (isRejected && kinds.Contains(INVITETYPE.InviteTeam))
            ReqReject(userId);
        if (isRejected && kinds.Contains(INVITETYPE.InviteObserve))
            ReqRejectObserve(userId);
        var count = Remove(invite => invite.InviteUserId == userId);
        if (InviteDatas.Count == 0)
            UIPopupTeamInvites.DestroyInstance();
        return count;
    }

    public void DelectInviteDataByTeamId(uint teamId) => Remove(invite => invite.TeamId == teamId);

    public void DelectInviteDataByUserId(string userId) => Remove(invite => invite.InviteUserId == userId);

    public void ReqReject(string id) =>
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqRejectJoinTeam, new CSReqRejectJoinTeam { Id = id }), msg => OnRejected(msg, id), canRepeat: true);

    public void ReqRejectObserve(string id) =>
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqRejectObserve, new CSReqRejectObserve { Inviter = id }), msg => OnRejected(msg, id),
            canRepeat: true);

    void OnRejected(CSTcpMsg? msg, string id)
    {
        if (msg?.Rsp.ErrCode != RESULT.Success)
            return;
        _inviteRejectedTimeDic[id] = Time.Real;
        DelectInviteDataByUserId(id);
    }

    int Remove(Predicate<TeamInviteData> condition)
    {
        var count = InviteDatas.RemoveAll(condition);
        if (count > 0)
            NotifyInviteDataChange();
        return count;
    }

    void ClearInvitations()
    {
        InviteDatas.Clear();
        _inviteTimeTable.Clear();
        _inviteRejectedTimeDic.Clear();
        _offlineInviteTimeTable.Clear();
    }

    void ExpireInvitation()
    {
        foreach (var invite in InviteDatas)
            if (Time.Real - invite.InviteTime > Rules?.AutoRemoveInviteInterval)
            {
                DeleteInviteData(invite.InviteUserId, false, false);
                return;
            }
    }

    [CsTcpMsgCallback(CSMsgID.NtfInviteJoinTeam)]
    void NtfInvite(CSTcpMsg msg)
    {
        if (msg.Ntf.InviteJoinTeam is not { } notice || !WantsInvitation(notice.Id))
            return;
        Receive(new TeamInviteData
        {
            InviteUserId = notice.Id, TeamId = notice.TeamId, Mode = notice.Mode, Punished = notice.Punished, Workshop = notice.Workshop,
        });
    }

    [CsTcpMsgCallback(CSMsgID.NtfInviteObserve)]
    void NtfObserveInvite(CSTcpMsg msg)
    {
        if (msg.Ntf.InviteObserve is not { } notice || FriendsDataMgr.Instance.IsPlayerInBlacklist(notice.Inviter))
            return;
        Receive(new TeamInviteData
        {
            type = INVITETYPE.InviteObserve, InviteUserId = notice.Inviter, pvpId = notice.PvpId, Mode = notice.Mode,
            TournamentRoundId = notice.TNClassRound,
        });
    }

    static bool WantsInvitation(string inviter) => !FriendsDataMgr.Instance.IsPlayerInBlacklist(inviter) && GameSettings.Instance.AllowInviteOption switch
    {
        GameSettings.AllowInviteOptionType.None => false,
        GameSettings.AllowInviteOptionType.Friends => FriendsDataMgr.Instance.CheckFriendStatuByIdByType(inviter, FRIENDTYPE.FollowEachOther),
        _ => true,
    };

    void Receive(TeamInviteData invite)
    {
        invite.InviteTime = Time.Real;
        PlayerInfoManager.Instance.GetPlayerInfo(invite.InviteUserId, true); // asks for the name that the window shows
        if (AddInviteData(invite))
            AudioManager.PlayEffect(AudioName);
    }
}
