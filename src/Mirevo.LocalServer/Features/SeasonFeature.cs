namespace Mirevo.LocalServer.Features;

/// <summary>The ranked season and the weekly melee, with what both give.</summary>
sealed class SeasonFeature(Tables tables, Mailbox mails, TimeProvider clock) : Feature
{
    /// <summary>In the game's own package.</summary>
    public const string Picture = "HallBanner/overseas/newsize/morenbanner/moren_banner.png";

    public override void Register(Router router)
    {
        router.On<CSReqRankSeasonEval, CSRspRankSeasonEval>(EndSeason);
        router.On<CSReqGetSeasonAward, CSRspGetSeasonAward>(TakeSeasonAward);
        router.On<CSReqGetMeleeAward, CSRspGetMeleeAward>(TakeMeleeAward);
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        var own = login.Season = account.Save.Season ??= new CSDTSeason();
        if (own.CurRankSeason == 0) // the first login was between seasons, or the clock was wrong
            own.CurRankSeason = Current()?.Id ?? 0;
    }

    public override void FillDay(Account account, CSRspLogin today)
    {
        today.Melee = account.Save.Melee ??= new CSDTMelee();
        (today.Melee.MeleeBeginTime, today.Melee.MeleeEndTime) = Calendar.ThisWeek(clock);
        if (Current() is { } season)
            today.Banners.Data.Add(new CSDTBanner
            {
                Id = season.Id,
                BannerType = BANNERTYPE.Hall, // without a picture it shows that of the season, with its name
                Sort = 1,
                SkipName = "UIHallSeason",
                ShowBeginTime = Calendar.Seconds(season.BeginDate, clock),
                ShowEndTime = Calendar.Seconds(season.EndDate, clock),
            });
    }

    public override void TellDay(Account account, bool isNewWeek)
    {
        // A clock that is behind ends nothing.
        if (Current() is { } season && account.Save.Season.CurRankSeason is not 0 and var old && old < season.Id)
            account.Notify(CSMsgID.NtfRankseasonEval, new CSNtfRankSeasonEval { Index = old });
    }

    public override void DayEnds(Account account, bool isNewWeek)
    {
        if (isNewWeek && MeleeLeft(account.Save) is { } week)
            mails.SendLeft(account, "Mail_Melee", week.Awards);
    }

