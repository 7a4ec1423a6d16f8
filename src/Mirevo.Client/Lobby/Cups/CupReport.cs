namespace Mirevo.Client.Lobby;

/// <summary>Counts who has looked at a cup, once for each account.</summary>
static class CupReport
{
    public static void Seen(TournamentPackInfo cup)
    {
        var (key, kind, tier) = ($"Quorr{cup.TournamentId}", (int)cup.TournamentType, SelfPlayerInfo.PlayerInfo.Cup);
        if (AccountProfile.GetProfileInt(key, 0) != 0)
            return;
        AccountProfile.SetProfileInt(key, 1);
        if (OrskParam.IsOrskChannel)
            Hall.Ask(new CSReqQuorrEvent { QuorrType = QUORRTYPE.TournamentSignup, QuorrStr = $"{kind}|{cup.TournamentId}{tier}" },
                refused: _ => AccountProfile.SetProfileInt(key, 0), quiet: true); // the next look counts
        else
            PlatformBridge.Instance.SetEvent(StatisticsEventNames.TournamentSignup, new Dictionary<string, string>
            {
                ["viewId"] = $"{kind}", ["tournamentId"] = $"{cup.TournamentId}", ["cup"] = $"{tier}",
            });
    }
}
