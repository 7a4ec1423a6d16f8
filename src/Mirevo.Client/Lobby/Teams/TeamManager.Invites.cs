namespace Mirevo.Client.Lobby;

/// <summary>Invitations, from others and to others.</summary>
public partial class TeamManager
{
    /// <summary>Raised when invitations have come or gone.</summary>
    public readonly Signal InviteDataChangeDlg = new();

    /// <summary>Raised with each new invitation.</summary>
    public readonly Signal<TeamInviteData> InvitedDlg = new();

    /// <inheritdoc cref="ReceivedInvites.All"/>
    public List<TeamInviteData> InviteDatas => _received.All;

    public bool CanInvite => _sent.IsAllowed;

    public bool CanInviteAll => _sent.CanInviteAll;

    /// <summary>Number of unanswered invitations.</summary>
    public int GetInvitedCnt() => InviteDatas.Count;

    public void NotifyInviteDataChange() => InviteDataChangeDlg.Invoke();

    /// <inheritdoc cref="ReceivedInvites.Add"/>
    public bool AddInviteData(TeamInviteData invite) => _received.Add(invite);

    /// <inheritdoc cref="ReceivedInvites.Remove(string, bool, bool)"/>
    public int DeleteInviteData(string userId, bool isRejected, bool rejectedTog) => _received.Remove(userId, isRejected, rejectedTog);

    public void DelectInviteDataByTeamId(uint teamId) => _received.Remove(invite => invite.TeamId == teamId);

    public void DelectInviteDataByUserId(string userId) => _received.Remove(invite => invite.InviteUserId == userId);

    public void ReqReject(string id) => _received.Reject(id);

    public void ReqRejectObserve(string id) => _received.RejectWatching(id);

    /// <summary>
    /// Two have invited each other. Only the second one knows of the other's invitation before the own one is answered, and goes there.
    /// </summary>
    internal void MeetInviter(string id)
    {
        if (IsRoom || MemberIds.Count != 1)
            return;
        var invite = InviteDatas.Find(invite => invite.InviteUserId == id && invite.type == INVITETYPE.InviteTeam);
        if (invite is { Mode: not PVPMODE.Custom, Punished: false })
            _joining.Meet(invite.TeamId);
    }

    /// <summary>Seconds until the player can be invited again.</summary>
    public float GetRemainInviteTime(string userId) => _sent.Pauses.Remaining(userId);

    /// <inheritdoc cref="SentInvites.InviteAfterQuestion"/>
    public void ReqCheckInvite(string id, WorkshopSetting? data) => _sent.InviteAfterQuestion(id, data);

    /// <inheritdoc cref="SentInvites.Invite"/>
    public void ReqInviteMessage(string id, WorkshopSetting? data) => _sent.Invite(id, data);

    /// <inheritdoc cref="SentInvites.InviteAll"/>
    public bool ReqInviteAllFriends(List<string> ids) => _sent.InviteAll(ids);

    /// <summary>Invites a player to the match that the local one watches.</summary>
    public void InviteToOwnSeat(string id)
    {
        if (BattleLogicHelper.CreateInfo is { } match)
            ReqInviteWatch(id, BattleConnector.Instance.LoginParam!.BattleId, match.PvpMode, match.tNClassRoundId);
    }

    /// <summary>Invites a player to watch a match.</summary>
    public void ReqInviteWatch(string id, ulong pvpid, PVPMODE mode, ulong tNClassRoundId) =>
        _sent.InviteToWatch(id, pvpid, mode, tNClassRoundId);

    /// <inheritdoc cref="MessengerInvites.InviteAnybody"/>
    public void InviteFromMessenger() => _messenger.InviteAnybody();

    /// <summary>Seconds until the friend can be invited again.</summary>
    public float GetReaminOfflineInviteTime(string openId) => _messenger.Pauses.Remaining(openId);

    public void ReqOfflineCreateTeam(PVPMODE mode, string channelID) => ReqCreateTeam(mode, null, () => DoShareOffline(channelID));

    /// <inheritdoc cref="MessengerInvites.Ask"/>
    public void DoShareOffline(string channelID) => _messenger.Ask(channelID);

    public void ReqOfflineInviteJoinTeam(OFFLINE_INVITE type, string openID) => _messenger.Invite(type, openID);

    public void OfflineInviteShare(OFFLINE_INVITE type, string openID) => _messenger.Share(type, openID);

    /// <inheritdoc cref="MessengerInvites.PageFor"/>
    public string GetMiniAppPath(string openID) => _messenger.PageFor(openID);
}