    public override void DayChanged(Account account, bool isNewWeek)
    {
        if (isNewWeek)
            account.Save.Melee = new CSDTMelee();
    }

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        var save = account.Save;
        if (!match.Counts)
            return;
        if (match.Mode == PVPMODE.Melee && save.Melee != null)
            account.Notify(CSMsgID.NtfMeleeTaskProgress, new CSNtfMeleeTaskProgress { CurrTaskProgress = ++save.Melee.Progress });
        if (save.Season is not { CurRankSeason: > 0 and var season } state)
            return;
        if (Find(season)?.Cond is { } task && match.Advances(task) is > 0 and var steps)
            account.Notify(CSMsgID.NtfSeasonTaskProgress,
                new CSNtfSeasonTaskProgress { CurrTaskProgress = state.SeasonTaskProgress += steps });
        if (!save.Stat.SeasonInfo.TryGetValue(season, out var info))
            save.Stat.SeasonInfo.Add(season, info = new CSDTRankSeasonInfo { Id = season });
        var lost = (uint)Math.Max(0, -match.Status.MMRChangeOne); // whoever loses the first match has had the rank before it
        info.MaxMMR = Math.Max(info.MaxMMR, save.Stat.MMR + (match.Mode == PVPMODE.MirevoRank ? lost : 0));
        info.MaxTMMR = Math.Max(info.MaxTMMR, save.Stat.TMMR + (match.Mode == PVPMODE.TeamBattleRank ? lost : 0));
        if (!info.Modes.TryGetValue((uint)match.Mode, out var figures))
            info.Modes.Add((uint)match.Mode, figures = new CSDTRankSeasonData());
        Count(figures, match.Rank);
        figures.AvgRank = MeanPlace(save, season, (uint)match.Mode, (uint)match.Rank + 1);
    }

    /// <summary>Adds a place. Begins anew with each season.</summary>
    /// <returns>The mean times ten.</returns>
    internal static uint MeanPlace(LocalSave save, uint season, uint mode, uint place)
    {
        if (save.Places.GetValueOrDefault(mode) is not { } places || places.Season != season)
            save.Places[mode] = places = new SeasonPlaces { Season = season };
        places.Sum += place;
        places.Matches++;
        return (10 * places.Sum + places.Matches / 2) / places.Matches;
    }

    /// <summary>Rates are in percent.</summary>
    static void Count(CSDTRankSeasonData figures, int rank)
    {
        figures.CompetitionCnt++;
        figures.MvpCount += rank == 0 ? 1u : 0;
        figures.Top3Count += rank < 3 ? 1u : 0;
        figures.MvpProbability = figures.MvpCount * 100 / figures.CompetitionCnt;
        figures.Top3Probability = figures.Top3Count * 100 / figures.CompetitionCnt;
    }

    RESULT EndSeason(Account account, CSReqRankSeasonEval request, CSRspRankSeasonEval response)
    {
        var (save, season) = (account.Save, Current());
        if (season == null || save.Season is not { CurRankSeason: not 0 and var old } || old >= season.Id)
            return RESULT.SeasonNotEval;
        var best = RanksOf(save, old);
        (response.OldIndex, response.NewIndex) = (old, season.Id);
        (response.OldMMR, response.OldTMMR, response.OldMaxMMR, response.OldMaxTMMR) =
            (save.Stat.MMR, save.Stat.TMMR, best.MaxMMR, best.MaxTMMR);
        response.Awards.Add(tables.SeasonAwards.Datas.Where(row => row.Season == old && row.Cup == tables.CupOf(BestOf(best)))
            .SelectMany(row => row.EvalAwards));
        response.NewInitMMR = save.Stat.MMR = tables.ResetScore(save.Stat.MMR);
        response.NewInitTMMR = save.Stat.TMMR = tables.ResetScore(save.Stat.TMMR);
        save.Give(response.Awards);
        if (!save.Season.SeasonAwarded && Find(old) is { Awards.Count: > 0 } over && HasEarned(save, over))
            mails.Send(account, "Mail_Season", over.Awards);
        save.Season = new CSDTSeason { CurRankSeason = season.Id };
        return RESULT.Success;
    }

    RESULT TakeSeasonAward(Account account, CSReqGetSeasonAward request, CSRspGetSeasonAward response)
    {
        if (account.Save.Season is not { SeasonAwarded: false } state || Find(state.CurRankSeason) is not { } season)
            return RESULT.AwardsBeGotten;
        if (!HasEarned(account.Save, season))
            return RESULT.DissatisfyCondition;
        state.SeasonAwarded = true;
        response.Awards.Add(season.Awards);
        account.Save.Give(response.Awards);
        return RESULT.Success;
    }

    RESULT TakeMeleeAward(Account account, CSReqGetMeleeAward request, CSRspGetMeleeAward response)
    {
        if (account.Save.Melee is not { GetAward: false } melee)
            return RESULT.AwardsBeGotten;
        if (MeleeLeft(account.Save) is not { } week)
            return RESULT.DissatisfyCondition;
        melee.GetAward = true;
        response.Awards.Add(week.Awards);
        account.Save.Give(response.Awards);
        return RESULT.Success;
    }

    /// <returns>The melee of the player's week, if its award waits.</returns>
    MeleeData? MeleeLeft(LocalSave save) =>
        tables.MeleeOf(save.Extra.WeekIndex) is { } week && save.Melee is { GetAward: false } melee
        && melee.Progress >= (week.Cond?.Para.FirstOrDefault() ?? 1) ? week : null;

    /// <summary>The award of the player's season asks for a rank and for a task.</summary>
    bool HasEarned(LocalSave save, SeasonData season) => save.Season.SeasonTaskProgress >= (season.Cond?.Para.FirstOrDefault() ?? 0)
        && tables.CupOf(BestOf(RanksOf(save, season.Id))) >= season.Cup;

    SeasonData? Find(uint season) => tables.Seasons.Datas.FirstOrDefault(row => row.Id == season);

    /// <summary>The best of a season. Whoever hasn't played keeps those with which it began, as the season's window says.</summary>
    static CSDTRankSeasonInfo RanksOf(LocalSave save, uint season) => save.Stat.SeasonInfo.GetValueOrDefault(season)
        ?? new() { MaxMMR = save.Stat.MMR, MaxTMMR = save.Stat.TMMR };

    /// <summary>Alone or in a team.</summary>
    static uint BestOf(CSDTRankSeasonInfo season) => Math.Max(season.MaxMMR, season.MaxTMMR);

    SeasonData? Current() => tables.CurrentSeason(clock);
}
