namespace Mirevo.LocalServer.Features;

/// <summary>
/// What the cast says by itself, and answers. One at a time, and never to somebody in a match; who isn't answered becomes silent.
/// </summary>
sealed class TownsfolkFeature(AccountList accounts, People people, WorldChat world, Letters letters, ShownMatches shown,
    ServerThread thread, TimeProvider clock) : Feature
{
    const int MostUnanswered = 3, LinesBetweenAnswers = 2, AnswersUntilWork = 4, CommentsOfDay = 3;
    static readonly TimeSpan _beforeFirst = TimeSpan.FromSeconds(30), _leastPause = TimeSpan.FromMinutes(4),
        _mostPause = TimeSpan.FromMinutes(8);
    static readonly TimeSpan _work = TimeSpan.FromMinutes(10), _afterMatch = TimeSpan.FromSeconds(5), _toThink = TimeSpan.FromSeconds(2),
        _toType = TimeSpan.FromSeconds(3);

    /// <summary>After so many matches an opponent wants to stay in touch.</summary>
    static readonly uint[] _matchesUntilFan = [1, 3, 6, 10];

    /// <summary>Until when a member has something else to do.</summary>
    readonly Dictionary<string, DateTimeOffset> _busy = [];
    readonly Dictionary<(string Player, string Member), int> _answers = [];
    readonly Dictionary<string, int> _heard = [];

    /// <summary>What to say about a match once the player is back in the lobby.</summary>
    readonly Dictionary<Account, (string Occasion, DateTimeOffset At)> _comments = [];
    readonly Dictionary<string, (long Day, int Count)> _commented = [];

    DateTimeOffset? _nextTalk;
    int _unanswered;
    bool _isAnswering;

    public override void Register(Router router) { }

    /// <summary>The member has said goodbye and plays a match.</summary>
    public bool IsBusy(string id) => _busy.TryGetValue(id, out var until) && clock.GetUtcNow() < until;

    public override void AfterLogin(Account account)
    {
        if (accounts.All.Count(other => other.Lobby != null) == 1)
            Begin();
    }

    public override void Tick()
    {
        var now = clock.GetUtcNow();
        if (now >= _nextTalk)
        {
            _nextTalk = ++_unanswered >= MostUnanswered ? null
                : now + _leastPause + (_mostPause - _leastPause) * Random.Shared.NextDouble();
            if (accounts.All.Any(IsInLobby))
                Talk("talk");
        }
        foreach (var (account, comment) in _comments)
            if (!IsInLobby(account))
                _comments[account] = (comment.Occasion, now + _afterMatch);
            else if (now >= comment.At)
            {
                _comments.Remove(account);
                Comment(account, comment.Occasion);
            }
    }

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        Begin();
        if (match.Counts)
            _comments[account] = (match.Rank == 0 ? "won" : match.Rank < match.Status.CampResult.Camp.Count / 2 ? "placed" : "lost",
                clock.GetUtcNow() + _afterMatch);
        if (_matchesUntilFan.Contains(account.Save.Stat.CompetitionCnt))
            FindFan(account, match);
    }

    public void HearInWorld(Account account, string text)
    {
        (_unanswered, _nextTalk) = (0, clock.GetUtcNow() + _leastPause);
        var count = _heard[account.Id] = _heard.GetValueOrDefault(account.Id) + 1;
        if (count % LinesBetweenAnswers == 0 || _isAnswering)
            return;
        _isAnswering = true;
        var occasion = CastLine.OccasionOf(text) ?? "other";
        Later(() =>
        {
            _isAnswering = false;
            Talk(occasion);
        });
    }

    public void HearInPrivate(Account account, CastMember member)
    {
        if (IsBusy(member.Id))
            return;
        var count = _answers[(account.Id, member.Id)] = _answers.GetValueOrDefault((account.Id, member.Id)) + 1;
        var isFirst = !account.Save.Met.Contains(member.Id);
        if (isFirst)
            account.Save.Met.Add(member.Id);
        if (count >= AnswersUntilWork)
        {
            _answers.Remove((account.Id, member.Id));
            _busy[member.Id] = clock.GetUtcNow() + _work;
        }
        Write(member, account,
            count >= AnswersUntilWork ? "bye" : isFirst ? "first" : shown.IsPlaying(member.Id) ? "playing" : "private");
    }

    /// <summary>Who is followed says something, once.</summary>
    public void Greet(Account account, CastMember member)
    {
        if (account.Save.Greeted.Contains(member.Id))
            return;
        account.Save.Greeted.Add(member.Id);
        Write(member, account, "follow");
    }

    static bool IsInLobby(Account account) => account is { Lobby: not null, IsPlaying: false, Watched: null };

    void Begin() => (_unanswered, _nextTalk) = (0, clock.GetUtcNow() + _beforeFirst);

    void Talk(string occasion)
    {
        var speaker = CastList.All[Random.Shared.Next(CastList.All.Count)];
        world.Say(people.Find(speaker.Id)!, CastLine.For(occasion, speaker));
    }

    void Write(CastMember member, Account account, string occasion) => Later(() =>
    {
        if (!account.IsPlaying)
            letters.Send(member, account, CastLine.For(occasion, member));
    });

    void Comment(Account account, string occasion)
    {
        var today = Calendar.Today(clock);
        var (day, count) = _commented.GetValueOrDefault(account.Id);
        if (day == today && count >= CommentsOfDay)
            return;
        var friends = account.Save.Follows.Keys.Select(CastList.Find).OfType<CastMember>().Where(friend => !IsBusy(friend.Id)).ToList();
        if (friends.Count == 0)
            return;
        _commented[account.Id] = (today, day == today ? count + 1 : 1);
        var friend = friends[Random.Shared.Next(friends.Count)];
        letters.Send(friend, account, CastLine.For(occasion, friend));
    }

    void FindFan(Account account, PlayedMatch match)
    {
        var fan = match.Status.CampResult.Camp.SelectMany(camp => camp.PlayerStat)
            .Select(player => CastList.Find(player.Id)).OfType<CastMember>()
            .FirstOrDefault(member => !account.Save.Follows.ContainsKey(member.Id) && !account.Save.Blocked.ContainsKey(member.Id)
                && !account.Save.Fans.Contains(member.Id));
        if (fan == null)
            return;
        account.Save.Fans.Add(fan.Id);
        account.Notify(CSMsgID.NtfNewFollower, new CSNtfNewFollower { Fans = fan.Id });
    }

    void Later(Action action) => thread.PostLater(action, _toThink + _toType * Random.Shared.NextDouble(), clock);
}
