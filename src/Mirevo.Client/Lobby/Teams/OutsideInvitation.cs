namespace Mirevo.Client.Lobby;

/// <summary>Joins the team that an invitation from outside the game names. If it isn't known yet, the lobby tries again later.</summary>
sealed class OutsideInvitation : Singleton<OutsideInvitation>, IPlayerData
{
    public override void Initialize() => When(PlatformBridge.Invited, Accept);

    static void Accept()
    {
        if (TeamManager.Instance.IsEnterRoom())
            UIPopupTips.Show(Localization.GetText("Chat_IsInTeam"));
        else if (!uint.TryParse(OrskParam.TeamId, out var team)
            || PlayerInfoManager.Instance.GetPlayerInfo(OrskParam.UserId!, false) == null)
            return;
        else
            TeamManager.Instance.ReqJoinTeam(new TeamManager.JoinTeamData
            {
                TeamId = team,
                JoinType = JOINTEAMTYPE.OfflineInvited,
                IsFriend = FriendsDataMgr.Instance.CheckFriendStatuByIdByType(OrskParam.UserId!, FRIENDTYPE.FollowEachOther),
            });
        OrskParam.ClearTeam();
    }
}
