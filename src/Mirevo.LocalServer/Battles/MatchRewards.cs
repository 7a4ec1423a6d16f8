using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Battles;

/// <summary>What a match is worth: candy, experience, score. Given once for each match, and stored before the player hears of it.</summary>
sealed class MatchRewards(Tables tables, BattleData data, AccountList accounts, TimeProvider clock, EventBonus bonus,
    IReadOnlyList<Feature> features)
{
    /// <summary>By place, for modes that the table doesn't name.</summary>
    static readonly uint[] _candyByRank = [120, 100, 90, 80, 60, 50, 40, 30];
    const uint FirstWinCandy = 150;
    static readonly uint[] _experienceByRank = [100, 85, 75, 65, 50, 45, 40, 35];
    /// <summary>Who leaves before the end counts as the last.</summary>
    const int LastRank = 7;
    static readonly int[] _scoreByRank = [40, 30, 20, 10, -10, -20, -30, -40];

    public void Give(Account account, BattleRoom room, CSDTPvpCampResult result, MatchDeeds deeds)
    {
        var status = MatchReport.StatusOf(room, account.Id, result);
        var camp = result.Camp.First(camp => camp.PlayerStat.Any(player => player.Id == account.Id));
        status.LeaveInAdvance = deeds.HasLeft;
        if (status.LeaveInAdvance)
            room.LeftEarly.Add(account.Id);
        if (account.Save.RewardedPvpId >= room.Id)
            return; // the server has ended since, and the match came back
        account.Change(() =>
        {
            account.Save.RewardedPvpId = room.Id;
            var match = new PlayedMatch(status, (int)camp.Rank, camp.PlayerStat.First(player => player.Id == account.Id))
            {
                Deeds = deeds,
                Counts = !status.LeaveInAdvance && tables.ChangesExperience(room.Mode),
            };
            Apply(account.Save, match);
            account.Save.LastAwards = match.Counts ? AwardsOfAll(room, result) : new();
            ShowOwn(account.Save, match);
            if (!room.Prizes.AreNone && !status.LeaveInAdvance)
                GivePrize(account.Save, match, room);
            foreach (var feature in features)
                feature.MatchEnded(account, match);
            return RESULT.Success;
        });
        if (account.Save.LastAwards.PlayerAwards.TryGetValue(account.Id, out var own))
            TellEarlier(account, own.Clone(), room, result);
        (account.Battle ?? account.Lobby)?.Notify(CSMsgID.NtfPvpStatus, status);
    }

    /// <summary>Whoever was out before sees now what this player got.</summary>
    void TellEarlier(Account account, CSDTEvalAward shown, BattleRoom room, CSDTPvpCampResult result)
    {
        var rank = (int)result.Camp.First(camp => camp.PlayerStat.Any(player => player.Id == account.Id)).Rank;
        shown.Awards.First(static award => award.Id == NewPlayer.Candy).Count = FullCandyFor(room.Mode, rank);
        foreach (var other in room.People.Select(accounts.Find).OfType<Account>())
            if (other != account && other.Save.RewardedPvpId == room.Id)
                other.Change(() =>
                {
                    other.Save.LastAwards.PlayerAwards[account.Id] = shown;
                    return RESULT.Success;
                });
    }

    /// <summary>Whoever has looked on reads the same results as those who played.</summary>
    public void ShowTo(Account onlooker, BattleRoom room, CSDTPvpCampResult result)
    {
        var awards = tables.ChangesExperience(room.Mode) ? AwardsOfAll(room, result) : new();
        if (room.Pot is { } pot)
            awards.MergeFrom(pot);
        else if (!room.Prizes.AreNone)
            ShowPrizes(awards, result, room);
        onlooker.SeenAwards = (room.NumberOf(onlooker.Id), awards);
    }

    /// <summary>The results tell everybody who has won what was to be won at the table. Play money stays there.</summary>
    public static void ShowWinners(Account account, BattleRoom room, CSDTPvpCampResult result)
    {
        if (room is { Pot: null, Prizes.AreNone: true } || account.Save.RewardedPvpId != room.Id)
            return;
        account.Change(() =>
        {
            if (room.Pot is { } pot)
                account.Save.LastAwards.MergeFrom(pot);
            else if (account.Save.LastAwards.TotalJackpot != null) // else the player has left early, and played for nothing
                ShowPrizes(account.Save.LastAwards, result, room);
            return RESULT.Success;
        });
    }

    void Apply(LocalSave save, PlayedMatch match)
    {
        var (status, rank) = (match.Status, match.Rank);
        // Teams share the places: with four of them the last is the seventh.
        var place = status.LeaveInAdvance ? LastRank : rank * _scoreByRank.Length / status.CampResult.Camp.Count;
        if (match.Counts)
        {
            var rivals = data.Content.Rivals;
            save.RivalAttention = (uint)rivals.Next(Lineup.AttentionFor(save, rivals), place, isUnbeaten: match.Player.FailRound == 0);
            var earned = CandyFor(match.Mode, rank, save.Extra);
            save.Extra.EvalWeekMoney += earned;
            var candy = new Award { Id = NewPlayer.Candy, Count = WithBonus(earned, save.Extra.CandyBonus, BuffEffectType.Money) };
            save.Give([candy]);
            status.Award.Add(candy);
            (status.Money, status.ExtraMoney) = (candy.Count, candy.Count - earned);
            if (rank == 0 && !save.Extra.DailyFirstWin)
                RewardFirstWin(save, match);
            Learn(save, WithBonus(_experienceByRank[rank], save.Extra.ExpBonus, BuffEffectType.Exp), status);
        }
        Rate(save.Stat, match.Mode, bonus.ProtectsRanks(match.Mode), place, status);

        status.Stat = save.Stat;
        status.Level = save.Base.Level;
        status.CurrencyExp = save.Base.Exp;
        status.WeekExp = save.Extra.WeekExp;
        status.EvalWeekMoney = save.Extra.EvalWeekMoney;
        status.EvalWeekMoneyLimit = save.Extra.EvalWeekMoneyLimit;
    }

    /// <summary>Some rooms play for something. The results tell everything that was to be won, and who has won it so far.</summary>
    static void GivePrize(LocalSave save, PlayedMatch match, BattleRoom room)
    {
        ShowPrizes(save.LastAwards, match.Status.CampResult, room);
        if (!save.LastAwards.PvpIncomes.TryGetValue(save.Id, out var own))
            return;
        save.Give(own.Awards);
        match.Status.Award.Add(own.Awards);
    }

    static void ShowPrizes(CSRspGetEvalAward shown, CSDTPvpCampResult result, BattleRoom room)
    {
        shown.TotalJackpot = Candy(room.Prizes.Total);
        var won = room.Prizes.Share(result.Camp);
        foreach (var player in Decided(result).SelectMany(static camp => camp.PlayerStat))
            if (won[player.Id] is > 0 and var prize && !room.LeftEarly.Contains(player.Id))
                shown.PvpIncomes[player.Id] = Candy(prize);
    }

    /// <summary>Those whose place is certain. The others still play.</summary>
    static IEnumerable<CSDTCampData> Decided(CSDTPvpCampResult result)
    {
        var left = result.Camp.Count(static camp => camp.PlayerStat.Any(static player => !player.IsDeath));
        return result.Camp.Where(camp => left <= 1 || camp.PlayerStat.All(static player => player.IsDeath));
    }

    /// <summary>The best card or event that is running counts, and the week's limit doesn't see it.</summary>
    uint WithBonus(uint amount, IDictionary<uint, long> cards, BuffEffectType kind)
    {
        var now = Calendar.Now(clock);
        return amount * cards.Where(card => card.Value > now).Select(card => tables.Prop(card.Key)?.Coefficient ?? 100)
            .Append(bonus.PercentOf(kind)).Max() / 100;
    }

    uint CandyFor(PVPMODE mode, int rank, CSDTExtra week)
    {
        var left = week.EvalWeekMoneyLimit - Math.Min(week.EvalWeekMoney, week.EvalWeekMoneyLimit);
        return Math.Min(FullCandyFor(mode, rank), left);
    }

    uint FullCandyFor(PVPMODE mode, int rank) =>
        tables.MatchMoney.Datas.FirstOrDefault(row => row.Mode == mode && row.Rank == rank)?.MaxMoney ?? _candyByRank[rank];

    /// <summary>The day's first win gives something more, whatever the week has brought. The client tells it by its parameter.</summary>
    void RewardFirstWin(LocalSave save, PlayedMatch match)
    {
        var bonus = new Award { Id = NewPlayer.Candy, Count = FirstWinCandy, Para = { 1 } };
        save.Give([bonus]);
        save.Extra.DailyFirstWin = match.Status.DailyFirstWin = true;
        match.Status.Award.Add(bonus);
    }

    /// <summary>
    /// For the results: what everybody got who is out. Nobody can look into the purses of others, so theirs is the full amount.
    /// </summary>
    CSRspGetEvalAward AwardsOfAll(BattleRoom room, CSDTPvpCampResult result)
    {
        var (awards, decided) = (new CSRspGetEvalAward(), Decided(result).ToList());
        foreach (var camp in result.Camp)
        {
            // Clients ask for the places of computer players in the end. Now somebody else may stand there.
            awards.RobotAwards[camp.Rank] = Candy(FullCandyFor(room.Mode, (int)camp.Rank));
            foreach (var player in camp.PlayerStat)
                if (!player.IsRobot && decided.Contains(camp) && !room.LeftEarly.Contains(player.Id))
                    awards.PlayerAwards[player.Id] = Candy(FullCandyFor(room.Mode, (int)camp.Rank));
        }
        return awards;
    }

    static void ShowOwn(LocalSave save, PlayedMatch match)
    {
        var (awards, status) = (save.LastAwards, match.Status);
        if (awards.PlayerAwards.ContainsKey(save.Id))
            awards.PlayerAwards[save.Id] = Candy(status.Money);
        if (match.Counts && status.ExtraMoney > 0)
            awards.PlayerRates[save.Id] = 10_000 * status.ExtraMoney / (status.Money - status.ExtraMoney);
    }

    static CSDTEvalAward Candy(uint count) => new() { Awards = { new Award { Id = NewPlayer.Candy, Count = count } } };

    void Learn(LocalSave save, uint experience, CSNtfPvpStatus status)
    {
        status.ChangeExp = experience;
        save.Extra.WeekExp += experience;
        save.Base.Exp += experience;
        while (tables.Levels.Datas.FirstOrDefault(row => row.Level == save.Base.Level) is { NeedExp: > 0 } level
            && save.Base.Exp >= level.NeedExp)
        {
            if (tables.Levels.Datas.FirstOrDefault(row => row.Level == save.Base.Level + 1) is not { } next)
                break;
            save.Base.Exp -= level.NeedExp;
            save.Base.Level = next.Level;
            save.Give(next.Awards);
            status.LevelUpAward.Add(next.Awards);
        }
    }

    static void Rate(CSDTStat stat, PVPMODE mode, bool isProtected, int rank, CSNtfPvpStatus status)
    {
        stat.CompetitionCnt++;
        stat.CompetitionCntDaily++;
        if (rank == 0)
            stat.MvpCnt++;
        if (mode is not (PVPMODE.MirevoRank or PVPMODE.TeamBattleRank))
            return;
        var old = mode == PVPMODE.MirevoRank ? stat.MMR : stat.TMMR;
        var score = (uint)Math.Max(0, old + (isProtected ? Math.Max(0, _scoreByRank[rank]) : _scoreByRank[rank]));
        status.MMRChangeOne = (int)score - (int)old;
        if (mode == PVPMODE.MirevoRank)
            stat.MMR = score;
        else
            stat.TMMR = score;
    }
}
