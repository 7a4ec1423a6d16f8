namespace Mirevo.Client.Lobby;

/// <summary>Pictures and short texts of cups.</summary>
static class CupLook
{
    /// <summary>Nothing for an unknown type.</summary>
    public static string IconOf(TournamentPackInfo cup) =>
        TournamentUtility.GetTournamentSpriteByType(cup.TournamentType).LastOrDefault("");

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

    /// <summary>Until when something can be done, or from when on.</summary>
    public static string TimeOf(TournamentPackInfo cup)
    {
        var (now, status) = (Util.GetSvrUtcTime(), cup.StatusInfo);
        return status.CurRunningStatus switch
        {
            ETournamentRunningStatus.Canceled => Localization.GetText("Tournament_Cancel_MailTitle"),
            ETournamentRunningStatus.End => Localization.GetText("Tournament_Championship_TipsContent_End"),
            _ when !TournamentUtility.EnrollIsBegin(cup, out _) =>
                Localization.GetText("Tournament_Championship_TipsContent_Notice", Util.GetTimeRemain(cup.EnrollStartTime - now)),
            _ when !status.IsEnroll && !TournamentUtility.EnrollIsEnd(cup, out _) => cup.TournamentTipsStr,
            _ when TournamentUtility.GetRoundRemainActivityCountdown(status) is > 0 and var wait
                && status is { OutState: false, CurRoundInfo.IsActivityRound: false } =>
                Localization.GetText("Tournament_Championship_UITips", Util.GetTimeRemain(wait)),
            _ => Localization.GetText("Tournament_EndsIn", Util.GetTimeRemain(cup.TournamentEndTime - now)),
        };
    }
}
