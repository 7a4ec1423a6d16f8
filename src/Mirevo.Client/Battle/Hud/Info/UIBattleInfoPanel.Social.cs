namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    public Button Button_Chat, Button_Friend, Button_WatchInvite;

    /// <summary>On the friends' button. Empty: nothing is counted in a match.</summary>
    public Text Text_FriendNum;

    /// <summary>There is something new in the chat.</summary>
    public Node RedPoint;

    /// <summary>What leads to other people; the chat alone.</summary>
    public Node Rect_ChatArrPoint, Rect_ChatPoint;

    /// <summary>Where voice chat has its buttons.</summary>
    public Node Rect_NVoiceBtns;

    /// <summary>Picture of the community whose room it is.</summary>
    public UINetImage PlatformLogo;

    void RegisterSocial()
    {
        Button_Chat.OnClick.Add(OnClickChat);
        Button_Friend.OnClick.Add(OnClickFriend);
        Button_WatchInvite.OnClick.Add(static () => FunctionSkip.OpenUI("UIPopupWorldInvite", INVITETYPE.InviteObserve));
        When(ChatMgr.Instance.RefreshRedPoint, RefreshChatRedPoint);
        When(FriendsDataMgr.Instance.OnFriendDataChange, FriendsDataMgr.Instance.SetCompetitor);
        RefreshChatRedPoint(EChatType.ALL);
    }

    /// <summary>Gifts are chosen in peace.</summary>
    /// <param name="isShown">Shows what the match has: only those on a server have somebody to talk to.</param>
    public void ShowSides(bool isShown)
    {
        if (BattleLogicHelper.CreateInfo is not { } match)
            return; // it ends
        Rect_ChatArrPoint.SetActive(isShown && !match.IsOfflineModel);
        Rect_WatchButtons.SetActive(isShown && match.IsWatch);
        ChessmanCountControlPoint.SetActive(isShown && !FobblesHelper.FobblesModeEnable);
    }

    void InstallSocial()
    {
        var match = BattleLogicHelper.CreateInfo!;
        Rect_NVoiceBtns.SetActive(match is { IsWatch: false, IsGuide: false, PvpMode: not PVPMODE.NewPlayer });
        Button_Friend.Interactable = !match.IsGuide;
        Text_FriendNum.Content = "";
        PlatformLogo.Node.SetActive(false);
        PlatformLogo.SetFixedCDNRes(match.CommunityLogoIcon, () => PlatformLogo.Node.SetActive(true));
        ChatMgr.Instance.ChatHistoryEvent?.Invoke();
        ChatMgr.Instance.ChatHistoryEvent = null;
    }

    void RefreshChatRedPoint(EChatType channel) => RedPoint.SetActive(ChatMgr.Instance.CheckIsShowRedPoint());

    void OnClickChat()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        FunctionSkip.OpenUI("UIChat", null);
        RedPoint.SetActive(false);
    }

    static void OnClickFriend()
    {
        AudioManager.PlayEffect("Sound/UI/General_Button_2");
        UIBattleFlashTips.MakeRoom();
        FunctionSkip.OpenUI("UIHallSocialPanel", UIBattleMirevoMode.Instance!.SocialPoint);
    }
}
