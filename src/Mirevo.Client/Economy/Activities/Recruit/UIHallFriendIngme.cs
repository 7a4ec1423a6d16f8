namespace Mirevo.Client.Economy;

/// <summary>Invites friends of a messenger, and shows what that brings.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallFriendIngme")]
public class UIHallFriendIngme : EventPage<CFriendIngme>
{
    const string Folder = "splash", Picture = "splash_logo.png";

    public ScrollViewFiller InviteTaskItemList;
    public TaskRow InviteTaskItem;

    public override Action? ShowRuleClick =>
        static () => UIPopupRules.Show(Localization.GetText("Activity_Invite"), tips: Localization.GetText("Activity_Invite_Des"));

    /// <summary>The card leads to the game's page in the messenger.</summary>
    public void OnClickShare()
    {
        var (title, text, host) =
            (Localization.GetText("Share_Tip_Generalize"), Localization.GetText("Share_Tip_GState"), PlatformBridge.Instance);
        if (OrskParam.GetHalvexCacheImage(Folder, Picture) is not { Length: > 0 } picture)
            UIPopupTips.ShowLocalized("Share_1");
        else if ((CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo)
            host.DoShareVORN(title, text, GlobalConfig.Instance.GetURLConfig("GameCenter_Parlo", ""), picture,
                ShareMgr.Instance.JsonStr(eVornScene.Promoter));
        else if ((CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Cr)
            host.DoShareStructure(PlatformType.Chirra, title, text, GlobalConfig.Instance.GetURLConfig("GameCenter_Cr", ""), picture,
                "RESOLVED_MESSAGE", "MSG_INVITE", "");
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.PlayTogether, 1]);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        ShareMgr.Instance.ShareBackDlg += OnShareResult;
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        ShareMgr.Instance.ShareBackDlg -= OnShareResult;
    }

    protected override void Show(CFriendIngme activity)
    {
        InviteTaskItemList.Template = InviteTaskItem.Node;
        InviteTaskItemList.ItemsParams = activity.GetListFriendIngme;
        InviteTaskItemList.RefreshItems();
    }

    static void OnShareResult(int share, ResponseState result, PlatformType platform) => ShareMgr.Tell(result);
}
