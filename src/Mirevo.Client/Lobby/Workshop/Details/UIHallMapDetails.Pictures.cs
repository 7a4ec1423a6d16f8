/*
 * Builds a page for each picture address from a copy of NetImage, and ties pages and points
 * together in both directions: a turned page marks its point through RefreshPoint, and a chosen
 * point calls MoveToIndex. The friend list is replaced as a whole by UpdataFriendList.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The map's pictures, and the friends who have played it.</summary>
public partial class UIHallMapDetails
{
    public UINetRawImage NetImage;
    public ScrollViewPage HorizontalPage;
    public PagePoint CarouselPoint;
    public Node Left, Right;
    public ScrollViewFiller FriendScrollView;
    public MapFriendInfo MapFriendInfo;
    public Node NoFriends;

    /// <summary>
    /// Lets MovetoIndex wrap around: with 4 pictures, a step back from 0 gives (0 - 1 + 4) % 4 = 3.
    /// </summary>
    int _pictureCount;

    void ShowPictures(string[] addresses)
    {
        Utility.RemoveAllChild(HorizontalPage.Node);
        _pictureCount = addresses.Length;
        var hasSeveral = addresses.Length > 1;
        HorizontalPage.mDrag = hasSeveral;
        Left.SetActive(hasSeveral);
        Right.SetActive(hasSeveral);
        CarouselPoint.Node.SetActive(hasSeveral);
        foreach (var address in addresses)
        {
            var picture = NetImage.Node.Copy(HorizontalPage.Node);
            // The template was hidden at the start, so its copy has to be switched on.
            picture.SetActive(true);
            MapCover.Show(picture.Get<UINetRawImage>()!, address);
        }
        if (addresses.Length == 0)
            return;
        HorizontalPage.SetChangeCallback(RefreshPoint);
        CarouselPoint.InitUI(addresses.Length, HorizontalPage.MoveToIndex);
        // Marks the first point by hand, since no page has been turned yet.
        RefreshPoint(0);
    }

    void RefreshPoint(int index) => CarouselPoint.RefreshInfo(index);

    /// <summary>Behind the last picture comes the first one.</summary>
    void MovetoIndex(int index) => HorizontalPage.MoveToIndex((HorizontalPage.CurrentIndex + index + _pictureCount) % _pictureCount);

    void UpdataFriendList(IReadOnlyList<VisitMapPlayer> players)
    {
        NoFriends.SetActive(players.Count == 0);
        (FriendScrollView.Template, FriendScrollView.ItemsParams) = (MapFriendInfo.Node, players.ToList());
        FriendScrollView.RefreshItems();
    }
}
