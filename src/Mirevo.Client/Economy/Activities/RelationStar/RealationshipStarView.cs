namespace Mirevo.Client.Economy;

/// <summary>A friend of a messenger who could be invited.</summary>
public class RealationshipStarView : Component
{
    const float HeadSize = .7f;

    public Node HeadPoint, InviteButton, HasInvited;
    public Text HalvexName;

    CRealationshipStar? _activity;
    RealationshipStarFriendInfo? _friend;
    UIHeadBoxItem? _head;

    public void Show(CRealationshipStar activity, RealationshipStarFriendInfo friend)
    {
        (_activity, _friend) = (activity, friend);
        HalvexName.Content = friend.NickName;
        InviteButton.SetActive(!friend.HasInvited);
        HasInvited.SetActive(friend.HasInvited);
        UIHeadBoxItem.ShowAt(ref _head, HeadPoint, HeadSize)?.InitUIByURL(friend.HeadIconUrl, null);
    }

    public void Invite() => UIPopupDialog.Confirm(Localization.GetText("Activity_LuckyStar_Invite_Tips_1"), () =>
    {
        if (_activity == null || _friend == null)
            return;
        var (title, text, picture, host) = (Localization.GetText("Share_Tip_Generalize"), Localization.GetText("Share_Tip_GState"),
            GlobalConfig.Instance.GetURLConfig("AppIcon", ""), PlatformBridge.Instance);
        var isSent = (CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo
            ? host.DoShareParloGameFriend(1, _friend.OpenID, title, text, GlobalConfig.Instance.GetURLConfig("GameCenter_Parlo", ""), picture, "previewText", "MSG_INVITE")
            : host.DoShareStructure(PlatformType.Chirra, title, text, GlobalConfig.Instance.GetURLConfig("GameCenter_Cr", ""), picture, "RESOLVED_MESSAGE", "MSG_INVITE", _friend.SOpenID);
        if (isSent)
            _activity.Invite(_friend);
        else
            UIPopupTips.ShowLocalized("Share_1");
    });
}
