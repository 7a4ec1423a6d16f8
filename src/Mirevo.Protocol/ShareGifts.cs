using Msg;

namespace Mirevo.Protocol;

/// <summary>What it brings to share a picture.</summary>
public static class ShareGifts
{
    /// <returns>Null if it brings nothing.</returns>
    public static Award? Of(CommonInfo common, DailyShareType kind)
    {
        var gift = kind switch
        {
            DailyShareType.UserInfo => new() { Id = common.ShareRewardUserInfoId, Count = common.ShareRewardUserInfoCount },
            DailyShareType.FriendRank => new() { Id = common.ShareRewardFriendRankId, Count = common.ShareRewardFriendRankCount },
            DailyShareType.Pvpcount => new() { Id = common.ShareRewardPVPCountId, Count = common.ShareRewardPVPCountCount },
            DailyShareType.Chess => new() { Id = common.ShareRewardChessId, Count = common.ShareRewardChessCount },
            DailyShareType.Calendar => new() { Id = common.ShareRewardCalendarId, Count = common.ShareRewardCalendarCount },
            DailyShareType.RankUpgrade => common.RankUpShareReward.FirstOrDefault(),
            DailyShareType.Pvptop3 => common.WinShareReward.FirstOrDefault(),
            DailyShareType.FriendInvite => common.FriendInviteReaward.FirstOrDefault(),
            DailyShareType.PassLevelShar => common.PassLevelShareReaward.FirstOrDefault(),
            DailyShareType.PassTaskCommon => common.PassCommonQuestShareReaward.FirstOrDefault(),
            DailyShareType.PtaskMoney or DailyShareType.PtaskScatter or DailyShareType.PtaskRecruitArmy or DailyShareType.PtaskArmyTeeth =>
                common.PassSpecialQuestShareReaward.FirstOrDefault(),
            _ => null,
        };
        return gift is { Id: not 0, Count: not 0 } ? gift : null;
    }

    /// <summary>The picture that belongs to a task of the pass; null if it has none.</summary>
    public static DailyShareType? KindOf(PassportTaskData task) => task.QuestShareType switch
    {
        PassportShareType.Commonaward => DailyShareType.PassTaskCommon,
        PassportShareType.PsharTaskMoney => DailyShareType.PtaskMoney,
        PassportShareType.PsharTaskScatter => DailyShareType.PtaskScatter,
        PassportShareType.PsharTaskRecruitArmy => DailyShareType.PtaskRecruitArmy,
        PassportShareType.PsharTaskArmyTeeth => DailyShareType.PtaskArmyTeeth,
        _ => null,
    };
}
