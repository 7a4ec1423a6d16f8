namespace Mirevo.Client.Lobby;

/// <summary>Invitations from others.</summary>
sealed class ReceivedInvites(TeamManager team)
{
    const string Sound = "Sound/UI:systemhintoptimistic";

    /// <summary>Whose invitations the player doesn't want for a while, since when.</summary>
    readonly Dictionary<string, double> _unwanted = [];

    /// <summary>Newest first, one for each inviter.</summary>
    public List<TeamInviteData> All { get; } = [];

    static CommonInfo? Rules => CfgDataMgr.Instance.CommonCfgInfo;

    /// <returns>Whether it was added. The player may not want it.</returns>
    public bool Add(TeamInviteData invite)
    {
        if (invite.Mode == PVPMODE.Melee)
            return false;
        if (_unwanted.TryGetValue(invite.InviteUserId, out var time) && Time.Real - time < Rules?.NotReceiveInviteInterval)
            return false;
        All.RemoveAll(old => old.InviteUserId == invite.InviteUserId);
        All.Insert(0, invite);
        if (All.Count > Rules?.InviteListMaxCount)
            All.RemoveAt(All.Count - 1);
        team.NotifyInviteDataChange();
        team.InvitedDlg.Invoke(invite);
        return true;
    }

    /// <summary>Removes all invitations of a player.</summary>
    /// <param name="isRejected">Tell the player.</param>
    /// <param name="isUnwanted">Ignore new invitations of this player for a while.</param>
    /// <returns>The number of removed invitations.</returns>
    public int Remove(string inviter, bool isRejected, bool isUnwanted)
    {
        var kinds = All.Where(invite => invite.InviteUserId == inviter).Select(static invite => invite.type).ToHashSet();
        if (isUnwanted)
            _unwanted[inviter] = Time.Real;
        if (isRejected && kinds.Contains(INVITETYPE.InviteTeam))
            Reject(inviter);
        if (isRejected && kinds.Contains(INVITETYPE.InviteObserve))
            RejectWatching(inviter);
        return Remove(invite => invite.InviteUserId == inviter);
    }

    public int Remove(Predicate<TeamInviteData> condition)
    {
        var count = All.RemoveAll(condition);
        if (count > 0)
            team.NotifyInviteDataChange();
        return count;
    }

    public void Reject(string inviter) => Hall.Ask(new CSReqRejectJoinTeam { Id = inviter }, () => Forget(inviter), quiet: true);

    public void RejectWatching(string inviter) =>
        Hall.Ask(new CSTcpMsg(CSMsgID.ReqRejectObserve, new CSReqRejectJoinTeam { Id = inviter }), () => Forget(inviter), quiet: true);

    public void Clear()
    {
        All.Clear();
        _unwanted.Clear();
    }

    public void Expire()
    {
        foreach (var invite in All)
            if (Time.Real - invite.InviteTime > Rules?.AutoRemoveInviteInterval)
            {
                Remove(invite.InviteUserId, false, false);
                return;
            }
    }

    void Forget(string inviter)
    {
        _unwanted[inviter] = Time.Real;
        Remove(invite => invite.InviteUserId == inviter);
    }

    [CsTcpMsgCallback(CSMsgID.NtfInviteJoinTeam)]
    void NtfInvite(CSNtfInviteJoinTeam notice)
    {
        if (!IsWelcome(notice.Id))
            return;
        Receive(new TeamInviteData
        {
            InviteUserId = notice.Id, TeamId = notice.TeamId, Mode = notice.Mode, Punished = notice.Punished, Workshop = notice.Workshop,
        });
    }

    [CsTcpMsgCallback(CSMsgID.NtfInviteObserve)]
    void NtfObserveInvite(CSNtfInviteObserve notice)
    {
        if (FriendsDataMgr.Instance.IsPlayerInBlacklist(notice.Inviter))
            return;
        Receive(new TeamInviteData
        {
            type = INVITETYPE.InviteObserve, InviteUserId = notice.Inviter, pvpId = notice.PvpId, Mode = notice.Mode,
            TournamentRoundId = notice.TNClassRound, Workshop = notice.WSSetting,
        });
    }

    static bool IsWelcome(string inviter) =>
        !FriendsDataMgr.Instance.IsPlayerInBlacklist(inviter) && GameSettings.Instance.AllowInviteOption switch
        {
            GameSettings.AllowInviteOptionType.None => false,
            GameSettings.AllowInviteOptionType.Friends =>
                FriendsDataMgr.Instance.CheckFriendStatuByIdByType(inviter, FRIENDTYPE.FollowEachOther),
            _ => true,
        };

    void Receive(TeamInviteData invite)
    {
        invite.InviteTime = Time.Real;
        PlayerInfoManager.Instance.GetPlayerInfo(invite.InviteUserId, true); // asks for the name that the window shows
        if (Add(invite))
            AudioManager.PlayEffect(Sound);
    }
}
