namespace Mirevo.LocalServer.Teams;

/// <summary>Friends of the cast who are asked to a team. They come after a moment.</summary>
sealed class CastGuests(TeamList teams, Searches searches, BattleList battles, Tables tables, ServerThread thread, TimeProvider clock)
{
    static readonly TimeSpan _timeToAnswer = TimeSpan.FromSeconds(1), _moreTimeToAnswer = TimeSpan.FromSeconds(2);

    readonly List<Call> _calls = [];

    /// <param name="host">Hears if the friend can't come.</param>
    public void Ask(Team team, CastMember friend, Account? host = null)
    {
        var call = new Call(team, friend, host);
        _calls.Add(call);
        Soon(() => Answer(call));
    }

    /// <summary>Their captain wants to play now, and with all whom he has asked.</summary>
    public void Hurry(Team team) => _calls.FindAll(call => call.Team == team).ForEach(Answer);

    /// <summary>Somebody of the cast has heard what was said in the team.</summary>
    public void Reply(Team team, CastMember friend, string said) => Soon(() => Say(team, friend, CastLine.OccasionOf(said) ?? "answer"));

    void Soon(Action action) => thread.PostLater(action, _timeToAnswer + _moreTimeToAnswer * Random.Shared.NextDouble(), clock);

    void Answer(Call call)
    {
        var (team, friend, host) = call;
        if (!_calls.Remove(call) || teams.Find(team.Id) != team || !tables.HasPlace(team, TEAMGROUP.TypeCompetotpr)
            || team.Find(friend.Id) != null)
            return;
        // For a friend the cast's own tables can wait, but not a match of players.
        if (battles.ComputerPlayers.Contains(friend.Id) || team.People.Any(searches.IsBusy))
        {
            host?.Notify(CSMsgID.NtfRejectJoinTeam, new CSNtfRejectJoinTeam { Id = friend.Id });
            return;
        }
        teams.SitDown(team, friend);
        thread.PostLater(() => Say(team, friend, "team"), _timeToAnswer, clock); // clients look up who has come before they say so
    }

    void Say(Team team, CastMember friend, string occasion)
    {
        if (team.Find(friend.Id) is not { } speaker)
            return;
        var (words, time) = (CastLine.For(occasion, friend), speaker.TimeOfLine(Calendar.Now(clock)));
        foreach (var member in team.Members)
            if (member.Account is { } account)
                member.Hear(new CSNtfTeamMsg { Id = friend.Id, Msg = words.To(account), Timestamp = time });
    }

    sealed record Call(Team Team, CastMember Friend, Account? Host);
}
