namespace Mirevo.LocalServer.Talk;

/// <summary>What runs across everybody's screen. Clients have the texts.</summary>
sealed class Announcements(Tables tables, CupCalendar cups, AccountList accounts, TimeProvider clock)
{
    /// <summary>Rows of the clients' table.</summary>
    const uint Rise = 1, Find = 2;

    /// <summary>Seconds until an announcement of the day runs again.</summary>
    const uint Pause = 1800;

    /// <summary>The same for somebody who is awaited.</summary>
    const uint ShortPause = 60;

    const uint SeasonEnds = 1, FirstNews = 100;

    uint _news;

    /// <summary>Cups that begin today, unless the player has signed up, and a season that ends.</summary>
    public IEnumerable<CSDTMarqueeItem> OfToday(Account account)
    {
        var day = Calendar.Today(clock);
        var end = Calendar.EndOf(day, clock);
        foreach (var cup in cups.Current)
            if (CupCalendar.SecondsOf(cup.TournamentStartTime) is var begin && Calendar.DayOf(begin, clock) == day
                && account.Save.Cups.GetValueOrDefault(cup.TournamentId) is not { Enroll: true })
                yield return Make((uint)cup.TournamentId, $"Marquee_Begins_{cup.ChampionshipType}", begin,
                    Math.Min(end, CupCalendar.SecondsOf(cup.EnrollEndTime)));
        if (tables.CurrentSeason(clock) is { } season && Calendar.Seconds(season.EndDate, clock) is var last && last <= end)
            yield return Make(SeasonEnds, "Marquee_SeasonEnds", last - 24 * 60 * 60, last);
    }

    /// <summary>The player has signed up for a cup that began today.</summary>
    public static void EndBegin(Account player, ulong cup) =>
        player.Notify(CSMsgID.NtfRemoveMarquee, new CSNtfRemoveMarquee { Id = (uint)cup });

    /// <param name="cup">The end of the text's key.</param>
    /// <param name="told">Everybody if null.</param>
    public void TellWinner(string cup, string name, IEnumerable<Account>? told = null)
    {
        var won = MakeNews($"Marquee_Won_{cup}", name, Calendar.Now(clock) + Pause, Pause);
        foreach (var account in (told ?? accounts.All).Where(static account => account.Lobby != null))
            account.Notify(CSMsgID.NtfMarquee, won);
    }

    /// <summary>Somebody else has opened the room of the player's group in a cup, and the match won't wait for long.</summary>
    /// <returns>Takes it back.</returns>
    public Action TellAwaited(Account player, string name, DateTimeOffset latest)
    {
        var call = MakeNews("Marquee_Awaited", name, latest.ToUnixTimeSeconds(), ShortPause);
        player.Notify(CSMsgID.NtfMarquee, call);
        return () => player.Notify(CSMsgID.NtfRemoveMarquee, new CSNtfRemoveMarquee { Id = call.Id });
    }

    public void TellRise(Account player, uint rank) => TellOthers(player, Rise, "$cup", $"{rank}");

    public void TellFind(Account player, uint goods) => TellOthers(player, Find, "$item", $"{goods}");

    CSNtfMarquee MakeNews(string key, string name, long end, uint pause) => new()
    {
        Id = FirstNews + _news++, Content = Texts.Key(key, name), Flag = 1,
        StartTime = Calendar.Now(clock), EndTime = end, Frequency = pause,
    };

    static CSDTMarqueeItem Make(uint id, string key, long begin, long end) =>
        new() { Id = id, Content = key, Flag = 1, StartTime = begin, EndTime = end, Frequency = Pause };

    /// <summary>The player knows it already, or is about to see it.</summary>
    void TellOthers(Account player, uint row, string key, string value)
    {
        var news = new CSNtfGameMarquee { MarqueeId = row, Dict = { ["$name"] = player.Save.UsrName, [key] = value } };
        foreach (var other in accounts.All.Where(other => other != player && other.Lobby != null))
            other.Notify(CSMsgID.NtfGameMarquee, news);
    }
}
