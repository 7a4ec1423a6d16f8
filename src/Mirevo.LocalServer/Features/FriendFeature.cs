namespace Mirevo.LocalServer.Features;

/// <summary>Whom a player follows and blocks. Members of the cast follow back.</summary>
sealed class FriendFeature(AccountList accounts, People people, ShownMatches shown, Tables tables) : Feature
{
    const int DefaultMost = 200;
    const int DefaultPage = 20;

    public override void Register(Router router)
    {
        router.On<CSReqFollowPlayer, CSRspFollowPlayer>(CSMsgID.ReqFollowPlayer, Follow);
        router.On<CSReqUnfollowPlayer, CSRspUnfollowPlayer>(CSMsgID.ReqUnfollowPlayer, (account, request, _) =>
        {
            Leave(account, request.Id);
            return RESULT.Success;
        });
        router.On<CSReqGetFansList, CSRspGetFansList>(CSMsgID.ReqGetFansList, (account, request, response) =>
        {
            var page = tables.Common.GetBatchFansCount is > 0 and var count ? (int)count : DefaultPage;
            response.IdList.Add(people.FansOf(account.Id).Skip((int)request.BeginIndex * page).Take(page));
            return RESULT.Success;
        });
        router.On<CSReqPlayersStatusInfo, CSRspPlayersStatusInfo>(CSMsgID.ReqPlayersStatusInfo, (_, request, response) =>
        {
            response.Info.Add(request.Ids.Where(id => people.Find(id) != null).Select(StatusOf));
            return RESULT.Success;
        });
        router.On<CSReqAddBlacklist, CSRspAddBlacklist>(CSMsgID.ReqAddBlacklist, (account, request, response) =>
        {
            if (people.Find(request.Id) == null || request.Id == account.Id)
                return RESULT.PlayerNotBeFound;
            account.Save.Blocked[request.Id] = 1;
            Leave(account, request.Id);
            response.Id = request.Id;
            return RESULT.Success;
        });
        router.On<CSReqRemoveBlacklist, CSRspRemoveBlacklist>(CSMsgID.ReqRemoveBlacklist, (account, request, response) =>
        {
            account.Save.Blocked.Remove(request.Id);
            response.Id = request.Id;
            return RESULT.Success;
        });
        router.On<CSReqSetFriendInvisible, CSRspSetFriendInvisible>(CSMsgID.ReqSetFriendInvisiable, (account, request, response) =>
        {
            account.Save.Extra.FriendInvisible = response.Invisible = request.Invisible;
            return RESULT.Success;
        });
    }

    public override void AfterLogin(Account account)
    {
        account.Notify(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { account.Save.Follows }, FansCount = (uint)people.FansOf(account.Id).Count() });
        account.Notify(CSMsgID.NtfBlacklist, new CSNtfBlacklist { Blacklist = { account.Save.Blocked } });
    }

    RESULT Follow(Account account, CSReqFollowPlayer request, CSRspFollowPlayer response)
    {
        var save = account.Save;
        if (people.Find(request.Id) == null || request.Id == account.Id)
            return RESULT.PlayerNotBeFound;
        if (save.Follows.Count >= (tables.Common.FollowMaxNum is > 0 and var most ? (int)most : DefaultMost))
            return RESULT.FollowMax;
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
            account.Lobby!.AfterResponse += () => account.Notify(CSMsgID.NtfNewFollower, new CSNtfNewFollower { Fans = request.Id });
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

    /// <summary>Two thirds of the cast always have time for a match with the player.</summary>
    static bool IsBusy(string id) => CastList.Find(id) is { } member && member.Number % 3 == 0;

    CSDTPlayerStatusInfo StatusOf(string id) => new()
    {
        Id = id,
        PlayerStatus = accounts.Find(id) switch
        {
            { Room: not null } => PLAYERSTATUS.Pvp,
            { Lobby: null } => PLAYERSTATUS.Offline,
            null when IsBusy(id) && shown.Of(id) != null => PLAYERSTATUS.Pvp,
            _ => PLAYERSTATUS.Hall,
        },
    };
}
