namespace Mirevo.Client.Lobby;

/// <summary>What the player sees of the things that happen to the team.</summary>
sealed class TeamWindows : Singleton<TeamWindows>, IPlayerData
{
    static TeamManager Team => TeamManager.Instance;

    public override void Initialize()
    {
        When(Team.InvitedDlg, ShowInvitation);
        When(Team.InviteDataChangeDlg, CloseEmptyInvitations);
        When(Team.PasswordWantedDlg, static room => UIRoomListEnterPassword.ShowUI((uint)room.TeamId, room.Mode));
        When(Team.ModeChosenDlg, UIHallSelectMode.CloseUI);
        When(Team.MemberLeftDlg, CloseMenu);
    }

    /// <summary>Whoever is busy or has a team can still watch a match.</summary>
    static void ShowInvitation(TeamInviteData invite)
    {
        if (invite.type == INVITETYPE.InviteObserve)
            UIPopupTeamInvites.OpenUI();
        else
            OpenInviteUI();
    }

    static void OpenInviteUI()
    {
        var isAlone = !Team.HasTeam || Team is { IsRoom: false, IsInTournamentRoom: false, MemberIds.Count: 1 }; // the others may have left
        if (!UIHallMainPlayer.HasInstance && HallState.IsInstanceActive && isAlone && !GuideManager.IsGuide)
            UIPopupTeamInvites.OpenUI();
    }

    static void CloseEmptyInvitations()
    {
        if (Team.GetInvitedCnt() == 0)
            UIPopupTeamInvites.DestroyInstance();
    }

    /// <summary>The menu of somebody who left, and every menu when the player left.</summary>
    static void CloseMenu(string id)
    {
        if (UIPopupPlayerMenu.HasInstance && (SelfPlayerInfo.IsSelf(id) || UIPopupPlayerMenu.Instance.UserId == id))
            UIPopupPlayerMenu.DestroyInstance();
    }
}
