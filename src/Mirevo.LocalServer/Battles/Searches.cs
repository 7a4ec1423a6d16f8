namespace Mirevo.LocalServer.Battles;

/// <summary>Who looks for a match. A player does so once at a time, and a team only as long as it stays the same.</summary>
sealed class Searches
{
    readonly List<Search> running = [];
    readonly ServerThread thread;
    readonly TimeProvider clock;

    public Searches(TeamList teams, ServerThread thread, TimeProvider clock)
    {
        (this.thread, this.clock) = (thread, clock);
        teams.Changing += (people, who) =>
        {
            foreach (var search in running.FindAll(search => search.People.Any(people.Contains)))
                Cancel(search, who);
        };
    }

    /// <summary>Of the cast, in matches that have been found.</summary>
    public IEnumerable<string> AwaitedCast => running.SelectMany(search => search.Found?.Cast ?? []);

    public Search? Of(Account account) => running.Find(search => search.People.Contains(account));

    public bool IsBusy(Account account) => account.IsPlaying || Of(account) != null;

    public bool IsRunning(Search search) => running.Contains(search);

    public Search Begin(IReadOnlyList<Account> people)
    {
        var search = new Search(people);
        running.Add(search);
        return search;
    }

    /// <param name="next">Doesn't happen if the search ends before, even in the last moment.</param>
    public void After(TimeSpan time, Search search, Action next)
    {
        search.Next?.Dispose();
        search.Next = clock.CreateTimer(_ => thread.Post(() =>
        {
            if (IsRunning(search))
                next();
        }), null, time, Timeout.InfiniteTimeSpan);
    }

    /// <returns>False if it has ended before.</returns>
    public bool End(Search search)
    {
        search.Next?.Dispose();
        return running.Remove(search);
    }

    /// <summary>Ends it and tells everybody.</summary>
    public void Cancel(Search search, string who)
    {
        if (End(search))
            foreach (var account in search.People)
                account.Notify(CSMsgID.NtfPvpMatchCancel, new CSNtfPvpMatchCancel { Id = who });
    }
}
