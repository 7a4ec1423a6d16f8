/*
 * Shows a given list of invited friends with name and picture, or a notice if the list is empty.
 * Show opens the popup and fills its rows, and each InvitedFriend draws one friend.
 */
namespace Mirevo.Client.Economy;

/// <summary>Friends of a messenger whom the player has invited.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIPopupInvitedFriends")]
[Until(Stay.Page)]
public class UIPopupInvitedFriends : UIClosableMenu<UIPopupInvitedFriends>
{
    public Node Content, goNothing;
    public InvitedFriend HeadParent;

    readonly List<InvitedFriend> _rows = [];

    public static void Show(List<ParloOrCRInfo> friend)
    {
        ShowPopup();
        Instance.goNothing.SetActive(friend.Count == 0);
        Instance._rows.ShowFor(friend, Instance.HeadParent, Instance.Content, static (row, each) => row.Show(each));
    }
}

public class InvitedFriend : Component
{
    const float HeadSize = .7f;

    public Node HeadBox;
    public Text NickName;

    /// <summary>
    /// Kept between calls and passed by reference, so that a row shown again can use its head box
    /// once more.
    /// </summary>
    UIHeadBoxItem? _head;

    public void Show(ParloOrCRInfo friend)
    {
        NickName.Content = friend.nickName;
        UIHeadBoxItem.ShowAt(ref _head, HeadBox, HeadSize)?.InitUIByURL(friend.headIconUrlLarge, null);
    }
}
