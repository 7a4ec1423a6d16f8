namespace Mirevo.LocalServer.Cups;

/// <summary>Who may enter a cup, and for what.</summary>
sealed class CupSignUp(CupCalendar calendar, Tables tables, AccountList accounts)
{
    /// <summary>A donut is worth so much candy, for whoever is short of it.</summary>
    const uint CandyOfDonut = 10;

    public RESULT Enter(LocalSave save, ulong id, ulong divisionId, ICollection<Consume> price)
    {
        if (calendar.Find(id) is not { } cup)
            return RESULT.TournamentNotExist;
        if (calendar.DivisionOf(cup) is not { } division || division.TournamentClassId != divisionId)
            return RESULT.TournamentClassNotExist;
        if (tables.Countries.Datas.FirstOrDefault(row => row.Country == save.Base.NativeCountry)?.DivisionId is { } region
            && region != cup.TournamentZoneId)
            return RESULT.TournamentWrongRegion;
        var entry = save.Cups.GetValueOrDefault(id) ?? new CSDTTournament { Id = id };
        if (entry.Enroll)
            return RESULT.TournamentAlreadyEnrolled;
        if (entry.JoinCount >= cup.AttendTimeLimit)
            return RESULT.TournamentJoinCountIsMax;
        if (!calendar.IsOpen(cup))
            return RESULT.TournamentEnrollNotBegin;
        if (division.PlayerMaxLimit > 0
            && accounts.All.Count(other => other.Save.Cups.GetValueOrDefault(id) is { Enroll: true }) >= division.PlayerMaxLimit)
            return RESULT.TournamentEnrollCountIsFull;
        var refusal = CheckRank(save, division);
        if (refusal == RESULT.Success)
            refusal = Pay(save, division, price);
        if (refusal == RESULT.Success)
            save.Cups[id] = new CSDTTournament { Id = id, Enroll = true, EnrollClass = divisionId, JoinCount = entry.JoinCount + 1,
                Round = division.TournamentRoundIds[0] };
        return refusal;
    }

    /// <summary>One season that counts is enough. In old ones, teams don't lift anybody.</summary>
    RESULT CheckRank(LocalSave save, TournamentClassData division)
    {
        var seasons = division.RankValidSeasons.Select(id => save.Stat.SeasonInfo.GetValueOrDefault(id) ?? new() { Id = id }).ToList();
        if (division.RankMaxLimit != 0
            && !seasons.Exists(season => tables.CupOf(Math.Min(season.MaxMMR, season.MaxTMMR)) <= division.RankMaxLimit))
            return RESULT.TournamentCupIsHigh;
        return division.RankMinLimit == 0 || seasons.Exists(season => tables.CupOf(season.MaxMMR) >= division.RankMinLimit
            || season.Id == save.Season?.CurRankSeason && tables.CupOf(season.MaxTMMR) >= division.RankMinLimit)
            ? RESULT.Success : RESULT.TournamentCupIsLow;
    }

    static RESULT Pay(LocalSave save, TournamentClassData division, ICollection<Consume> price)
    {
        foreach (var ticket in division.EnrollTickets)
        {
            var isThere = (ticket.Id == CupBook.CupPoints ? save.CupPoints : save.CountOf(ticket.Id)) >= ticket.NeedNum;
            if (!isThere && ticket.Id != NewPlayer.Candy)
                return RESULT.TournamentTicketNotSatisfied;
            if (!isThere)
                price.Add(new Consume { Id = NewPlayer.Donuts, Count = (ticket.ConsumeNum + CandyOfDonut - 1) / CandyOfDonut });
            else if (ticket.ConsumeNum > 0)
                price.Add(new Consume { Id = ticket.Id, Count = ticket.ConsumeNum });
        }
        return save.TryTake(price) ? RESULT.Success : RESULT.TournamentTicketNotSatisfied;
    }
}
