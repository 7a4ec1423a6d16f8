namespace Mirevo.Client.Lobby;

/// <summary>Pictures and short texts of cups.</summary>
static class CupLook
{
    const int LeastLead = 1;

    public static string IconOf(TournamentPackInfo cup) => cup.TournamentType switch
    {
        TOURNAMENT_TOURNAMENT_TYPE.Week => "cup_week",
        TOURNAMENT_TOURNAMENT_TYPE.Month => "cup_month",
        _ => "cup_season",
    };

    public static bool CanPlay(TournamentPackInfo cup) => !cup.IsCancel
        && cup.StatusInfo is { IsEnroll: true, OutState: false, IsFinishLastRound: false, CurRoundInfo.IsActivityRound: true };

    /// <summary>Where the player stands.</summary>
    public static string StateOf(TournamentPackInfo cup) => cup.StatusInfo switch
    {
        { IsEnroll: false } =>
            Localization.GetText(TournamentUtility.JudgeJoinTournamentNumIsLimit(cup, out _) ? "Tournament_Championship_TipsContent_End"
            : TournamentUtility.EnrollIsEnd(cup, out _)
            ? "Tournament_Championship_SignUp_UIButton_End" : "Tournament_Championship_SignUp_UIButton"),
        _ when !cup.IsCancel && TournamentUtility.GetCanChallengeAgain(cup) => Localization.GetText("Tournament_Championship_End_UIButton"),
        { OutState: true } => Localization.GetText("Tournament_Championship_Eliminate_UIButton"),
        { IsFinishLastRound: true } => Localization.GetText("Tournament_Championship_TipsContent_End"),
        var status => status.CurRoundInfo?.Name ?? "",
    };

    /// <summary>How many of all players have fewer cup points. Nothing for whoever has none.</summary>
    public static string LeadOf(TournamentPackInfo cup)
    {
        if (TournamentMgr.Instance.GetGlobalPoint() == 0 || RankDataMgr.Instance.PlaceIn(RANKTYPE.Tournament) is not (> 0 and var place)
            || cup.StatusInfo.EnrollCount == 0)
            return "";
        var behind = 100 - 100 * place / (int)cup.StatusInfo.EnrollCount;
        return Localization.GetText("Tournament_LeadPercentage_Content_1", $"{Math.Max(LeastLead, behind)}%");
    }

    /// <summary>Until when something can be done.</summary>
    public static string TimeOf(TournamentPackInfo cup)
    {
        var now = Util.GetSvrUtcTime();
        if (now < cup.BeginTime)
            return Localization.GetText("Tournament_Championship_TipsContent_Notice", Util.GetTimeRemain(cup.BeginTime - now));
        return now > cup.TournamentEndTime ? Localization.GetText("Tournament_Championship_TipsContent_End")
            : !cup.StatusInfo.IsEnroll && now < cup.EnrollEndTime
            ? Localization.GetText("Tournament_Championship_SignUp_UITips_Deadline", Util.GetTimeRemain(cup.EnrollEndTime - now))
            : Localization.GetText("Tournament_EndsIn", Util.GetTimeRemain(cup.TournamentEndTime - now));
    }
}
