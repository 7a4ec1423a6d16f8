namespace Mirevo.Client.Lobby;

/// <summary>Gives the local player what a match was worth.</summary>
static class MatchGains
{
    public static void Apply(CSNtfPvpStatus status)
    {
        var (player, properties) = (SelfPlayerInfo.PlayerInfo, SelfPlayerInfo.playerProperty);
        if (status.Mode == PVPMODE.NewPlayer && !SelfPlayerInfo.HasFinishOnBattle())
            LeaveFirstMatches(status.Level);
        SelfPlayerInfo.ChessUnlockInfo.SetChessIdAndStar(status);
        AwardConsumeHandler.AddAward(status.Award);
        AwardConsumeHandler.AddAward(status.LevelUpAward);
        AwardConsumeHandler.AddAward(status.TeamPvpAward);
        if (status.TournamentId != 0 && TournamentMgr.Instance.GetTournamentPackInfoById(status.TournamentId) is { } tournament)
            tournament.StatusInfo.UpdateLastGameId(status.TournamentGameId);
        player.FillStat(status.Stat);
        properties.SetProperty(PropertyType.PROPERTY_WEEKCANDYCOUNT, status.EvalWeekMoney);
        properties.SetProperty(PropertyType.PROPERTY_MAXWEEKCANDYCOUNT, status.EvalWeekMoneyLimit);
        properties.SetProperty(PropertyType.PROPERTY_WEEKEXPCOUNT, status.WeekExp);
        if (player.Level == 1 && status.Level > 1 && OrskParam.IsOrskChannel
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityLuckyBagr))
            UIHallLuckyBag.Promote(eVornScene.LuckyBag_FirstLvUp);
        (player.Level, player.CurExp) = (status.Level, status.CurrencyExp);
        BattlePassportMgr.Instance.UpdateAfterMatch(status.PassportLevel, status.CurrencyStar, status.WeekStar);
        SelfPlayerInfo.DailyBattleCnt++;
        if (GlobalConfig.Instance.MatchCountEvents.Find(row => row.Matches == player.CompetitionCnt) is { } reached)
            PlatformBridge.Instance.TrackEvent(reached.Token);
    }

    static void LeaveFirstMatches(uint level)
    {
        ModeMgr.Instance.CheckModeLvUnlock(PVPMODE.MirevoRank, out var needed);
        ModeMgr.Instance.SetCurrentMode(needed > 0 && level >= needed ? PVPMODE.MirevoRank : PVPMODE.Mirevo);
        GuideMgr.Instance.ReqMarkPlayerGuide(GuideManager.GuideComplete.AllComplete);
    }
}
