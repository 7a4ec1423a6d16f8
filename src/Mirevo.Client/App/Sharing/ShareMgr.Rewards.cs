/*
 * Asks the server for a reward after a share and records it once granted. SendShareRewardRequest
 * maps the share to its reward kind and asks; the answer goes to RspShareReward, which announces
 * the award and then stores that it was collected. A win is remembered by match number in the
 * player's profile, the other kinds by a flag in SelfPlayerInfo.
 */
namespace Mirevo.Client.App;

/// <summary>Rewards for sharing: one of each kind per day, and one per win.</summary>
public partial class ShareMgr
{
    static readonly Dictionary<eShareCommonType, DailyShareType> _rewarded = new()
    {
        [eShareCommonType.Personal] = DailyShareType.UserInfo,
        [eShareCommonType.Win] = DailyShareType.Pvptop3,
        [eShareCommonType.LvUp] = DailyShareType.RankUpgrade,
        [eShareCommonType.Activity] = DailyShareType.Pvpcount,
        [eShareCommonType.FriendRank] = DailyShareType.FriendRank,
        [eShareCommonType.PicBookChess] = DailyShareType.Chess,
        [eShareCommonType.Almanac] = DailyShareType.Calendar,
        [eShareCommonType.Invite] = DailyShareType.FriendInvite,
        [eShareCommonType.PassLv] = DailyShareType.PassLevelShar,
        [eShareCommonType.PassTaskGeneral] = DailyShareType.PassTaskCommon,
        [eShareCommonType.PassTaskGetGold] = DailyShareType.PtaskMoney,
        [eShareCommonType.PassTaskChessBuy] = DailyShareType.PtaskRecruitArmy,
        [eShareCommonType.PassTaskChessLvUp] = DailyShareType.PtaskScatter,
        [eShareCommonType.PassTaskWeapon] = DailyShareType.PtaskArmyTeeth,
    };

    /// <summary>Key that stores the last rewarded win.</summary>
    static string WinKey => "PVPTop3" + SelfPlayerInfo.UserId;

    /// <summary>Whether the reward for the current win was collected.</summary>
    public static bool IsWinRewarded => AccountProfile.GetProfileString(WinKey, "") == $"{SharedMatch}";

    /// <summary>
    /// A share without a reward gives the enum's zero value.
    /// </summary>
    public DailyShareType ChangeType(eShareCommonType type) => _rewarded.GetValueOrDefault(type);

    public void SendShareRewardRequest(eShareCommonType curType)
    {
        // A win skips the daily check because its limit is per match, which UIShare tests with
        // IsWinRewarded before calling.
        if (!_rewarded.TryGetValue(curType, out var kind) || curType != eShareCommonType.Win && !SelfPlayerInfo.ShareRewardIsGet((int)kind))
            return;
        Hall.Ask(new CSReqShareReward { Typ = kind }, ended: answer => RspShareReward(kind, answer), quiet: true);
    }

    public void RspShareReward(DailyShareType type, CSTcpMsg? msg)
    {
        // A missing answer makes the error code null, which differs from Success, so it ends here
        // like a refusal and nothing is recorded.
        if (msg?.Rsp.ErrCode != RESULT.Success || CfgDataMgr.Instance.CommonCfgInfo is not { } common
            || ShareGifts.Of(common, type) is not { } award)
            return;
        if (!OnlineState.InMatch)
            UIPopupTips.Hide(); // the award says it better
        // Both signals fire before the state below is stored, so a listener that reads it sees the
        // old value.
        Earned.Invoke(award);
        Rewarded.Invoke(type);
        if (type == DailyShareType.Pvptop3)
            AccountProfile.SetProfileString(WinKey, $"{SharedMatch}");
        else
            SelfPlayerInfo.ShareRewardStates[(int)type] = true;
        if (type is not (DailyShareType.FriendRank or DailyShareType.Pvpcount))
            SelfPlayerInfo.IsRefreshShareTip(true);
    }
}
