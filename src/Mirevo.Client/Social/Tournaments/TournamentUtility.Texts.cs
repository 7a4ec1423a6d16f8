/*
 * Turns the sign-up rules of a division into localized text. GetEnrollCondStrs yields one pair per
 * condition, GetTournamentEnrollConditions a single block for the first division of a cup. Both
 * take the rank line from RankConditionOf and the ticket lines from NameOf, and measure the player
 * with HasRank and CountOf, just as the sign-up check does.
 */
namespace Mirevo.Client.Social;

public static partial class TournamentUtility
{
    const string Enough = "#08d639", Lacking = "#FF9000";

    /// <summary>What a division asks for, each with how much of it the player has.</summary>
    public static IEnumerable<(string Condition, string Progress)> GetEnrollCondStrs(TournamentClassPackInfo division)
    {
        var data = division.ClassData;
        // The rank is shown as one thing to have: (1/1) if HasRank agrees, else (0/1).
        if (RankConditionOf(data) is { } rank)
            yield return (rank, Progress(HasRank(data, out _) ? 1u : 0, 1));
        // The count is capped at the need: 7 of 5 tickets reads (5/5), 3 of 5 reads (3/5) in the
        // colour for lacking.
        foreach (var ticket in data.EnrollTickets)
            if (ticket.NeedNum != 0)
                yield return (NameOf(ticket), Progress(Math.Min(CountOf(ticket.Id), ticket.NeedNum), ticket.NeedNum));

        static string Progress(uint has, uint needs) => $"<color={(has < needs ? Lacking : Enough)}>({has}/{needs})</color>";
    }

    /// <summary>Of monthly and daily cups, for who can't sign up yet.</summary>
    public static string GetTournamentEnrollConditions(TournamentPackInfo info)
    {
        if (info.TournamentType is not (TOURNAMENT_TOURNAMENT_TYPE.Month or TOURNAMENT_TOURNAMENT_TYPE.Quarter)
            || info.FirstClass is not { ClassData: { } division })
            return "";
        List<string> conditions = [.. division.EnrollTickets.Where(static ticket => ticket.NeedNum != 0)
            .Select(static ticket => $"{NameOf(ticket)} X{ticket.NeedNum}")];
        // Goes in front of the tickets. X1 or X0 tells whether the rank is met, while tickets show
        // the number needed.
        if (RankConditionOf(division) is { } rank)
            conditions.Insert(0, $"{rank} X{(HasRank(division, out _) ? 1 : 0)}");
        return conditions.Count == 0 ? "" : $"{Localization.GetText("Tournament_Championship_SignUp_UITitle")}:\n{string.Join('\n', conditions)}";
    }

    /// <summary>How often the player has signed up; nothing if that isn't limited.</summary>
    public static string GetTournamentJoinCountDesc(TournamentPackInfo info) => info.Data is { AttendTimeLimit: > 0 and var limit }
        ? Localization.GetText("Tournament_WeeklyMatch_TimesContent_1", info.StatusInfo.JoinGameCount, limit) : "";

    public static string GetTournamentJoinTips(TournamentPackInfo info) => Localization.GetText("Tournament_WeeklyMatchTimes_WindowContent_1",
        GetTournamentName(info.TournamentType), info.Data?.AttendTimeLimit ?? 0);

    static string NameOf(EnrollTicket ticket) =>
        Localization.GetText("Tournament_SeasonalMatch_SignUp_Requirements", GoodsData.Create(ticket.Id, 0)?.NameWithin ?? "");

    /// <summary>
    /// Null unless both limits are set and both lead to a cup; callers then leave the rank line
    /// out. A missing first or second season is passed as its default value instead of throwing.
    /// </summary>
    static string? RankConditionOf(TournamentClassData division) => division is { RankMinLimit: > 0, RankMaxLimit: > 0 }
        && CupDataMgr.Instance.GetCupDataByCupID(division.RankMinLimit) is { } lowest
        && CupDataMgr.Instance.GetCupDataByCupID(division.RankMaxLimit) is { } highest
        ? Localization.GetText("Tournament_WeeklyMatch_SignUp_Requirements_Rank",
            $"{Localization.GetCfgText(lowest.Name)}-{Localization.GetCfgText(highest.Name)}",
            division.RankValidSeasons.ElementAtOrDefault(0), division.RankValidSeasons.ElementAtOrDefault(1)) : null;
}
