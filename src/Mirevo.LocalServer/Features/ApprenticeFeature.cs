using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Players bring others into the game.</summary>
sealed class ApprenticeFeature(EventState events, Apprentices apprentices, EventFeature tasks, AccountList accounts, People people,
    TimeProvider clock) : Feature
{
    const int Pause = 10;

    /// <summary>Until when each account knows what its apprentices do.</summary>
    readonly Dictionary<string, long> _told = [];

    public override void Register(Router router)
    {
        router.On<CSReqRecruitInvitePlayer, Nothing>((account, request, _) =>
            Find(account, request.GroupId) is { } own ? apprentices.Invite(own, request.PlayerId) : RESULT.Fail);
        router.On<CSReqRecruitBindInviter, Nothing>(Bind);
    }

    /// <summary>Apprentices come and play while the player does nothing.</summary>
    public override void Tick()
    {
        var now = Calendar.Now(clock);
        foreach (var account in accounts.All)
            if (account.Lobby == null)
                _told.Remove(account.Id);
            else if (!_told.TryAdd(account.Id, now) && now - _told[account.Id] >= Pause)
            {
                Tell(account, _told[account.Id]);
                _told[account.Id] = now;
            }
    }

    /// <summary>What an apprentice plays counts for whoever has brought him.</summary>
    public override void MatchEnded(Account account, PlayedMatch match)
    {
        if (!match.Counts)
            return;
        bool IsTheirs(CSDTActivityGroup own) => Apprentices.Has(own, account.Id);
        foreach (var recruiter in accounts.All.Where(other => other != account && other.Save.Events.Values.Any(IsTheirs)))
            Count(recruiter, account.Id, 1, IsTheirs);
    }

    RESULT Bind(Account account, CSReqRecruitBindInviter request, Nothing response)
    {
        if (Find(account, request.GroupId) is not { } own || Apprentices.IsBound(own))
            return RESULT.Fail;
        if (request.PlayerId == account.Id || people.Find(request.PlayerId) == null)
            return RESULT.PlayerNotBeFound;
        if (events.Of(account).Any(each => each.Event.Row.Type == ACTIVITYTYPE.ActivityRecruit
            && Apprentices.Has(each.Own, request.PlayerId)))
            return RESULT.RecruitPlayerRecruit;
        Apprentices.Bind(own);
        if (accounts.Find(request.PlayerId) is { } recruiter)
            Count(recruiter, account.Id, 0, static _ => true);
        return RESULT.Success;
    }

    void Count(Account recruiter, string apprentice, uint matches, Func<CSDTActivityGroup, bool> isMeant) => recruiter.Change(() =>
    {
        foreach (var (running, own) in events.Of(recruiter)
            .Where(each => each.Event.Row.Type == ACTIVITYTYPE.ActivityRecruit && isMeant(each.Own)).ToList())
            Tell(recruiter, running, apprentice, Apprentices.Count(own, apprentice, matches));
        tasks.Look(recruiter);
        return RESULT.Success;
    });

    static void Tell(Account recruiter, RunningEvent running, string apprentice, uint matches) =>
        recruiter.Notify(CSMsgID.NtfRecruitPlayerBattle,
            new CSNtfRecruitPlayerBattle { GroupId = running.Row.Id, PlayerId = apprentice, BattleCount = matches });

    CSDTActivityGroup? Find(Account account, uint group) =>
        events.Of(account).FirstOrDefault(each => each.Event.Row is { Type: ACTIVITYTYPE.ActivityRecruit } row && row.Id == group).Own;

    void Tell(Account account, long since)
    {
        foreach (var (running, own) in events.Of(account)
            .Where(static each => each.Event.Row.Type is ACTIVITYTYPE.ActivityRecruit or ACTIVITYTYPE.ActivityFriendsIngame).ToList())
        {
            var news = apprentices.ActiveSince(own, since).Where(each => each.State.Status == PlayerRecruitStatus.RecruitSuccess).ToList();
            foreach (var (member, state) in news)
                Tell(account, running, member.Id, state.BattleCount);
            if (news.Count > 0)
                account.Change(() =>
                {
                    tasks.Look(account);
                    return RESULT.Success;
                });
        }
    }
}
