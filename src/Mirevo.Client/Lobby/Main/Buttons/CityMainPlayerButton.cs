namespace Mirevo.Client.Lobby;

/// <summary>Shows the player's portrait, name, level and exp, and opens the profile.</summary>
public class CityMainPlayerButton : UILink
{
    Node? headPoint;
    TextGraphic? txtLv;
    ScrollRoleText? txtName;
    Slider? slider;
    UIHeadBoxItem? uIHeadBoxItem;

    public override void Initialize()
    {
        headPoint = Get("headPoint");
        Get("goRedPoint")?.SetActive(false);
        (txtLv, txtName) = (Get("txtLv")?.Get<TextGraphic>(), Get("txtName")?.Get<ScrollRoleText>());
        slider = Get("Slider")?.Get<Slider>();
        AddClickEvent("btnPlayer", OpenProfile);
    }

    protected override void HookEnable()
    {
        var player = SelfPlayerInfo.PlayerInfo;
        if (uIHeadBoxItem == null && headPoint != null)
        {
            uIHeadBoxItem = UIBattleHelper.GetUIHeadBoxItem();
            uIHeadBoxItem?.Node.ResetTransfrom(headPoint);
        }
        uIHeadBoxItem?.InitUI(player, OpenProfile);
        txtName?.SetText(player.UserName);
        ShowLevel(player);
    }

    static void OpenProfile() => UIHallMainPlayer.OpenUI(SelfPlayerInfo.PlayerInfo);

    void ShowLevel(PlayerInfo player)
    {
        if (player.IsMaxLv)
        {
            slider?.SetValue(1, notify: false);
            Say(Localization.GetText("MainPlayer_25"));
            return;
        }
        Say(Localization.GetText("Team_26", player.Level));
        if (CfgDataMgr.Instance.GetAccountLevelData(player.Level) is { } level)
            slider?.SetValue(level.NeedExp == 0 ? 0 : (float)player.CurExp / level.NeedExp, notify: false);

        void Say(string text)
        {
            if (txtLv != null)
                txtLv.Content = text;
        }
    }
}
