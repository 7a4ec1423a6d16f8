namespace Mirevo.Client.Lobby;

/// <summary>Invites friends who aren't in the game, with a card in the messenger that the player logged in with.</summary>
sealed class MessengerInvites(TeamManager team)
{
    const int MostTitles = 100;

    public InvitePauses Pauses { get; } = new();

    string Invitation => $"TeamId_{team.TeamId}_UserId_{SelfPlayerInfo.UserId}";

    static string Area => (CHANELTYPE)OrskParam.CurrentType switch
    {
        CHANELTYPE.Parlo => $"{OrskParam.AreaIdParlo}",
        CHANELTYPE.Cr => $"{OrskParam.AreaIdCR}",
        _ => "",
    };

    /// <summary>The player chooses friends in the messenger. Whoever has no team makes one first.</summary>
    public void InviteAnybody()
    {
        var channel = (CHANELTYPE)OrskParam.CurrentType;
        if (!ShareMgr.Instance.CheckAppInstall(channel))
            return;
        var type = channel == CHANELTYPE.Parlo ? OFFLINE_INVITE.HxParlo : OFFLINE_INVITE.HxCr;
        if (!ModeMgr.Instance.CheckTeamSupport(out var reason))
            UIPopupTips.Show(reason);
        else if (team.HasTeam)
            Invite(type, "");
        else
            team.ReqCreateTeam(ModeMgr.Instance.CurrentMode, null, () => Invite(type, ""));
    }

    /// <summary>Asks whether to invite a friend.</summary>
    /// <param name="friend">The friend's id in the messenger; empty to choose there.</param>
    public void Ask(string friend)
    {
        (string Key, OFFLINE_INVITE Type)? question = (CHANELTYPE)OrskParam.CurrentType switch
        {
            CHANELTYPE.Parlo => ("HalvexTeam_Parlo_InviteTips_1", OFFLINE_INVITE.HxParlo),
            CHANELTYPE.Cr => ("HalvexTeam_CR_InviteTips_1", OFFLINE_INVITE.HxCr),
            _ => null,
        };
        if (question is var (key, type))
            UIPopupDialog.Confirm(Localization.GetText(key, ""), () => Invite(type, friend));
    }

    public void Invite(OFFLINE_INVITE type, string friend)
    {
        if (Pauses.TryInvite(friend, "Team_21"))
            Share(type, friend);
    }

    public void Share(OFFLINE_INVITE type, string friend)
    {
        var mode = ModeMgr.Instance.CurrentMode;
        if (mode > PVPMODE.TeamBattleRank)
        {
            UIPopupTips.ShowLocalized("Team_18");
            return;
        }
        var picture = mode == PVPMODE.Melee
            ? $"share_team_mode_{(int)mode}_{CfgDataMgr.Instance.GetMeleeData(SelfPlayerInfo.WeekIdx)?.Rule}.jpg"
            : $"share_team_mode_{(int)mode}.jpg";
        if (OrskParam.GetHalvexCacheImage("splash", picture) is not { Length: > 0 } path || !Send(type, friend, path))
            UIPopupTips.ShowLocalized("Share_1");
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.Team, 1]);
    }

    /// <summary>The page that the card opens; it leads back into the team.</summary>
    public string PageFor(string openId)
    {
        var platform = (PLATFORMTYPE)Utility.CurDeviceType switch { PLATFORMTYPE.Ios => "0", PLATFORMTYPE.Android => "1", _ => "" };
        return $"pages/index/index?area={Area}&partition=0&platid={platform}&openid={openId}&team_id={team.TeamId}&messageExt={Invitation}";
    }

    /// <returns>False if the messenger refused.</returns>
    bool Send(OFFLINE_INVITE type, string friend, string picture)
    {
        var titles = new List<string>();
        Localization.QueryTextByPrefix("Offline_Invite_Share_Title", titles, true, MostTitles);
        var title = titles.Count == 0 ? "" : titles[Rand.Shared.Range(0, titles.Count)];
        var (text, host) = (Localization.GetText("Offline_Invite_Share_Des"), PlatformBridge.Instance);
        if (type == OFFLINE_INVITE.HxCr)
        {
            var page = GlobalConfig.Instance.GetURLConfig("OfflineInvite_CR", "");
            var account = GlobalConfig.Instance.GetURLConfig("OfflineInvite_CR_Account", "");
            return host.DoShareMiniApp(title, text, picture, page, account, PageFor(OrskParam.OpenId), Invitation, "", 0, friend);
        }
        var address = $"{GlobalConfig.Instance.GetURLConfig("OfflineInvite_Parlo", "")}&gamedata={Invitation}";
        if (friend != "")
            return host.DoShareParloGameFriend(1, friend, title, text, address, GlobalConfig.Instance.GetURLConfig("AppIcon", ""),
                "previewText", "MSG_CALL_COMPANION_VORN");
        host.DoShareVORN(title, text, address, picture, ShareMgr.Instance.JsonStr($"{OrskParam.AreaIdParlo}", $"{team.TeamId}"));
        return true;
    }
}
