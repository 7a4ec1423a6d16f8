namespace Mirevo.Client.Social;

/// <summary>Who can sign up, and for what.</summary>
public static partial class TournamentUtility
{
    const string NoTicket = "Tournament_Tips_35";
    const uint Candy = 1000;

    /// <summary>What a donut is worth where something is sold for candy.</summary>
    const float CandyOfDonut = 10;

    public static bool EnrollIsEnd(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_29";
        return info != null && info.EnrollEndTime < Util.GetSvrUtcTime();
    }

    /// <summary>Some tournaments are for a part of the world.</summary>
    public static bool EqualTournamentCountry(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_1";
        return info?.Data != null && CfgDataMgr.Instance.GetCountryDataByCountry(CfgDataMgr.CfgCountryCode) is { } country
            && country.DivisionId == info.Data.TournamentZoneId;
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
        tip = "Tournament_Tips_28";
        if (division == null || !EqualTournamentCountry(info, out tip))
            return false;
        tip = "Tournament_Tips_30";
        return !info.StatusInfo.IsEnroll && !JudgeJoinTournamentNumIsLimit(info, out tip)
            && EnrollIsBegin(info, out tip) && !EnrollIsEnd(info, out tip)
            && HasRank(division.ClassData, out tip) && HasTickets(division.ClassData, out tip);
    }

    /// <summary>The player can sign up for at least one division.</summary>
    public static bool JudgeAllTournamentEnroll(TournamentPackInfo info) =>
        info.ClassDataDict.Values.Any(division => JudgeTournamentEnroll(info, division, out _));

    /// <summary>The player is through or out, and can sign up once more.</summary>
    public static bool GetCanChallengeAgain(TournamentPackInfo info) =>
        info.StatusInfo.IsEnroll && !JudgeJoinTournamentNumIsLimit(info, out _)
        && (info.StatusInfo.IsFinishLastRound || info.StatusInfo.OutState);

    /// <summary>Whoever lacks only candy is asked whether to pay in donuts.</summary>
    public static void EnrollTournament(TournamentPackInfo info, TournamentClassPackInfo? division)
    {
        if (JudgeTournamentEnroll(info, division, out var tip))
            Enroll();
        else if (CanPayInDonuts(division, tip))
            UIPopupCandyTips.OpenUI(0, PriceInDonuts(division!), Enroll, info.TournamentName, Localization.GetText("HallStoreNoCandy"),
                CandyTipType.CandyTipDonuts);
        else
            UIPopupTips.ShowLocalized(tip);

        void Enroll() => TournamentMgr.Instance.ReqEnrollTournament(info.TournamentId, division!.Id);
    }

    /// <param name="reason">Why the player can't sign up.</param>
    public static bool CanPayInDonuts(TournamentClassPackInfo? division, string reason) =>
        reason == NoTicket && division != null && PayManager.OpenDonuts
        && division.ClassData.EnrollTickets.All(static ticket => ticket.Id == Candy || CountOf(ticket.Id) >= ticket.NeedNum)
        && BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Diamond) >= PriceInDonuts(division);

    /// <summary>How much the player has of what a tournament asks for.</summary>
    public static uint CountOf(uint goods) =>
        goods == TournamentMgr.TournamentPointId ? TournamentMgr.Instance.GetGlobalPoint() : (uint)BagDataMgr.Instance.GetGoodsCount(goods);

    /// <summary>Where points are asked for, nothing else counts.</summary>
    static bool HasTickets(TournamentClassData division, out string tip)
    {
        tip = NoTicket;
        foreach (var ticket in division.EnrollTickets)
        {
            var isThere = CountOf(ticket.Id) >= ticket.NeedNum;
            if (!isThere || ticket.Id == TournamentMgr.TournamentPointId)
                return isThere;
        }
        return true;
    }

    static int PriceInDonuts(TournamentClassPackInfo division) =>
        (int)Math.Ceiling(division.ClassData.EnrollTickets.Where(static ticket => ticket.Id == Candy)
            .Sum(static ticket => ticket.ConsumeNum) / CandyOfDonut);

    /// <summary>The best rank of a season that counts has to lie between the limits. Of old seasons, teams don't lift anybody.</summary>
    static bool HasRank(TournamentClassData division, out string tip)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        tip = "Tournament_Tips_33";
        if (division.RankMaxLimit != 0 && !division.RankValidSeasons.Any(season =>
            BestOf(season, PVPMODE.MirevoRank) <= division.RankMaxLimit || BestOf(season, PVPMODE.TeamBattleRank) <= division.RankMaxLimit))
            return false;
        tip = "Tournament_Tips_34";
        return division.RankMinLimit == 0 || division.RankValidSeasons.Any(season => BestOf(season, PVPMODE.MirevoRank)
            >= division.RankMinLimit
            || season == player.season.CurRankSeason && BestOf(season, PVPMODE.TeamBattleRank) >= division.RankMinLimit);

        uint? BestOf(uint season, PVPMODE mode) => CupDataMgr.Instance.GetCupDataByScore(player.GetMaxMMRByID(season, mode))?.Cup;
    }
}
