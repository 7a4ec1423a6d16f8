/*
 * Shows the activity's uninvited friends in pages of six, with the number of accepted invitations
 * and the tasks. Begin goes back to the first page and requests the friends, and Show draws
 * whatever the activity holds from _first on. RefreshCallback moves _first forward and redraws, or
 * calls Begin once the list is used up.
 */
namespace Mirevo.Client.Economy;

/// <summary>Six friends at a time who could be invited, and what that brings.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallRealationshipStar")]
public class UIHallRealationshipStar : EventPage<CRealationshipStar>
{
    const int FriendsOfPage = 6;
    const string TurnKey = "RealationshipStarRefresh";
    const float TurnPause = 2000;

    public Text txtInvitedNum;
    public RealationshipStarView RealationshipStarView;
    public Node BackupFriends, goNothing;
    public ScrollViewFiller Tasks;
    public TaskRow Row;

    readonly List<RealationshipStarView> _friends = [];
    /// <summary>
    /// Index of the first friend on the page. It moves in steps of FriendsOfPage and goes back to 0
    /// in Begin.
    /// </summary>
    int _first;

    /// <summary>Turns to the next friends, and begins again after the last.</summary>
    public void RefreshCallback()
    {
        if (Activity is not { } activity)
            return;
        // While a request is running, the cooldown isn't consulted at all; both cases give the
        // same message.
        if (activity.IsRequesting || !Util.OperateCD.IsOperate(TurnKey, TurnPause))
            UIPopupTips.ShowLocalized("Activity_LuckyStar_RefreshLimit");
        else if (activity.UnRegFriendsList.Count <= FriendsOfPage)
            UIPopupTips.ShowLocalized("Activity_LuckyStar_NoMoreFriends");
        else
        {
            // With 14 friends, _first goes 0, 6, 12, and the last page has two. The next step, 18,
            // is past the end, so the list is requested again from 0.
            _first += FriendsOfPage;
            if (_first < activity.UnRegFriendsList.Count)
                Redraw();
            else
                Begin(activity); // others may have come
        }
    }

    /// <summary>What whoever accepts gets, without giving it.</summary>
    public void CheckGiftCallback() =>
        UIPopupAward.OnlyShow(CfgDataMgr.Instance.CommonCfgInfo?.InviteRegisterAwards ?? [],
            Localization.GetText("Activity_LuckyStar_AwardDes_Title"));

    protected override void Begin(CRealationshipStar activity)
    {
        _first = 0;
        activity.RequestUnRegFriends();
    }

    protected override void Show(CRealationshipStar activity)
    {
        // A list that has become shorter than _first gives an empty page instead of an error, and
        // goNothing appears.
        var shown = activity.UnRegFriendsList.Skip(_first).Take(FriendsOfPage).ToArray();
        _friends.ShowFor(shown, RealationshipStarView, BackupFriends, (card, friend) => card.Show(activity, friend));
        goNothing.SetActive(shown.Length == 0);
        txtInvitedNum.Content = Localization.GetText("Event_Accepted", activity.InviteSuccessCount);
        Tasks.Template = Row.Node;
        Tasks.ItemsParams = activity.Tasks.ToArray();
        Tasks.RefreshItems();
    }
}
