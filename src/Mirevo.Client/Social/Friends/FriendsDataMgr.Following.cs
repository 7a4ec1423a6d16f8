namespace Mirevo.Client.Social;

public partial class FriendsDataMgr
{
    /// <summary>Follows a player, or asks whether to stop following.</summary>
    public void OnFollowOrUnfollow(string id)
    {
        if (IsRobot(id))
            return;
        if (!CheckFriendStatuByIdByType(id, FRIENDTYPE.FollowEachOther) && !CheckFriendStatuByIdByType(id, FRIENDTYPE.Follow))
        {
            OnReqFollowPlayerById(id);
            return;
        }
        UIPopupDialog.Confirm(Localization.GetText("Friend_UnfollowFriendComment"), () => OnUnfollowPlayerById(id),
            title: "Friend_UnfollowFriendTitle");
    }

    public void OnReqFollowPlayerById(string id)
    {
        if (id == "" || IsRobot(id) || PlayerInfoManager.Instance.CheckIsPS4Only(id, true))
            return;
        if (DicPlayerIds.GetValueOrDefault(FRIENDTYPE.Follow)?.Count > Limits?.FollowMaxNum)
        {
            UIPopupTips.ShowLocalized("Friend_FollowFriendMax");
            return;
        }
        Hall.Ask(new CSReqFollowPlayer { Id = id }, () => OnFollowed(id), refused: static reply => TellRefusal(reply.ErrCode),
            ended: _ => OnFriendDataChange.Invoke());
    }

    public void OnUnfollowPlayerById(string id)
    {
        if (IsRobot(id))
            return;
        Hall.Ask(new CSReqUnfollowPlayer { Id = id }, () =>
        {
            Remove(FRIENDTYPE.FollowEachOther, id);
            Remove(FRIENDTYPE.Follow, id);
            UIPopupTips.ShowLocalized("Friend_UnFollowSuccess");
        }, ended: _ => OnFriendDataChange.Invoke());
    }

    /// <summary>Loads followers that aren't listed yet, one page at a time. Does nothing once there are no more.</summary>
    public void LoadMoreFans()
    {
        var known = DicPlayerIds.GetValueOrDefault(FRIENDTYPE.Fans)?.Count ?? 0;
        if (_hasAllFans || _isLoadingFans || known >= fansCount)
            return;
        _isLoadingFans = true;
        var size = Limits?.GetBatchFansCount ?? 0;
        Hall.Ask(new CSReqGetFansList { BeginIndex = size == 0 ? 0 : (uint)known / size }, (CSRspGetFansList page) =>
        {
            _hasAllFans = true; // unless the page brings somebody
            foreach (var id in page.IdList)
                if (Add(FRIENDTYPE.Fans, id))
                {
                    _hasAllFans = false;
                    PlayerInfoManager.Instance.ReqPlayerBaseInfo(id);
                }
            OnFriendDataChange.Invoke();
        }, ended: _ => _isLoadingFans = false, quiet: true);
    }

    void OnFollowed(string id)
    {
        Remove(FRIENDTYPE.Blacklist, id);
        if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) == null)
            return;
        if (CheckFriendStatuByIdByType(id, FRIENDTYPE.Fans) && Befriend(id))
            ChatMgr.Instance.ReqSendChat(new(Localization.GetText("Friend_EachFriendSuccess", SelfPlayerInfo.PlayerInfo.UserName),
                ReceiverId: id), PriChatType.FollowNtf);
        if (Add(FRIENDTYPE.Follow, id))
            PlatformBridge.Instance.FirebaseLogEvent(FirebaseEventNames.FollowFriend, "1");
        UIPopupTips.ShowLocalized("Friend_FollowSuccess");
    }

    /// <returns>Whether they weren't friends yet.</returns>
    bool Befriend(string id) =>
        !(DicPlayerIds.GetValueOrDefault(FRIENDTYPE.FollowEachOther)?.Count >= Limits?.FollowMaxNum) && Add(FRIENDTYPE.FollowEachOther, id);

    static void TellRefusal(RESULT code)
    {
        if (code == RESULT.FollowMax)
            UIPopupTips.ShowLocalized("Friend_FollowFriendMax");
        else if (code != RESULT.FunctionForbidden)
            UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)code));
    }
}
