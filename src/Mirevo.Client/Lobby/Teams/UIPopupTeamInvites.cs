namespace Mirevo.Client.Lobby;

/// <summary>Others want the player to join them, or to watch a match.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupTeamInvites"), AutoCreateSingleton]
public class UIPopupTeamInvites : UIClosableMenu<UIPopupTeamInvites>
{
    public Toggle RejectedTog;
    public Text TxtInfo;
    public ScrollView List;
    public PopupTeamInviteItem Member;

    readonly List<PopupTeamInviteItem> _rows = [];
    TeamInviteData? _chosen;

    static TeamManager Team => TeamManager.Instance;

    public static void OpenUI()
    {
        if (Team.GetInvitedCnt() == 0)
            return;
        ShowPopup();
        Instance.RefreshMemberList();
    }

    public void RefreshMemberList()
    {
        var invites = Team.InviteDatas;
        if (invites.Count == 0)
        {
            Close();
            return;
        }
        _rows.ShowFor(invites, Member, List.Content!, (row, invite) => row.RefreshByTeamInviteData(invite, OnMemberItemCall));
        OnMemberItemCall(invites.Find(invite => invite.InviteUserId == _chosen?.InviteUserId) ?? invites[0]);
    }

    public void OnMemberItemCall(TeamInviteData invite)
    {
        _chosen = invite;
        foreach (var row in _rows)
            row.SetSelectedID(invite.InviteUserId);
        var name = PlayerInfoManager.Instance.GetPlayerInfo(invite.InviteUserId, true)?.UserName ?? "";
        TxtInfo.Content = Offer(invite) is { } offer
            ? Localization.GetText(invite.type == INVITETYPE.InviteObserve ? "Spectator_Season35" : "PopupMenuTeamInvite_Info", name, offer)
            : "";
    }

    public void OnRejectedClick() => Delete(isRejected: true);

    public void OnOverlookClick() => Delete(isRejected: false);

    public void OnAcceptClick()
    {
        if (_chosen == null || SelfPlayerInfo.CheckGameRoundLimit(true))
            return;
        if (_chosen.type == INVITETYPE.InviteObserve)
            Watch(_chosen);
        else if (CMatch.ExpectSec >= 1)
            Refuse("Invite_Tips_4");
        else if (OnlineState.InMatch)
            Refuse("Invite_Tips_5");
        else if (_chosen is { Punished: true, Mode: not PVPMODE.Custom })
            AskAboutBan(_chosen);
        else
            Join(_chosen);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Member.Node.SetActive(false);
        When(Team.InviteDataChangeDlg, RefreshMemberList);
        When(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, RefreshMemberList);
        When(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, RefreshMemberList);
    }

    /// <summary>What the invitation is for; null while the map's name hasn't come.</summary>
    static string? Offer(TeamInviteData invite)
    {
        if (invite.TournamentRoundId != 0 || invite.Workshop is not { MapId: not 0 } map)
            return ChatActions.NameOfMatch(invite.TournamentRoundId, (int)invite.Mode);
        var known = WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(map.MapId, true);
        return WorkshopUtility.GetSubModeDataById(known, map.SubMapId) is null ? null
            : WorkshopUtility.NameOf(known!, map.SubMapId);
    }

    void Delete(bool isRejected)
    {
        if (_chosen != null)
            Team.DeleteInviteData(_chosen.InviteUserId, isRejected, RejectedTog.IsOn);
    }

    void Refuse(string key)
    {
        UIPopupTips.ShowLocalized(key);
        Close();
    }

    void AskAboutBan(TeamInviteData invite) =>
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Punishment_16"), null, null, button =>
        {
            if (button == ButtonType.Button1)
                Join(invite);
            else if (!IsDestroyed)
                OnRejectedClick();
        });

    /// <summary>The invitation stays: the player may still say no, or fail to get in.</summary>
    static void Watch(TeamInviteData invite)
    {
        var name = PlayerInfoManager.Instance.GetPlayerInfo(invite.InviteUserId)?.UserName ?? "";
        SpectatorMgr.Instance.FollowWatch(invite.pvpId, invite.InviteUserId, name, "AcceptPersonInvite");
    }

    static void Join(TeamInviteData invite) => Team.CommonJoinTeam(new TeamManager.JoinTeamData
    {
        TeamId = invite.TeamId,
        JoinType = JOINTEAMTYPE.Invited,
        IsFriend = true,
        MapId = invite.Workshop?.MapId ?? 0,
        SubMapId = invite.Workshop?.SubMapId ?? 0,
    }, invite.Mode);
}
