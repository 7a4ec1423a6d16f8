/*
 * Maps tournament types to names and sprites, and compares the times of tournaments and rounds
 * with the server's clock. The checks set tip whatever they return, so it only means something
 * once the caller knows the result. Combined checks stop at the first part that fails, which
 * leaves that part's key in tip. Sprite methods rely on PeriodOf to recognise a type and return an
 * empty array where it gives null.
 */
namespace Mirevo.Client.Social;

/// <summary>What a player can do in a tournament now. Each check gives the key of the text that says why not.</summary>
public static partial class TournamentUtility
{
    /// <summary>The last digit of an id tells the type.</summary>
    public static TOURNAMENT_TOURNAMENT_TYPE ConvertTournamentIdToType(ulong id) => (id % 10) switch
    {
        1 or 3 => TOURNAMENT_TOURNAMENT_TYPE.Week,
        2 or 4 => TOURNAMENT_TOURNAMENT_TYPE.Month,
        5 => TOURNAMENT_TOURNAMENT_TYPE.Quarter,
        _ => TOURNAMENT_TOURNAMENT_TYPE.None,
    };

    public static string GetTournamentName(TOURNAMENT_TOURNAMENT_TYPE type) => type switch
    {
        TOURNAMENT_TOURNAMENT_TYPE.Week => Localization.GetText("Tournament_Championship_WeeklyMatch_Name"),
        TOURNAMENT_TOURNAMENT_TYPE.Month => Localization.GetText("Tournament_Championship_MonthlyMatch_Name"),
        TOURNAMENT_TOURNAMENT_TYPE.Quarter => Localization.GetText("Tournament_Championship_SeasonalMatch_Name"),
        _ => "",
    };

    /// <summary>For the choice of modes.</summary>
    /// <returns>Background, title and cup; nothing for an unknown type.</returns>
    public static string[] GetTournamentModeSpriteByType(TOURNAMENT_TOURNAMENT_TYPE type) =>
        PeriodOf(type) is { } period ? [$"ui-jbs-ms-db{(int)type}", TitleOf(type), $"ui_jiangbei_{period}"] : [];

    /// <summary>For the hall.</summary>
    /// <inheritdoc cref="GetTournamentModeSpriteByType"/>
    public static string[] GetTournamentSpriteByType(TOURNAMENT_TOURNAMENT_TYPE type) =>
        PeriodOf(type) is { } period ? [$"ui-jbs-ss-db{(int)type}", TitleOf(type), $"ui_jiangbei_jinbiao_{period}"] : [];

    /// <summary>For a cup's own page. These titles are counted backwards.</summary>
    /// <returns>Background and title; nothing for an unknown type.</returns>
    public static string[] GetTournamentDetailsSpriteByType(TOURNAMENT_TOURNAMENT_TYPE type) => PeriodOf(type) == null ? []
        : [$"ui-jbs-ss-db{(int)type}", $"{(IsChinese ? "ui-jbs-sj-zw-" : "ui-jbsd-sj-")}jiangbei{4 - (int)type}"];

    /// <summary>
    /// Null counts as not begun. The first moment belongs to the tournament: with BeginTime 100 it
    /// has begun at 100.
    /// </summary>
    public static bool IsAlreadyBegin(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_26";
        return info != null && info.BeginTime <= Util.GetSvrUtcTime();
    }

    /// <summary>
    /// Null counts as not ended, so a false result alone doesn't prove that a tournament is there.
    /// At exactly TournamentEndTime it still runs.
    /// </summary>
    public static bool IsAlreadyEnd(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_26";
        return info != null && info.TournamentEndTime < Util.GetSvrUtcTime();
    }

    /// <summary>
    /// The begin check has to come first: it turns null away, which the end check would let pass as
    /// not ended.
    /// </summary>
    public static bool CheckTournamentValid(TournamentPackInfo? info, out string tip) =>
        IsAlreadyBegin(info, out tip) && !IsAlreadyEnd(info, out tip);

    /// <summary>
    /// Unlike IsAlreadyBegin this excludes the first moment: with EnrollStartTime 100 it is false
    /// at 100 and true at 101.
    /// </summary>
    public static bool EnrollIsBegin(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_28";
        return info != null && info.EnrollStartTime < Util.GetSvrUtcTime();
    }

    /// <summary>
    /// Without a tournament the player counts as out, so null gives true here, while the time
    /// checks give false.
    /// </summary>
    public static bool JudgeTournamentStateIsOut(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_8";
        return info?.StatusInfo.OutState ?? true;
    }

    public static bool JudgeRoundIsBegin(TournamentRoundPackInfo? round, out string tip)
    {
        tip = "Tournament_Tips_37";
        return round != null && round.RoundBeginTime < Util.GetSvrUtcTime();
    }

    public static bool JudgeRoundIsEnd(TournamentRoundPackInfo? round, out string tip)
    {
        tip = "Tournament_Tips_38";
        return round != null && round.RoundEndTime < Util.GetSvrUtcTime();
    }

    /// <summary>
    /// After a failure tip holds key 37 if the round is null or hasn't begun, and key 38 if it is
    /// over.
    /// </summary>
    public static bool CheckRoundIsVaild(TournamentRoundPackInfo? round, out string tip) =>
        JudgeRoundIsBegin(round, out tip) && !JudgeRoundIsEnd(round, out tip);

    public static bool JudgeRoundIsActivity(TournamentRoundPackInfo? round, out string tip)
    {
        tip = "Tournament_Tips_9";
        return round is { IsActivityRound: true };
    }

    /// <summary>Seconds until the current round begins, or until it can be played the next time; 0 if it can't.</summary>
    public static long GetRoundRemainActivityCountdown(TournamentStatusInfo status)
    {
        if (status.CurRoundInfo is not { } round)
            return 0;
        var now = Util.GetSvrUtcTime();
        // Before the round begins its own start counts, and the activation ranges aren't looked
        // at.
        if (now < round.RoundBeginTime)
            return round.RoundBeginTime - now;
        // Takes the first range in list order that starts later than now, so the ranges must be
        // sorted by start to give the nearest one. With starts at 100, 200 and 300 and now at 150,
        // the result is 50. A range that has already started is passed over.
        foreach (var range in round.RoundData.ActivationTimeRanges)
        {
            if (Util.ReadUtc(range.StartTime) is var start && start > now)
                return start - now;
        }
        return 0;
    }

    static bool IsChinese => Localization.CurrentLanguageType is LanguageType.Chinese or LanguageType.ChineseSimplified;

    /// <summary>
    /// The enum's number is part of the sprite name, so renumbering the types would ask for other
    /// images.
    /// </summary>
    static string TitleOf(TOURNAMENT_TOURNAMENT_TYPE type) => $"ui-jbs-ms-{(IsChinese ? "zw-" : "")}jiangbei{(int)type}";

    /// <summary>
    /// These words go into sprite names as they stand, such as ui_jiangbei_mouth, and must match
    /// the images. Null marks a type without sprites.
    /// </summary>
    static string? PeriodOf(TOURNAMENT_TOURNAMENT_TYPE type) => type switch
    {
        TOURNAMENT_TOURNAMENT_TYPE.Week => "week",
        TOURNAMENT_TOURNAMENT_TYPE.Month => "mouth",
        TOURNAMENT_TOURNAMENT_TYPE.Quarter => "season",
        _ => null,
    };
}
