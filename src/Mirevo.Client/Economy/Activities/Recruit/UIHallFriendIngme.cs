/*
 * Lists the tasks for inviting friends and starts the sharing. Show hands the sorted tasks to the
 * scroll view, and OnClickShare sends the invitation through ShareMgr.
 */
namespace Mirevo.Client.Economy;

/// <summary>Invites friends of a messenger, and shows what that brings.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallFriendIngme")]
public class UIHallFriendIngme : EventPage<CFriendIngme>
{
    public ScrollViewFiller InviteTaskItemList;
    public TaskRow InviteTaskItem;

    public override Action? ShowRuleClick =>
        static () => UIPopupRules.Show(Localization.GetText("Activity_Invite"), tips: Localization.GetText("Activity_Invite_Des"));

    /// <summary>The card leads to the game's page in the messenger.</summary>
    public void OnClickShare()
    {
        if (OrskParam.IsParloOrCRChannel)
            ShareMgr.Instance.RecommendGame("splash_logo.png", eVornScene.Promoter);
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.PlayTogether, 1]);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        // The outcome of a share arrives through this notice, not from the calls in OnClickShare,
        // so the player is told about it here.
        When(ShareMgr.Instance.ShareBackDlg, static (result, _) => ShareMgr.Tell(result));
    }

    protected override void Show(CFriendIngme activity)
    {
        InviteTaskItemList.Template = InviteTaskItem.Node;
        // The getter sorts anew at each call, so tasks whose award has become ready move when the
        // page is shown again.
        InviteTaskItemList.ItemsParams = activity.GetListFriendIngme;
        InviteTaskItemList.RefreshItems();
    }
}
