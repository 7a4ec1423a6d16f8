namespace Mirevo.Client.Lobby;

/// <summary>Whoever is out of a cup can see who wins it.</summary>
static class CupFarewell
{
    /// <summary>After the match, once.</summary>
    public static void ShowIfDue()
    {
        if (FindDue() is not { } cup)
            return;
        Note(cup);
        UIPopupDialog.Open2(cup.TournamentName, TextFor(cup.StatusInfo),
            Localization.GetText("Tournament_WatchOn"), Localization.GetText("Tournament_StartTips_WindowButton_Matching_1"), button =>
            {
                if (button == ButtonType.Button1)
                    Watch(cup);
            });
    }

    /// <summary>A cup that the player is out of and hasn't been told about.</summary>
    public static TournamentPackInfo? FindDue() => TournamentMgr.Instance.GetAlreadyEnrollTournaments().Find(IsNew);

    public static void Watch(TournamentPackInfo cup)
    {
        Note(cup); // who comes from the cup's page knows it, too
        SpectatorMgr.Instance.TournamentList.Datas.Clear(); // it may be from before the match that the player wants to see
        UIHallSpectator.OpenUI(AttachTab.UIHallSpectatorTournament);
    }

    /// <summary>Other cups have no rounds in which all meet.</summary>
    public static bool CanWatch(TournamentPackInfo cup) =>
        cup is { IsCancel: false, StatusInfo: { IsDecided: false } and ({ OutState: true } or { HasMissedMatch: true }),
            Data.BattleGroupDistribution: BATTLEGROUPTYPE.BattlegroupFixed };

    static string TextFor(TournamentStatusInfo status) => status.HasMissedMatch
        ? Localization.GetText("Tournament_Missed")
        : Localization.GetText("Tournament_Out", status.RoundRankInfo.MaxBy(static round => round.Key).Value);

    static bool IsNew(TournamentPackInfo cup) =>
        CanWatch(cup) && cup.StatusInfo.RoundRankInfo.Count > 0 && AccountProfile.GetProfileInt(KeyOf(cup), 0) == 0;

    static void Note(TournamentPackInfo cup) => AccountProfile.SetProfileInt(KeyOf(cup), 1);

    static string KeyOf(TournamentPackInfo cup) => $"showOut_{cup.TournamentId}";
}
