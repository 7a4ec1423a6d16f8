/*
 * Serves as either a group title or a friend in the scrolled list. SetFillParam decides by the
 * entry and shows only the matching half; a click on a title goes back to the panel with the
 * stored group.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A row of the friends panel.</summary>
public class SocialRow : UILink, IScrollViewFillItem
{
    public Node Title, NewFans;
    public RectNode FoldIcon;
    public Text TitleText;
    public FriendItemView Friend;

    GroupType _group;

    public void OnClick() => UIHallSocialPanel.Instance.OnExpandClicked(_group);

    public void SetFillParam(object? p, int idx)
    {
        // Any other parameter leaves the row unchanged.
        if (p is not SocialEntry entry)
            return;
        _group = entry.Group;
        // An empty user id marks a title.
        var isTitle = entry.UserId == "";
        Title.SetActive(isTitle);
        Friend.Node.SetActive(!isTitle);
        if (!isTitle)
        {
            Friend.RefreshByUserID(entry.UserId, entry.Group);
            return;
        }
        TitleText.Content = entry.Title;
        // An open group turns the icon by -90 degrees, a closed one leaves it at 0.
        FoldIcon.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, entry.IsOpen ? -MathF.PI / 2 : 0);
        // Set for each title, so a reused row doesn't keep the mark of the fans group.
        NewFans.SetActive(entry.Group == GroupType.Fans && FriendsDataMgr.Instance.CheckHasNewId(FRIENDTYPE.Fans));
    }
}
