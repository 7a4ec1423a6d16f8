namespace Mirevo.Client.Lobby;

/// <summary>Shows the player's portrait, name, level and exp, and opens the profile.</summary>
public class CityMainPlayerButton : UILink
{
    [Authored] Node _headPoint;
    [Authored] TextGraphic _txtLv;
    [Authored] ScrollRoleText _txtName;
    [Authored] Slider _slider;
    UIHeadBoxItem? _uIHeadBoxItem;

    public static void OpenProfile() => UIHallMainPlayer.OpenUI(SelfPlayerInfo.PlayerInfo);

    /// <summary>After a lost connection the player may have another level.</summary>
    protected override void HookEnable() => Follow(BagDataMgr.Instance.LoginDlg, Show);

    void Show()
    {
        var player = SelfPlayerInfo.PlayerInfo;
        UIHeadBoxItem.ShowAt(ref _uIHeadBoxItem, _headPoint)?.InitUI(player, OpenProfile);
        _txtName.SetText(player.UserName);
        ShowLevel(player);
    }

    void ShowLevel(PlayerInfo player)
    {
        if (player.IsMaxLv)
        {
            _slider.SetValue(1, notify: false);
            Say(Localization.GetText("MainPlayer_25"));
            return;
        }
        Say(Localization.GetText("Team_26", player.Level));
        if (CfgDataMgr.Instance.GetAccountLevelData(player.Level) is { } level)
            _slider.SetValue(level.NeedExp == 0 ? 0 : (float)player.CurExp / level.NeedExp, notify: false);

        void Say(string text)
        {
            _txtLv.Content = text;
        }
    }
}
