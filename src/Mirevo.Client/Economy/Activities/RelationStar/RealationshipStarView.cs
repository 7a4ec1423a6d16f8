/*
 * Shows one friend on a card and carries an invitation through to its result. Show fills the card
 * and keeps the activity and friend. Invite asks the player to confirm, remembers the friend and
 * starts the share through Send. The result comes back to OnShareResult through the hook on
 * ShareBackDlg, and only a success reaches the activity's Invite.
 */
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

    /// <summary>Whose card is on its way. They count as invited once it is out.</summary>
    RealationshipStarFriendInfo? _invited;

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
        if (_friend is not { } friend)
            return;
        // Set before sending, because the result tells only the outcome and the platform, not the
        // friend. The card may show somebody else by then.
        _invited = friend;
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.RelationChain, 1]);
        // A share that doesn't start takes the same path as a failed one, which also clears
        // _invited.
        if (!Send(friend))
            OnShareResult(ResponseState.Fail, default);
    });

    protected override void HookEnable() => When(ShareMgr.Instance.ShareBackDlg, OnShareResult);

    static bool Send(RealationshipStarFriendInfo friend)
    {
        var (title, text, picture, host) = (Localization.GetText("Share_Tip_Generalize"), Localization.GetText("Share_Tip_GState"),
            GlobalConfig.Instance.GetURLConfig("AppIcon", ""), PlatformBridge.Instance);
        // Parlo addresses the friend by OpenID, every other channel by SOpenID.
        return (CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo
            ? host.DoShareParloGameFriend(1, friend.OpenID, title, text, GlobalConfig.Instance.GetURLConfig("GameCenter_Parlo", ""),
                picture, "previewText", "MSG_INVITE")
            : host.DoShareStructure(PlatformType.Chirra, title, text, GlobalConfig.Instance.GetURLConfig("GameCenter_Cr", ""), picture,
                "RESOLVED_MESSAGE", "MSG_INVITE", friend.SOpenID);
    }

    void OnShareResult(ResponseState result, PlatformType platform)
    {
        // The hook also hears shares that this card didn't start; without a friend waiting they
        // are ignored.
        if (_invited is not { } friend)
            return;
        _invited = null;
        ShareMgr.Tell(result);
        if (result == ResponseState.Success)
            _activity?.Invite(friend);
    }
}
