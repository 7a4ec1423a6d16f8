namespace Mirevo.Client.Lobby;

/// <summary>What the large button of a cup says and does. If it is pale, it only tells why there is nothing to do.</summary>
sealed record CupStep(string Label, Action Click, bool IsGray = false)
{
    public static CupStep Of(TournamentPackInfo cup)
    {
        var status = cup.StatusInfo;
        var isSearch = cup.Data!.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupMatch;
        if (cup.IsCancel)
            return Nothing("Tournament_Cancel_MailTitle", "Tournament_Tips_36");
        if (!status.IsEnroll)
            return SignUp(cup);
        if (TournamentUtility.GetCanChallengeAgain(cup))
            return new("Tournament_Championship_End_UIButton", () => TournamentMgr.Instance.ReqChallengeAgain(cup.TournamentId));
        if (CupFarewell.CanWatch(cup))
            return new("Tournament_WatchOn", () => CupFarewell.Watch(cup));
        if (status.IsFinishLastRound || status.OutState && isSearch)
            return Nothing("Tournament_Championship_TipsContent_End", "Tournament_Tips_26");
        if (status.OutState)
            return Nothing("Tournament_Championship_Eliminate_UIButton", "Tournament_Tips_8");
        return new($"Tournament_Championship_{(isSearch ? "Matching" : "Regular")}_UIButton",
            () => TournamentMgr.Instance.ReqTournamentPVP(cup.TournamentId), IsGray: !CupLook.CanPlay(cup));
    }

    static CupStep SignUp(TournamentPackInfo cup)
    {
        var isOpen = TournamentUtility.EnrollIsBegin(cup, out _);
        var isOver = TournamentUtility.EnrollIsEnd(cup, out _);
        var canEnter = TournamentUtility.JudgeTournamentEnroll(cup, cup.FirstClass, out var reason)
            || TournamentUtility.CanPayInDonuts(cup.FirstClass, reason);
        return new($"Tournament_Championship_SignUp_UIButton{(!isOpen ? "_Notice" : isOver ? "_End" : "")}",
            () => TournamentUtility.EnrollTournament(cup, cup.FirstClass), IsGray: !canEnter);
    }

    static CupStep Nothing(string label, string reason) => new(label, () => UIPopupTips.ShowLocalized(reason), IsGray: true);
}
