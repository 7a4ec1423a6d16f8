namespace Mirevo.LocalServer.Features;

/// <summary>Announces what begins and ends today, who has won, and who has reached a new rank.</summary>
sealed class AnnouncementFeature(Announcements announcements, CastCups cups, Tables tables, AccountList accounts) : Feature
{
    public override void Register(Router router) { }

    public override void FillDay(Account account, CSRspLogin today) =>
        today.Marquee = new() { Items = { announcements.OfToday(account) } };

    /// <summary>Nobody is told of cups that were won while nobody was there.</summary>
    public override void Tick()
    {
        if (!accounts.All.Any(static account => account.Lobby != null))
            return;
        foreach (var (cup, winner) in cups.TakeWinners())
            announcements.TellWinner(cup, winner);
    }

    /// <summary>Only the first time in a season.</summary>
    public override void MatchEnded(Account account, PlayedMatch match)
    {
        if (match.Mode != PVPMODE.MirevoRank || match.Status.MMRChangeOne <= 0)
            return;
        var stat = account.Save.Stat;
        var best = stat.SeasonInfo.GetValueOrDefault(account.Save.Season?.CurRankSeason ?? 0)?.MaxMMR ?? 0;
        var (rank, before) = (tables.CupOf(stat.MMR), tables.CupOf(Math.Max(best, stat.MMR - (uint)match.Status.MMRChangeOne)));
        if (rank > before)
            announcements.TellRise(account, rank);
    }
}
