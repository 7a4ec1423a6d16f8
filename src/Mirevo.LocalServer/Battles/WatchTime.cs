namespace Mirevo.LocalServer.Battles;

/// <summary>How long players have watched today. Their boxes open by it.</summary>
sealed class WatchTime(TimeProvider clock)
{
    /// <summary>What is lost at most if the server is killed.</summary>
    const int SecondsUnsaved = 60;

    readonly Dictionary<Account, (Link Link, long Since)> _watching = [];

    public void Begin(Account account, Link link)
    {
        Save(account);
        _watching[account] = (link, Calendar.Now(clock));
    }

    /// <summary>Counts until now, and goes on.</summary>
    public void Save(Account account)
    {
        if (!_watching.TryGetValue(account, out var watch))
            return;
        var seconds = Math.Max(0, Calendar.Now(clock) - watch.Since); // the clock may have been set back
        _watching[account] = watch with { Since = Calendar.Now(clock) };
        account.Change(() =>
        {
            account.Save.WatchedSeconds += (uint)seconds;
            return RESULT.Success;
        });
        if (!IsWatching(account, watch.Link))
            _watching.Remove(account);
    }

    /// <summary>Called every second.</summary>
    public void Tick()
    {
        foreach (var (account, watch) in _watching.ToList())
            if (!IsWatching(account, watch.Link) || Calendar.Now(clock) - watch.Since >= SecondsUnsaved)
                Save(account);
    }

    static bool IsWatching(Account account, Link link) => link.Seat is { Plays: false } seat && account.Watched == seat.Room;
}
