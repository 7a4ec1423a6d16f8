namespace Mirevo.Client.Lobby;

/// <summary>Invites friends who aren't in the game, with a card in the messenger that the player logged in with.</summary>
public partial class TeamManager
{
    const int MostTitles = 100;

    readonly Dictionary<string, double> _offlineInviteTimeTable = [];

    static string Player => SelfPlayerInfo.UserId ?? "";

    /// <summary>Seconds until the friend can be invited again.</summary>
    public float GetReaminOfflineInviteTime(string openId) => Remaining(_offlineInviteTimeTable, openId);

    public void ReqOfflineCreateTeam(PVPMODE mode, string channelID) => ReqCreateTeam(mode, null, () => DoShareOffline(channelID));

    /// <summary>Asks whether to invite a friend.</summary>
    /// <param name="channelID">The friend's id in the messenger; empty to choose there.</param>
    public void DoShareOffline(string channelID)
    {
        (string Key, OFFLINE_INVITE Type)? question = (CHANELTYPE)OrskParam.CurrentType switch
        {
            CHANELTYPE.Parlo => ("HalvexTeam_Parlo_InviteTips_1", OFFLINE_INVITE.HxParlo),
            CHANELTYPE.Cr => ("HalvexTeam_CR_InviteTips_1", OFFLINE_INVITE.HxCr),
            _ => null,
        };
        if (question is var (key, type))
            UIPopupDialog.Confirm(Localization.GetText(key, ""), () => ReqOfflineInviteJoinTeam(type, channelID));
    }

    public void ReqOfflineInviteJoinTeam(OFFLINE_INVITE type, string openID)
    {
        if (GetReaminOfflineInviteTime(openID) > 0)
        {
            UIPopupTips.ShowLocalized("Team_21");
            return;
        }
        _offlineInviteTimeTable[openID] = Time.Real;
        OfflineInviteShare(type, openID);
    }

    public void OfflineInviteShare(OFFLINE_INVITE type, string openID)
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
        if (OrskParam.GetHalvexCacheImage("splash", picture) is not { Length: > 0 } path || !Share(type, openID, path))
            UIPopupTips.ShowLocalized("Share_1");
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.Team, 1]);
    }

    /// <summary>The page that the card opens; it leads back into the team.</summary>
    public string GetMiniAppPath(string openID)
    {
        var platform = (PLATFORMTYPE)Utility.CurDeviceType switch { PLATFORMTYPE.Ios => "0", PLATFORMTYPE.Android => "1", _ => "" };
        return $"pages/index/index?area={Area}&partition=0&platid={platform}&openid={openID}&team_id={TeamId}&messageExt={Invitation}";
    }

    string Invitation => $"TeamId_{TeamId}_UserId_{Player}";

    static string Area => (CHANELTYPE)OrskParam.CurrentType switch
    {
        CHANELTYPE.Parlo => $"{OrskParam.AreaIdParlo}",
        CHANELTYPE.Cr => $"{OrskParam.AreaIdCR}",
        _ => "",
    };

    /// <returns>False if the messenger refused.</returns>
    bool Share(OFFLINE_INVITE type, string openID, string picture)
    {
        var titles = new List<string>();
        Localization.QueryTextByPrefix("Offline_Invite_Share_Title", titles, true, MostTitles);
        var title = titles.Count == 0 ? "" : titles[Rand.Shared.Range(0, titles.Count)];
        var (text, host) = (Localization.GetText("Offline_Invite_Share_Des"), PlatformBridge.Instance);
        if (type == OFFLINE_INVITE.HxCr)
        {
            var page = GlobalConfig.Instance.GetURLConfig("OfflineInvite_CR", "");
            var account = GlobalConfig.Instance.GetURLConfig("OfflineInvite_CR_Account", "");
            return host.DoShareMiniApp(title, text, picture, page, account, GetMiniAppPath(OrskParam.OpenId), Invitation, "", 0, openID);
        }
        var address = $"{GlobalConfig.Instance.GetURLConfig("OfflineInvite_Parlo", "")}&gamedata={Invitation}";
        if (openID != "")
            return host.DoShareParloGameFriend(1, openID, title, text, address, GlobalConfig.Instance.GetURLConfig("AppIcon", ""),
                "previewText", "MSG_CALL_COMPANION_VORN");
        host.DoShareVORN(title, text, address, picture, ShareMgr.Instance.JsonStr($"{OrskParam.AreaIdParlo}", $"{TeamId}"));
        return true;
    }
}
