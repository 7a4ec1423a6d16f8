/*
 * Shows an author's name, picture and follow state above a grid of maps. InitUI takes the author,
 * draws what is known already and asks MapPages for the next page. The ids it brings go to
 * WorkshopMgr, whose change signal runs ShowMaps, and that fills the grid from local data.
 * UpdataUI is also registered for the end of the scroll view, so the list grows page by page.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Who has made a map, with all other maps of that player.</summary>
public class UIHallAuthorMaps : UILink
{
    const int PageSize = 9;

    public ScrollViewFiller MapScrollView;
    public MapListItem MapListItem;
    public Text followTxt;
    public ScrollRoleText AuthorName;
    public Node HeadPoint, InfoBtn, FollowBtn;

    readonly MapPages _pages = new(PageSize);
    AuthorInfo _curPlayer = new();

    public override void Initialize()
    {
        MapListItem.Node.SetActive(false);
        MapLists.AtEnd(MapScrollView, UpdataUI);
        When(FriendsDataMgr.Instance.OnFriendDataChange, ShowFriendState);
        When(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, ShowMaps);
    }

    public void FollowAuthor() => FriendsDataMgr.Instance.OnFollowOrUnfollow(_curPlayer.PlayerId);

    public void InitUI(AuthorInfo arg)
    {
        // Compared before _curPlayer is replaced. Another author's ids must be gone before
        // ShowMaps runs, while the same author keeps the pages loaded so far.
        if (arg.PlayerId != _curPlayer.PlayerId)
            _pages.Clear();
        _curPlayer = arg;
        MapAuthor.Show(arg, HeadPoint, AuthorName, null);
        InfoBtn.SetActive(!MapAuthor.IsOfficial(arg));
        FollowBtn.SetActive(!MapAuthor.IsOfficial(arg));
        ShowFriendState();
        ShowMaps();
        UpdataUI();
    }

    public void ShowFriendState()
    {
        var friends = FriendsDataMgr.Instance;
        // A follow counts whether or not the other player follows back.
        var isFollowed = friends.CheckFriendStatuByIdByType(_curPlayer.PlayerId, FRIENDTYPE.FollowEachOther)
            || friends.CheckFriendStatuByIdByType(_curPlayer.PlayerId, FRIENDTYPE.Follow);
        followTxt.Content = Localization.GetText(isFollowed ? "Chat_UnFollow" : "Chat_Follow");
    }

    void UpdataUI() =>
        _pages.Next(SortWayType.CreateTime, "", _curPlayer.PlayerId, [],
            ids => WorkshopMgr.Instance.GetWorkshopMapBaseDataByIds(null, ids));

    void ShowMaps() =>
        MapLists.FillGrid(MapScrollView, MapListItem.Node, WorkshopMgr.Instance.GetLocalMapDatasByIds(_pages.Ids), _OnClickMapItem);

    public void OnClose()
    {
        // Shows the parent's first child instead, so this depends on the order of the nodes in the
        // template.
        Node.SetActive(false);
        Node.Parent!.Child(0).SetActive(true);
    }

    public void OnPlayerInfo()
    {
        if (PlayerInfoManager.Instance.GetPlayerInfo(_curPlayer.PlayerId) is { } player)
            UIHallMainPlayer.OpenUI(player);
    }

    void _OnClickMapItem(int mapId) => MapVisit.Open(mapId, new WorkshopUIContext(), this);
}
