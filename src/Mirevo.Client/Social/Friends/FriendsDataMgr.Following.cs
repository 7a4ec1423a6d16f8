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
        UIPopupDialog.Confirm(Localization.GetText("Friend_UnfollowFriendComment"), () => OnUnfollowPlayerById(id), title: "Friend_UnfollowFriendTitle");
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
        Hall.Ask(new CSReqFollowPlayer { Id = id }, () => OnFollowed(id), refused: TellRefusal, ended: _ => OnFriendDataChange.Invoke());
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

    /// <param name="beginIndex">Number of the page.</param>
    /// <param name="loading">Seconds for which the screen waits; 0 to go on at once.</param>
    public void OnGetFansByIndexByCount(uint beginIndex, float loading, FRIENDTYPE type)
    {
        if (loading > 0)
            UIScreenLock.Add(CSMsgID.ReqGetFansList, loading, bShow: true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqGetFansList, new CSReqGetFansList { BeginIndex = beginIndex }), msg =>
        {
            if (loading > 0)
                UIScreenLock.Remove(CSMsgID.ReqGetFansList);
            if (msg?.Rsp.ErrCode != RESULT.Success)
                return;
            foreach (var id in msg.Rsp.GetFansList?.IdList ?? [])
                if (Add(type, id))
                    PlayerInfoManager.Instance.ReqPlayerBaseInfo(id);
            OnFriendDataChange.Invoke();
        });
    }

    /// <summary>Loads followers that aren't listed yet.</summary>
    public void LoadMoreFans()
    {
        var page = Limits?.GetBatchFansCount ?? 0;
        var loaded = (uint)(DicPlayerIds.GetValueOrDefault(FRIENDTYPE.Fans)?.Count ?? 0);
        OnGetFansByIndexByCount(page == 0 ? 0 : loaded / page, 0, FRIENDTYPE.Fans);
    }

    void OnFollowed(string id)
    {
        if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) == null)
            return;
        if (CheckFriendStatuByIdByType(id, FRIENDTYPE.Fans))
            Befriend(id);
        if (Add(FRIENDTYPE.Follow, id))
            PlatformBridge.Instance.FirebaseLogEvent("follow_friend", "1");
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
