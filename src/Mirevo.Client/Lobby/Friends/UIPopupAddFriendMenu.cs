namespace Mirevo.Client.Lobby;

/// <summary>Finds a player by id.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupAddFriendMenu"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIPopupAddFriendMenu : UIClosableMenu<UIPopupAddFriendMenu>
{
    const string SearchKey = "FindFriend";
    const float SearchInterval = 500;

    public InputField SearchInputField;
    public Text MyUserID, UserName, UserID, FollowText;
    public Node Result, HeadPoint, ClearFilterBtn;

    PlayerInfo? _found;
    UIHeadBoxItem? _head;

    public void OnSearchBtnCall()
    {
        if (!Util.OperateCD.IsOperate(SearchKey, SearchInterval))
            return;
        if (SearchInputField.Text.Trim() is not { Length: > 0 } id)
        {
            UIPopupTips.ShowLocalized("Friend_FindFriendError_0");
            return;
        }
        _found = null; // no answer comes if nobody has the id
        RefreshSearchResult();
        PlayerInfoManager.Instance.RequestFindPlayer(id.ToUpperInvariant(), player =>
        {
            if (IsDestroyed || player == null)
                return;
            _found = player;
            RefreshSearchResult();
        }, "Friend_FindFriendError_1");
    }

    public void RefreshSearchResult()
    {
        Result.SetActive(_found != null);
        if (_found == null)
            return;
        UIHeadBoxItem.ShowAt(ref _head, HeadPoint)?.InitUI(_found, null);
        UserName.Content = _found.ShownName;
        UserID.Content = Localization.GetFact("Friend_FindFriendIdCommment", _found.UserId);
        FollowText.Content = Localization.GetText(FriendsDataMgr.Instance.CheckFriendStatuByIdByType(_found.UserId, FRIENDTYPE.Follow)
            ? "Friend_UnfollowFriendTitle" : "Friend_FllowsFriend");
    }

    public void ClearFilter() => SearchInputField.Text = "";

    public void Follow()
    {
        if (SelfPlayerInfo.IsSelf(_found!.UserId))
            UIPopupTips.ShowLocalized("Friend_FollowFriendIsMeslf");
        else
            FriendsDataMgr.Instance.OnFollowOrUnfollow(_found.UserId);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        MyUserID.Content = Localization.GetText("Friend_FindFriendPlayerId", SelfPlayerInfo.UserId);
        SearchInputField.OnChanged.Add(text => ClearFilterBtn.SetActive(text != ""));
        Follow(FriendsDataMgr.Instance.OnFriendDataChange, RefreshSearchResult);
    }

    protected override void OnVisable() => SearchInputField.Focus();
}
