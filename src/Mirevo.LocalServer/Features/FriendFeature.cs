namespace Mirevo.LocalServer.Features;

/// <summary>Whom a player follows and blocks. Members of the cast follow back.</summary>
sealed class FriendFeature(AccountList accounts, People people, ShownMatches shown, WatchCompany company, TownsfolkFeature townsfolk,
    TeamList teams, Tables tables) : Feature
{
    const int DefaultMost = 200;
    const int DefaultPage = 20;

    public override void Register(Router router)
    {
        router.On<CSReqFollowPlayer, CSRspFollowPlayer>(Follow);
        router.On<CSReqUnfollowPlayer, CSRspUnfollowPlayer>((account, request, _) =>
        {
            Leave(account, request.Id);
            return RESULT.Success;
        });
        router.On<CSReqGetFansList, CSRspGetFansList>((account, request, response) =>
        {
            var page = tables.Common.GetBatchFansCount is > 0 and var count ? (int)count : DefaultPage;
            response.IdList.Add(people.FansOf(account.Id).Skip((int)request.BeginIndex * page).Take(page));
            return RESULT.Success;
        });
        router.On<CSReqPlayersStatusInfo, CSRspPlayersStatusInfo>((_, request, response) =>
        {
            response.Info.Add(request.Ids.Distinct().Where(id => people.Find(id) != null).Select(StatusOf));
            return RESULT.Success;
        });
        router.On<CSReqAddBlacklist, CSRspAddBlacklist>((account, request, response) =>
        {
            if (people.Find(request.Id) == null || request.Id == account.Id)
                return RESULT.PlayerNotBeFound;
            var blocked = account.Save.Blocked;
            blocked[request.Id] = blocked.Values.DefaultIfEmpty().Max() + 1; // the latest comes first
            Leave(account, request.Id);
            response.Id = request.Id;
            return RESULT.Success;
        });
        router.On<CSReqRemoveBlacklist, CSRspRemoveBlacklist>((account, request, response) =>
        {
            account.Save.Blocked.Remove(request.Id);
            response.Id = request.Id;
            return RESULT.Success;
        });
        router.On<CSReqSetFriendInvisible, CSRspSetFriendInvisible>((account, request, response) =>
        {
            account.Save.Extra.FriendInvisible = response.Invisible = request.Invisible;
            return RESULT.Success;
        });
    }

    public override void AfterLogin(Account account)
    {
        account.Notify(CSMsgID.NtfFollowList,
            new CSNtfFollowList { Follows = { account.Save.Follows }, FansCount = (uint)people.FansOf(account.Id).Count() });
        account.Notify(CSMsgID.NtfBlacklist, new CSNtfBlacklist { Blacklist = { account.Save.Blocked } });
    }

    public override void Forget(Account account)
    {
        foreach (var other in accounts.All.Where(other => other != account))
        {
            var isFan = account.Save.Follows.Remove(other.Id);
            var isKnown = other.Save.Follows.ContainsKey(account.Id) || other.Save.Blocked.ContainsKey(account.Id);
            if (isKnown)
                other.Change(() =>
                {
                    other.Save.Follows.Remove(account.Id);
                    other.Save.Blocked.Remove(account.Id);
                    return RESULT.Success;
                });
            if (isKnown || isFan)
                AfterLogin(other);
        }
    }

    RESULT Follow(Account account, CSReqFollowPlayer request, CSRspFollowPlayer response)
    {
        var save = account.Save;
        if (people.Find(request.Id) == null || request.Id == account.Id)
            return RESULT.PlayerNotBeFound;
        if (save.Follows.Count >= (tables.Common.FollowMaxNum is > 0 and var most ? (int)most : DefaultMost))
            return RESULT.FollowMax;
        save.Blocked.Remove(request.Id); // nobody is both
        var other = accounts.Find(request.Id);
        var isMutual = other == null || other.Save.Follows.ContainsKey(account.Id);
        if (!save.Follows.TryAdd(request.Id, isMutual))
            return RESULT.Success;
        if (other != null)
        {
            NoteAt(other, account.Id, follows: true);
            other.Notify(CSMsgID.NtfNewFollower, new CSNtfNewFollower { Fans = account.Id });
        }
        else
        {
            if (!save.Fans.Remove(request.Id)) // else the client knows already
                account.Lobby!.AfterResponse += () => account.Notify(CSMsgID.NtfNewFollower, new CSNtfNewFollower { Fans = request.Id });
            townsfolk.Greet(account, CastList.Find(request.Id)!);
        }
        return RESULT.Success;
    }

    void Leave(Account account, string followed)
    {
        if (!account.Save.Follows.Remove(followed) || accounts.Find(followed) is not { } other)
            return;
        NoteAt(other, account.Id, follows: false);
        other.Notify(CSMsgID.NtfLostFollower, new CSNtfLostFollower { Fans = account.Id });
    }

    /// <summary>Keeps for the other player's next login whether it is mutual.</summary>
    static void NoteAt(Account other, string player, bool follows)
    {
        if (other.Save.Follows.ContainsKey(player))
            other.Change(() =>
            {
                other.Save.Follows[player] = follows;
                return RESULT.Success;
            });
    }

    CSDTPlayerStatusInfo StatusOf(string id)
    {
        var account = accounts.Find(id);
        var plays = account == null && (shown.IsPlaying(id) || townsfolk.IsBusy(id) && !teams.Has(id));
        var watched = account != null ? account.Watched : plays ? null : company.RoomOf(id);
        return new()
        {
            Id = id,
            FriendInvisible = account?.Save.Extra.FriendInvisible ?? default,
            ObservePvpId = watched?.WatchId ?? 0,
            PlayerStatus = account switch
            {
                { IsPlaying: true } => PLAYERSTATUS.Pvp,
                { Lobby: null } => PLAYERSTATUS.Offline,
                _ when watched != null => PLAYERSTATUS.Observe,
                _ when plays => PLAYERSTATUS.Pvp,
                _ => PLAYERSTATUS.Hall,
            },
        };
    }
}
