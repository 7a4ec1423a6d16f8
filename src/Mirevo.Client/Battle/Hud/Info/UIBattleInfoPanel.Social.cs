namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    public Button Button_Chat, Button_Friend;

    /// <summary>There is something new in the chat.</summary>
    public Node RedPoint;

    /// <summary>For who watches: what happens flies over the table, and what the players say.</summary>
    public Button Button_WatchBarrage, Button_SetBattleBarrage;
    public UIImageSwitch ImageSwitch_WatchBarrage, ImageSwitch_BattleBarrage;

    void RegisterSocial()
    {
        Button_Chat.OnClick.Add(static () => UIChat.OpenUI());
        Button_Friend.OnClick.Add(static () =>
        {
            AudioManager.PlayEffect("Sound/UI/General_Button_2");
            UIHallSocialPanel.OpenUI(UIBattleMirevoMode.Instance!.SocialPoint);
        });
        Button_WatchBarrage.OnClick.Add(OnClickAllBarrageBtn);
        Button_SetBattleBarrage.OnClick.Add(OnClickSetBattleBarrageBtn);
        When(ChatMgr.Instance.RefreshRedPoint, RefreshChatRedPoint);
        RefreshChatRedPoint(EChatType.ALL);
    }

    /// <summary>Only matches on a server have somebody to talk to.</summary>
    void InstallSocial()
    {
        var match = BattleLogicHelper.CreateInfo!;
        Button_Chat.Node.SetActive(!match.IsOfflineModel);
        Button_Friend.Node.SetActive(!match.IsOfflineModel);
        Button_WatchBarrage.Node.SetActive(match.IsWatch);
        Button_SetBattleBarrage.Node.SetActive(match.IsWatch);
        FreshBarrageBtnState();
    }

    void FreshBarrageBtnState()
    {
        ImageSwitch_WatchBarrage.SetImage(GameSettings.Instance.allBullet ? 0 : 1);
        ImageSwitch_BattleBarrage.SetImage(GameSettings.Instance.fightBullet ? 0 : 1);
    }

    void RefreshChatRedPoint(EChatType channel) => RedPoint.SetActive(ChatMgr.Instance.CheckIsShowRedPoint());

    void OnClickAllBarrageBtn()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        var isOn = GameSettings.Instance.allBullet = !GameSettings.Instance.allBullet;
        FreshBarrageBtnState();
        UIPopupTips.ShowLocalized(isOn ? "Spectator_Live_Comments_1" : "Spectator_Live_Comments_2");
    }

    void OnClickSetBattleBarrageBtn()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        var isOn = GameSettings.Instance.fightBullet = !GameSettings.Instance.fightBullet;
        FreshBarrageBtnState();
        UIPopupTips.ShowLocalized(isOn ? "BattelBarrage_Show_Tips" : "BattelBarrage_Hide_Tips");
    }
}
