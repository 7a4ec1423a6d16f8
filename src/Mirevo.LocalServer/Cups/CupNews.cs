namespace Mirevo.LocalServer.Cups;

/// <summary>Tells everybody who is online when a cup or its sign-up begins or ends.</summary>
sealed class CupNews(CupCalendar calendar, CupBook book, CastCups alone, AccountList accounts)
{
    /// <summary>Ids, as it was a second ago; null at first.</summary>
    HashSet<ulong>? _running, _open;

    /// <summary>Once a second.</summary>
    public void Tick()
    {
        alone.Tick();
        var (before, openBefore) = (_running, _open);
        var cups = calendar.Current.ToList();
        _running = [.. cups.Select(cup => cup.TournamentId)];
        _open = [.. cups.Where(calendar.IsOpen).Select(cup => cup.TournamentId)];
        if (before == null || openBefore == null || before.SetEquals(_running) && openBefore.SetEquals(_open))
            return;
        foreach (var id in before.Except(_running))
            Tell(CSMsgID.NtfTournamentEnd, _ => new CSNtfTournamentEnd { TournamentId = id, Reason = SOURCE.TournamentEnd });
        var begun = cups.FindAll(cup => !before.Contains(cup.TournamentId));
        if (begun.Count > 0)
            Tell(CSMsgID.NtfTournamentBegin, _ => new CSNtfTournamentBegin { NewTournaments = { begun.Select(Describe) } });
        var opened = _open.Except(openBefore).ToList();
        if (opened.Count > 0)
            Tell(CSMsgID.NtfEnrollBegin, _ => new CSNtfTournamentEnrollBegin { Tournaments = { opened } });
        var closed = cups.FindAll(cup => openBefore.Contains(cup.TournamentId) && !_open.Contains(cup.TournamentId));
        if (closed.Count > 0)
            Tell(CSMsgID.NtfEnrollEnd, account => new CSNtfTournamentEnrollEnd { Tournaments = { closed.Select(cup =>
                new CSDTEnrollEnd { Id = cup.TournamentId, ClassGroups = { book.Describe(account, cup).Classes } }) } });
    }

    CSDTNewTournament Describe(TournamentData cup)
    {
        var news = new CSDTNewTournament { Id = cup.TournamentId };
        if (calendar.DivisionOf(cup) is { } division)
            news.Classes.Add(division.TournamentClassId, division.PlayerMaxLimit);
        return news;
    }

    void Tell(CSMsgID id, Func<Account, IMessage> news)
    {
        foreach (var account in accounts.All.Where(account => account.Lobby != null))
            account.Notify(id, news(account));
    }
}
