namespace Mirevo.Client.Social;

/// <summary>Who can sign up, and for what.</summary>
public static partial class TournamentUtility
{
    public static bool EnrollIsEnd(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_29";
        return info != null && info.EnrollEndTime < Util.GetSvrUtcTime();
    }

    /// <summary>Some tournaments are for a part of the world.</summary>
    public static bool EqualTournamentCountry(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_1";
        return info?.Data != null && CfgDataMgr.Instance.GetCountryDataByCountry(SelfPlayerInfo.CfgCountryCode) is { } country && country.DivisionId == info.Data.TournamentZoneId;
    }

    /// <summary>The player has signed up as often as possible.</summary>
    public static bool JudgeJoinTournamentNumIsLimit(TournamentPackInfo info, out string tip)
    {
        tip = "Tournament_Tips_32";
        return info.TournamentRemainJoinCount == 0;
    }

    /// <param name="tip">Says why the player can't sign up.</param>
    public static bool JudgeTournamentEnroll(TournamentPackInfo info, TournamentClassPackInfo? division, out string tip)
    {
        tip = "Tournament_Tips_30";
        return !info.StatusInfo.IsEnroll && !JudgeJoinTournamentNumIsLimit(info, out tip) && EqualTournamentCountry(info, out tip)
            && EnrollIsBegin(info, out tip) && !EnrollIsEnd(info, out tip)
            && division != null && HasRank(division.ClassData, out tip) && HasTickets(division.ClassData, out tip);
    }

    /// <summary>The player is through or out, and can sign up once more.</summary>
    public static bool GetCanChallengeAgain(TournamentPackInfo info) =>
        info.StatusInfo.IsEnroll && !JudgeJoinTournamentNumIsLimit(info, out _) && (info.StatusInfo.IsFinishLastRound || info.StatusInfo.OutState);

    public static void EnrollTournament(TournamentPackInfo info, TournamentClassPackInfo? division)
    {
        if (JudgeTournamentEnroll(info, division, out var tip))
            TournamentMgr.Instance.ReqEnrollTournament(info.TournamentId, division!.Id);
        else
            UIPopupTips.ShowLocalized(tip);
    }

    /// <summary>How much the player has of what a tournament asks for.</summary>
    public static uint CountOf(uint goods) => goods == TournamentMgr.TournamentPointId ? TournamentMgr.Instance.GetGlobalPoint() : (uint)BagDataMgr.Instance.GetGoodsCount(goods);

    /// <summary>Rewards of a division or a round.</summary>
    public static IEnumerable<TournamentAwardsData> GetAwards(IEnumerable<uint> ids)
    {
        foreach (var id in ids)
            if (CfgDataMgr.Instance.TryGetTournamentAwardsData(id, out var row))
                yield return row;
    }

    static bool HasTickets(TournamentClassData division, out string tip)
    {
        tip = "Tournament_Tips_35";
        return division.EnrollTickets.All(ticket => CountOf(ticket.Id) >= ticket.NeedNum);
    }

    /// <summary>The best rank of any season that counts has to lie between the limits.</summary>
    static bool HasRank(TournamentClassData division, out string tip)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        var best = division.RankValidSeasons.SelectMany(season => (uint[])[player.GetMaxMMRByID(season, PVPMODE.MirevoRank), player.GetMaxMMRByID(season, PVPMODE.TeamBattleRank)])
            .Select(score => CupDataMgr.Instance.GetCupDataByScore(score)?.Cup ?? 0).ToList();
        tip = "Tournament_Tips_33";
        if (division.RankMaxLimit != 0 && !best.Exists(cup => cup <= division.RankMaxLimit))
            return false;
        tip = "Tournament_Tips_34";
        return division.RankMinLimit == 0 || best.Exists(cup => cup >= division.RankMinLimit);
    }
}
