using static Mirevo.Client.Social.TournamentTimes;

namespace Mirevo.Client.Social;

/// <summary>What a player can do in a tournament now. Each check gives the key of the text that says why not.</summary>
public static partial class TournamentUtility
{
    const string MixedPictures = "ui-jbs-ms-zw-jiangbei", Pictures = "ui-jbs-ms-jiangbei";

    /// <summary>The last digit of an id tells the type.</summary>
    public static TOURNAMENT_TOURNAMENT_TYPE ConvertTournamentIdToType(ulong id) => (id % 10) switch
    {
        1 or 3 => TOURNAMENT_TOURNAMENT_TYPE.Week,
        2 or 4 => TOURNAMENT_TOURNAMENT_TYPE.Month,
        5 => TOURNAMENT_TOURNAMENT_TYPE.Quarter,
        _ => TOURNAMENT_TOURNAMENT_TYPE.None,
    };

    /// <returns>Background, title and cup; nothing for an unknown type.</returns>
    public static string[] GetTournamentModeSpriteByType(TOURNAMENT_TOURNAMENT_TYPE type)
    {
        var title = Localization.CurrentLanguageType is LanguageType.Chinese or LanguageType.ChineseSimplified ? MixedPictures : Pictures;
        return type switch
        {
            TOURNAMENT_TOURNAMENT_TYPE.Week => ["ui-jbs-ms-db1", title + 1, "ui_jiangbei_week"],
            TOURNAMENT_TOURNAMENT_TYPE.Month => ["ui-jbs-ms-db2", title + 2, "ui_jiangbei_mouth"],
            TOURNAMENT_TOURNAMENT_TYPE.Quarter => ["ui-jbs-ms-db3", title + 3, "ui_jiangbei_season"],
            _ => [],
        };
    }

    public static bool IsAlreadyBegin(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_26";
        return info != null && info.BeginTime <= Util.GetSvrUtcTime();
    }

    public static bool IsAlreadyEnd(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_26";
        return info != null && info.TournamentEndTime < Util.GetSvrUtcTime();
    }

    public static bool CheckTournamentValid(TournamentPackInfo? info, out string tip) =>
        IsAlreadyBegin(info, out tip) && !IsAlreadyEnd(info, out tip);

    public static bool EnrollIsBegin(TournamentPackInfo? info, out string tip)
    {
        tip = "Tournament_Tips_28";
        return info != null && info.EnrollStartTime < Util.GetSvrUtcTime();
    }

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
        if (now < round.RoundBeginTime)
            return round.RoundBeginTime - now;
        foreach (var range in round.RoundData.ActivationTimeRanges)
        {
            if (SecondsOf(range.StartTime) is var start && start > now)
                return start - now;
        }
        return 0;
    }
}
