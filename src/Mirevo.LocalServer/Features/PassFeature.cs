using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>The battle pass: matches and tasks give stars, stars give levels, and levels give goods.</summary>
sealed class PassFeature(Tables tables, PassRules rules, PassOffers offers) : Feature
{
    const uint Whole = 10_000;
    static readonly uint[] _starsByRank = [200, 180, 160, 140, 100, 80, 60, 40];

    public override void Register(Router router)
    {
        router.On<CSReqActivatePassport, CSRspActivatePassport>(Activate);
        router.On<CSReqBuyPassportLevel, CSRspBuyPassportLevel>(BuyLevels);
        router.On<CSReqGetPassportLevelAward, CSRspGetPassportLevelAward>(TakeLevelAwards);
    }

    public override void FillDay(Account account, CSRspLogin today)
    {
        var pass = account.Save.Passport ??= rules.Open();
        rules.SetDays(pass);
        today.Passport = offers.AddTo(pass);
    }

    /// <summary>After the login reply, because the client adds what the old pass still gave to the goods of that reply.</summary>
    public override void TellDay(Account account, bool isNewWeek) => Renew(account);

    public override void DayChanged(Account account, bool isNewWeek)
    {
        if (!isNewWeek || account.Save.Passport is not { } pass)
            return;
        pass.WeekBattleStar = 0;
        pass.WeekIndex = rules.WeekOf(pass);
    }

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        if (account.Save.Passport is not { } pass)
            return;
        if (match.Counts && pass.Period != 0)
        {
            var most = tables.Common.BattleStarWeekBaseLimit + tables.Common.BattleStarWeekReviseLimit * (pass.WeekIndex - 1);
            var stars = Math.Min(_starsByRank[match.Rank], most - Math.Min(most, pass.WeekBattleStar));
            match.Status.ExtraStar = stars * pass.Coefficient / Whole;
            match.Status.ChangeStar = Math.Min(stars + match.Status.ExtraStar, rules.StarsTo(pass, rules.MaxLevel(pass)));
            match.Status.ExtraStar = Math.Min(match.Status.ExtraStar, match.Status.ChangeStar);
            pass.WeekBattleStar += stars;
            rules.Add(pass, match.Status.ChangeStar);
        }
        match.Status.CurrencyStar = pass.Star;
        match.Status.PassportLevel = pass.Level;
        match.Status.WeekStar = pass.WeekBattleStar;
    }

    /// <summary>Ends a pass whose time is over, with what it still had for the player, and begins the next one.</summary>
    void Renew(Account account)
    {
        if (account.Save.Passport is not { } old || !rules.IsOver(old))
            return;
        var close = new CSNtfPassportClose { ClosePeriod = old.Period };
        account.Change(() =>
        {
            var left = rules.Tasks(old).Where(task => PassRules.IsDone(old, task)).SelectMany(task => task.Awards)
                .ToLookup(award => award.Id == PassRules.BattleStar);
            rules.Add(old, (uint)left[true].Sum(award => award.Count)); // they are worth levels
            close.PassportLevelAwards.Add(LevelAwards(old, 0, PASSPORTLEVALAWARD.LevelawardAll));
            close.PassportTaskAwards.Add(left[false]);
            account.Save.Give(close.PassportLevelAwards.Concat(close.PassportTaskAwards));
            account.Save.Passport = rules.Open();
            account.Save.Passport.LastBuyConsumes = old.LastBuyConsumes;
            return RESULT.Success;
        });
        account.Notify(CSMsgID.NtfPassportClose, close);
        if (account.Save.Passport.Period != 0)
            account.Notify(CSMsgID.NtfPassportOpen,
                new CSNtfPassportOpen { OldPeriod = old.Period, Passport = offers.AddTo(account.Save.Passport) });
    }

    static RESULT Activate(Account account, CSReqActivatePassport request, CSRspActivatePassport response)
    {
        if (account.Save.Passport is not { Period: not 0 } pass)
            return RESULT.PassportUnlock;
        if (pass.Type == PASSPORTTYPE.PassportUnactivated)
            pass.Type = PASSPORTTYPE.PassportFree;
        return RESULT.Success;
    }

    RESULT BuyLevels(Account account, CSReqBuyPassportLevel request, CSRspBuyPassportLevel response)
    {
        if (account.Save.Passport is not { } pass || request.Level <= pass.Level || request.Level > rules.MaxLevel(pass))
            return RESULT.Fail;
        var price = Prices.OfStars(tables.Common, rules.StarsTo(pass, request.Level));
        response.Consumes.Add(new Consume { Id = tables.Common.BattleStarPriceId, Count = price });
        if (!account.Save.TryTake(response.Consumes))
            return RESULT.PlayerLackMoney;
        pass.Level = request.Level;
        rules.Add(pass, 0);
        response.NewLevel = pass.Level;
        return RESULT.Success;
    }

    RESULT TakeLevelAwards(Account account, CSReqGetPassportLevelAward request, CSRspGetPassportLevelAward response)
    {
        if (account.Save.Passport is not { } pass || request.Level > pass.Level)
            return RESULT.DissatisfyCondition;
        response.Awards.Add(LevelAwards(pass, request.Level, request.GetType));
        if (response.Awards.Count == 0)
            return RESULT.AwardsBeGotten;
        account.Save.Give(response.Awards);
        response.MaxLevel = pass.Level;
        if (rules.PaidLevel(pass) is > 0 and var paid && request.GetType != PASSPORTLEVALAWARD.LevelawardFree)
            response.ChargeLevels.Add(new ChargeLevelSegment { MinLevel = 1, MaxLevel = Math.Min(paid, pass.Level) });
        return RESULT.Success;
    }

    /// <summary>Marks the awards as taken.</summary>
    /// <param name="only">0: of all levels so far.</param>
    List<Award> LevelAwards(CSDTPassport pass, uint only, PASSPORTLEVALAWARD kind)
    {
        var awards = new List<Award>();
        var (first, last) = only == 0 ? (1, pass.Level) : (only, only);
        var paid = rules.PaidLevel(pass);
        for (var level = first; level <= last; level++)
        {
            if (tables.PassportAwards.Datas.FirstOrDefault(row => row.Season == pass.Period
                && LevelRange.Of(row.Level, row.Loop, row.Spacing).Contains(level)) is not { } row)
                continue;
            if (kind != PASSPORTLEVALAWARD.LevelawardCharge && row.Awards.Count > 0 && !pass.LevelAwards.Contains(level))
            {
                pass.LevelAwards.Add(level);
                awards.AddRange(row.Awards);
            }
            if (kind != PASSPORTLEVALAWARD.LevelawardFree && level <= paid && row.ChargeAwards.Count > 0
                && !pass.LevelChargeAwards.Contains(level))
            {
                pass.LevelChargeAwards.Add(level);
                awards.AddRange(row.ChargeAwards);
            }
        }
        return awards;
    }
}
