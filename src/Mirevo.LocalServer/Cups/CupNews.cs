namespace Mirevo.LocalServer.Cups;

/// <summary>Tells everybody who is online when a cup or its sign-up begins or ends.</summary>
sealed class CupNews(CupCalendar calendar, CupBook book, AccountList accounts)
{
    /// <summary>As it was a second ago; null at first.</summary>
    Dictionary<ulong, TournamentData>? running, open;

    /// <summary>Once a second.</summary>
    public void Tick()
    {
        var (before, openBefore) = (running, open);
        running = calendar.Current.ToDictionary(cup => cup.TournamentId);
        open = running.Values.Where(calendar.IsOpen).ToDictionary(cup => cup.TournamentId);
        if (before == null || openBefore == null)
            return;
        foreach (var id in before.Keys.Except(running.Keys))
            Tell(CSMsgID.NtfTournamentEnd, new CSNtfTournamentEnd { TournamentId = id, Reason = SOURCE.TournamentEnd });
        if (running.Keys.Except(before.Keys).ToList() is { Count: > 0 } begun)
            Tell(CSMsgID.NtfTournamentBegin, new CSNtfTournamentBegin { NewTournaments = { begun.Select(id => Describe(running[id])) } });
        if (open.Keys.Except(openBefore.Keys).ToList() is { Count: > 0 } opened)
            Tell(CSMsgID.NtfEnrollBegin, new CSNtfTournamentEnrollBegin { Tournaments = { opened } });
        if (openBefore.Keys.Except(open.Keys).Where(running.ContainsKey).Select(id => running[id]).ToList() is { Count: > 0 } closed)
            foreach (var account in accounts.All)
                account.Notify(CSMsgID.NtfEnrollEnd, new CSNtfTournamentEnrollEnd { Tournaments = { closed.Select(cup =>
                    new CSDTEnrollEnd { Id = cup.TournamentId, ClassGroups = { book.Describe(account, cup).Classes } }) } });
    }

    CSDTNewTournament Describe(TournamentData cup) => new()
    {
        Id = cup.TournamentId,
        Classes = { calendar.DivisionOf(cup) is { } division
            ? new Dictionary<ulong, int> { [division.TournamentClassId] = division.PlayerMaxLimit } : [] },
    };

    void Tell(CSMsgID id, IMessage news)
    {
        foreach (var account in accounts.All)
            account.Notify(id, news);
    }
}
