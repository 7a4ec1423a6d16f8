namespace Mirevo.LocalServer.Features;

/// <summary>Friends of the cast ask a player who is alone in the lobby to play with them. After the match they go their own way.</summary>
sealed class CastInvitationFeature : Feature
{
    /// <summary>A beginner looks around first.</summary>
    const uint FirstMatches = 4;
    static readonly TimeSpan quiet = TimeSpan.FromSeconds(90), pause = TimeSpan.FromMinutes(20);
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60), timeToSettle = TimeSpan.FromSeconds(3);

    readonly AccountList accounts;
    readonly TeamList teams;
    readonly MatchFeature matches;
    readonly Searches searches;
    readonly ShownMatches shown;
    readonly TimeProvider clock;

    /// <summary>Since when each player has been alone in the lobby, and when somebody asked last.</summary>
    readonly Dictionary<Account, DateTimeOffset> alone = [], asked = [];

    /// <summary>
    /// Teams that wait for their guest, or for the start, since when. Until the end of their match: a search can be cancelled.
    /// </summary>
    readonly Dictionary<Team, (DateTimeOffset Since, bool HasGuest)> waiting = [];

    public CastInvitationFeature(AccountList accounts, TeamList teams, MatchFeature matches, Searches searches, ShownMatches shown,
        BattleList battles, ServerThread thread, TimeProvider clock)
    {
        (this.accounts, this.teams, this.matches, this.searches, this.shown, this.clock) =
            (accounts, teams, matches, searches, shown, clock);
        battles.Closed += (people, _, _) =>
        {
            foreach (var team in people.Select(teams.Of).OfType<Team>().Distinct().Where(team => !team.IsRoom))
                if (team.Find(team.Captain) is { Cast: not null } friend)
                {
                    waiting.Remove(team);
                    thread.PostLater(() => teams.Remove(team, friend), timeToSettle, clock);
                }
        };
    }

    public override void Register(Router router) { }

    public override void Tick()
    {
        var now = clock.GetUtcNow();
        foreach (var account in accounts.All)
            if (account.Lobby == null || searches.IsBusy(account) || account.Save.Stat.CompetitionCnt < FirstMatches
                || teams.Of(account) != null)
                alone.Remove(account);
            else if (!alone.TryAdd(account, now) && now - alone[account] >= quiet && now - asked.GetValueOrDefault(account) >= pause)
                Ask(account, now);
        foreach (var (team, (since, hasGuest)) in waiting.ToList())
            Wait(team, since, hasGuest, now);
    }

    void Ask(Account account, DateTimeOffset now)
    {
        var friends = account.Save.Follows.Keys.Select(CastList.Find).OfType<CastMember>()
            .Where(friend => !teams.Has(friend.Id) && !shown.IsPlaying(friend.Id)).ToList();
        if (friends.Count == 0)
            return;
        var friend = friends[Random.Shared.Next(friends.Count)];
        var team = teams.Host(friend, PVPMODE.Mirevo, null);
        team.Invited.Add(account.Id);
        waiting[team] = (now, false);
        asked[account] = now;
        account.Notify(CSMsgID.NtfInviteJoinTeam, new CSNtfInviteJoinTeam { Id = friend.Id, TeamId = team.Id, Mode = team.Mode });
    }

    void Wait(Team team, DateTimeOffset since, bool hasGuest, DateTimeOffset now)
    {
        var guest = team.People.FirstOrDefault();
        if (guest != null && !hasGuest)
            waiting[team] = (now, true);
        else if (guest == null && (hasGuest || now - since >= patience))
        {
            waiting.Remove(team);
            teams.End(team);
        }
        else if (guest != null && team.IsReady && now - since >= timeToSettle && !searches.IsBusy(guest))
            matches.Search(team);
    }
}
