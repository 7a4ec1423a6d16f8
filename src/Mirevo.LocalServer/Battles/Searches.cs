namespace Mirevo.LocalServer.Battles;

/// <summary>Who looks for a match. A player does so once at a time, and a team only as long as it stays the same.</summary>
sealed class Searches
{
    readonly List<Search> _running = [];
    readonly ServerThread _thread;
    readonly TimeProvider _clock;

    public Searches(TeamList teams, ServerThread thread, TimeProvider clock)
    {
        (_thread, _clock) = (thread, clock);
        teams.Changing += (people, who) =>
        {
            foreach (var search in _running.FindAll(search => search.People.Any(people.Contains)))
                Cancel(search, who);
        };
    }

    /// <summary>Of the cast, in matches that have been found.</summary>
    public IEnumerable<string> AwaitedCast => _running.SelectMany(search => search.Found?.Cast ?? []);

    public Search? Of(Account account) => _running.Find(search => search.People.Contains(account));

    public bool IsBusy(Account account) => account.IsPlaying || Of(account) != null;

    public bool IsRunning(Search search) => _running.Contains(search);

    public Search Begin(IReadOnlyList<Account> people)
    {
        var search = new Search(people);
        _running.Add(search);
        return search;
    }

    /// <param name="next">Doesn't happen if the search ends before, even in the last moment.</param>
    public void After(TimeSpan time, Search search, Action next)
    {
        search.Next?.Dispose();
        search.Next = _clock.CreateTimer(_ => _thread.Post(() =>
        {
            if (IsRunning(search))
                next();
        }), null, time, Timeout.InfiniteTimeSpan);
    }

    /// <returns>False if it has ended before.</returns>
    public bool End(Search search)
    {
        search.Next?.Dispose();
        return _running.Remove(search);
    }

    /// <summary>Ends it and tells everybody.</summary>
    public void Cancel(Search search, string who)
    {
        if (End(search))
            foreach (var account in search.People)
                account.Notify(CSMsgID.NtfPvpMatchCancel, new CSNtfPvpMatchCancel { Id = who });
    }
}
