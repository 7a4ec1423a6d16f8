namespace Mirevo.Client.Social;

/// <summary>Blocked players can neither write nor invite.</summary>
public partial class FriendsDataMgr
{
    /// <param name="isNeedConfirm">Ask first.</param>
    public void AddPlayerToBlacklist(string playerID, bool isNeedConfirm)
    {
        if (playerID == "" || PlayerInfoManager.Instance.CheckIsPS4Only(playerID, true))
            return;
        if (BlackListCount >= BlacklistCapacity)
            UIPopupTips.ShowLocalized("Friend_BlacklistMax");
        else if (isNeedConfirm)
            UIPopupDialog.Confirm(Localization.GetText("Friend_AddToBlacklistContent",
                PlayerInfoManager.Instance.GetPlayerInfo(playerID)?.UserName ?? playerID),
                () => ReqAddPlayerToBlacklist(playerID));
        else
            ReqAddPlayerToBlacklist(playerID);
    }

    /// <inheritdoc cref="AddPlayerToBlacklist"/>
    public void RemovePlayerFromBlacklist(string playerID, bool isNeedConfirm)
    {
        if (playerID == "" || PlayerInfoManager.Instance.CheckIsPS4Only(playerID, true))
            return;
        if (isNeedConfirm)
            UIPopupDialog.Confirm(Localization.GetText("Friend_RemoveFromBlacklistContent"), () => ReqRemovePlayerFromBlacklist(playerID));
        else
            ReqRemovePlayerFromBlacklist(playerID);
    }

    /// <summary>The player stops following, too.</summary>
    public void ReqAddPlayerToBlacklist(string playerID) => Hall.Ask(new CSReqAddBlacklist { Id = playerID }, () =>
    {
        Remove(FRIENDTYPE.Follow, playerID);
        Remove(FRIENDTYPE.FollowEachOther, playerID);
        AddToLocalBlacklist(playerID);
        Tell("Friend_SuccessAddToBlacklist", playerID);
    }, refused: _ => UIPopupTips.ShowLocalized("Friend_BlacklistMaxFail"));

    public void ReqRemovePlayerFromBlacklist(string playerID) => Hall.Ask(new CSReqRemoveBlacklist { Id = playerID }, () =>
    {
        RemoveFromLocalBlackList(playerID);
        Tell("Friend_SuccessRemoveFromBlacklist", playerID);
    });

    public void AddToLocalBlacklist(string playerID)
    {
        if (!DicPlayerIds.TryGetValue(FRIENDTYPE.Blacklist, out var ids))
            DicPlayerIds[FRIENDTYPE.Blacklist] = ids = [];
        ids.Remove(playerID);
        ids.Insert(0, playerID);
        OnFriendDataChange.Invoke();
    }

    public void RemoveFromLocalBlackList(string playerID)
    {
        Remove(FRIENDTYPE.Blacklist, playerID);
        OnFriendDataChange.Invoke();
    }

    static void Tell(string key, string id)
    {
        var name = PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.UserName;
        UIPopupTips.Show(Localization.GetText(key, string.IsNullOrEmpty(name) ? id : name));
    }
}
