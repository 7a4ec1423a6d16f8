namespace Mirevo.Client.Social;

public partial class FriendsDataMgr
{
    [CsTcpMsgCallback(CSMsgID.NtfFollowList)]
    void OnNtfFollowList(CSNtfFollowList list)
    {
        // It comes again after each reconnection, and much may have happened meanwhile.
        foreach (var type in (ReadOnlySpan<FRIENDTYPE>)[FRIENDTYPE.Follow, FRIENDTYPE.FollowEachOther, FRIENDTYPE.Fans])
            DicPlayerIds.Remove(type);
        (fansCount, _hasAllFans) = (list.FansCount, false);
        foreach (var (id, isMutual) in list.Follows)
        {
            if (isMutual)
                Add(FRIENDTYPE.FollowEachOther, id);
            Add(FRIENDTYPE.Follow, id);
            PlayerInfoManager.Instance.ReqPlayerBaseInfo(id);
        }
        OnFriendDataChange.Invoke();
        LoadMoreFans();
    }

    [CsTcpMsgCallback(CSMsgID.NtfNewFollower)]
    void OnNtfNewFollower(CSNtfNewFollower news)
    {
        if (news.Fans is not { Length: > 0 } id)
            return;
        if (CheckFriendStatuByIdByType(id, FRIENDTYPE.Follow) && Befriend(id))
            _eachFollowNewIds.Add(id);
        if (Add(FRIENDTYPE.Fans, id))
        {
            if (GameSettings.Instance.NewFollowerTipsOn)
                _fansNewIds.Add(id);
            PlayerInfoManager.Instance.ReqPlayerBaseInfo(id);
            fansCount++;
        }
        OnFriendDataChange.Invoke();
    }

    /// <summary>The player still follows the other.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfLostFollower)]
    void OnOnNtfLostFollower(CSNtfLostFollower news)
    {
        if (news.Fans is not { Length: > 0 } id)
            return;
        if (fansCount > 0)
            fansCount--;
        Remove(FRIENDTYPE.FollowEachOther, id);
        Remove(FRIENDTYPE.Fans, id);
        _eachFollowNewIds.Remove(id);
        _fansNewIds.Remove(id);
        OnFriendDataChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfBlacklist)]
    void OnNtfBlacklist(CSNtfBlacklist list)
    {
        DicPlayerIds.Remove(FRIENDTYPE.Blacklist);
        foreach (var (id, _) in list.Blacklist.OrderByDescending(entry => entry.Value))
        {
            Add(FRIENDTYPE.Blacklist, id);
            var player = PlayerInfoManager.Instance.GetPlayerInfo(id, true);
            player?.CheckUpdateStatus(true);
            player?.CheckUpdateBaseInfo(true);
        }
        OnFriendDataChange.Invoke();
    }
}
