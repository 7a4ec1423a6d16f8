namespace Mirevo.LocalServer.Features;

/// <summary>Friends of the cast ask a player who is alone in the lobby to play with them. After the match they go their own way.</summary>
sealed class CastInvitationFeature : Feature
{
    /// <summary>A beginner looks around first.</summary>
    const uint FirstMatches = 4;
    static readonly TimeSpan _quiet = TimeSpan.FromSeconds(90), _pause = TimeSpan.FromMinutes(20);
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(60), _timeToSettle = TimeSpan.FromSeconds(3);

    readonly AccountList _accounts;
    readonly TeamList _teams;
    readonly MatchFeature _matches;
    readonly Searches _searches;
    readonly ShownMatches _shown;
    readonly Admission _admission;
    readonly TimeProvider _clock;

    /// <summary>Since when each player has been alone in the lobby, and when somebody asked last.</summary>
    readonly Dictionary<Account, DateTimeOffset> _alone = [], _asked = [];

    /// <summary>
    /// Teams that wait for their guest, or for the start, since when. Until the end of their match: a search can be cancelled.
    /// </summary>
    readonly Dictionary<Team, (DateTimeOffset Since, bool HasGuest)> _waiting = [];

    public CastInvitationFeature(AccountList accounts, TeamList teams, MatchFeature matches, Searches searches, ShownMatches shown,
        Admission admission, BattleList battles, ServerThread thread, TimeProvider clock)
    {
        (_accounts, _teams, _matches, _searches, _shown, _admission, _clock) =
            (accounts, teams, matches, searches, shown, admission, clock);
        battles.Closed += (people, _, _) =>
        {
            foreach (var team in people.Select(teams.Of).OfType<Team>().Distinct().Where(team => !team.IsRoom))
                if (team.Find(team.Captain) is { Cast: not null } friend)
                {
                    _waiting.Remove(team);
                    thread.PostLater(() => Part(team, friend), _timeToSettle, clock);
                }
        };
    }

    public override void Register(Router router) { }

    public override void Tick()
    {
        var now = _clock.GetUtcNow();
        foreach (var account in _accounts.All)
            if (account.Lobby == null || _searches.IsBusy(account) || account.Save.Stat.CompetitionCnt < FirstMatches
                || _teams.Of(account) != null)
                _alone.Remove(account);
            else if (!_alone.TryAdd(account, now) && now - _alone[account] >= _quiet && now - _asked.GetValueOrDefault(account) >= _pause)
                Ask(account, now);
        foreach (var (team, (since, hasGuest)) in _waiting.ToList())
            Wait(team, since, hasGuest, now);
    }

    void Ask(Account account, DateTimeOffset now)
    {
        var friends = account.Save.Follows.Keys.Select(CastList.Find).OfType<CastMember>()
            .Where(friend => !_teams.Has(friend.Id) && !_shown.IsPlaying(friend.Id)).ToList();
        if (friends.Count == 0)
            return;
        var friend = friends[Random.Shared.Next(friends.Count)];
        var team = _teams.Host(friend, PVPMODE.Mirevo, null);
        team.Invited.Add(account.Id);
        _waiting[team] = (now, false);
        _asked[account] = now;
        account.Notify(CSMsgID.NtfInviteJoinTeam, new CSNtfInviteJoinTeam { Id = friend.Id, TeamId = team.Id, Mode = team.Mode });
    }

    void Wait(Team team, DateTimeOffset since, bool hasGuest, DateTimeOffset now)
    {
        var guest = team.People.FirstOrDefault();
        if (guest != null && !hasGuest)
            _waiting[team] = (now, true);
        else if (guest == null && (hasGuest || now - since >= _patience))
        {
            _waiting.Remove(team);
            _teams.End(team);
        }
        else if (guest != null && team.IsReady && now - since >= _timeToSettle && !_admission.IsBusy(team))
            _matches.Search(team);
    }

    /// <summary>Whoever was out early, and has waited for the friend, gets another match.</summary>
    void Part(Team team, TeamMember friend)
    {
        if (team.IsReady)
            _waiting[team] = (_clock.GetUtcNow(), true);
        else
            _teams.Remove(team, friend);
    }
}
