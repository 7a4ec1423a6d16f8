namespace Mirevo.Client.Battle;

/// <summary>What leads to other people during a match.</summary>
sealed class SocialButtons(UIBattleInfoPanel hud)
{
    public void Register()
    {
        hud.Button_Chat.OnClick.Add(OnClickChat);
        hud.Button_Friend.OnClick.Add(OnClickFriend);
        hud.Button_WatchInvite.OnClick.Add(static () => FunctionSkip.OpenUI("UIPopupWorldInvite", INVITETYPE.InviteObserve));
        ShowNews();
    }

    public void Begin()
    {
        var match = BattleLogicHelper.CreateInfo!;
        hud.Rect_NVoiceBtns.SetActive(match is { IsWatch: false, IsGuide: false, PvpMode: not PVPMODE.NewPlayer });
        hud.Button_Friend.Interactable = !match.IsGuide;
        hud.Text_FriendNum.Content = "";
        hud.PlatformLogo.Node.SetActive(false);
        hud.PlatformLogo.SetFixedCDNRes(match.CommunityLogoIcon, () => hud.PlatformLogo.Node.SetActive(true));
        ChatMgr.Instance.ChatHistoryEvent?.Invoke();
        ChatMgr.Instance.ChatHistoryEvent = null;
    }

    /// <summary>The voice buttons lie where pieces are sold and items are given.</summary>
    public void ShowVoices() => hud.Rect_NVoiceBtns.GetOrAdd<CanvasGroup>().Alpha =
        UIBattleSellArea.Instance is { IsOpenSellArea: true, IsShowInLeft: true }
        || UIBattleGiveEquipArea.Instance is { IsOpenGiveArea: true } ? 0 : 1;

    public void ShowNews() => hud.RedPoint.SetActive(ChatMgr.Instance.CheckIsShowRedPoint());

    void OnClickChat()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        FunctionSkip.OpenUI("UIChat", null);
        hud.RedPoint.SetActive(false);
    }

    static void OnClickFriend()
    {
        AudioManager.PlayEffect("Sound/UI/General_Button_2");
        FunctionSkip.OpenUI("UIHallSocialPanel", UIBattleMirevoMode.Instance!.SocialPoint);
    }
}
