namespace Mirevo.Client.Battle;

/// <summary>For who watches a match: the way out, and which comments fly over the table.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/WatchButtons")]
public class WatchButtons : TemplateInstance<WatchButtons>
{
    /// <summary>Milliseconds in which the switches come and go.</summary>
    const int FoldTime = 200;

    public Button Button_LeaveWatch;

    /// <summary>Puts the switches away.</summary>
    public Button Button_UnflodBtn;
    public Animator UnflodAnim;

    /// <summary>Whether there are any comments, whatever kinds the player wants.</summary>
    public Button Button_WatchBarrage;
    public UIImageSwitch ImageSwitch_AllBarrage;
    public Text Text_AllBarrage;

    /// <summary>Those of the players, of other watchers, and between two people.</summary>
    public Button Button_SetBattleBarrage, Button_SetWatchBarrage, Button_SetPrivateWatchBarrage;
    public UIImageSwitch ImageSwitch_BattleBarrage, ImageSwitch_WatchBarrage, ImageSwitch_PrivateBarrage;

    bool _isUnfolded = true;

    static GameSettings Settings => GameSettings.Instance;

    static bool HasComments =>
        Settings.allBullet && (Settings.fightBullet || Settings.spectatorBullet != 0 || Settings.privateBullet);

    public static void AskToStopWatching() =>
        UIPopupDialog.Confirm(Localization.GetText("UIBattle_Info_22"), static () => BattleState2.Instance.WatchPlayerLeaveBattle(),
            yes: "Battle_GuideFinish_2", no: "Battle_GuideFinish_3");

    public override void OnTemplateWake()
    {
        OnPress(Button_LeaveWatch, AskToStopWatching);
        OnPress(Button_WatchBarrage, TurnAll);
        OnSwitch(Button_SetBattleBarrage, "BattelBarrage", static () => Settings.fightBullet = !Settings.fightBullet);
        OnSwitch(Button_SetWatchBarrage, "WatchBarrage",
            static () => (Settings.spectatorBullet = Settings.spectatorBullet == 0 ? (int)GameSettings.SpectatorBullet.All : 0) != 0);
        OnSwitch(Button_SetPrivateWatchBarrage, "PrivateBarrage", static () => Settings.privateBullet = !Settings.privateBullet);
        Button_UnflodBtn.OnClick.Add(OnClickUnflodBtn);
        FreshBarrageBtnState();
    }

    void FreshBarrageBtnState()
    {
        ImageSwitch_BattleBarrage.SetImage(Settings.fightBullet ? 0 : 1);
        ImageSwitch_WatchBarrage.SetImage(Settings.spectatorBullet != 0 ? 0 : 1);
        ImageSwitch_PrivateBarrage.SetImage(Settings.privateBullet ? 0 : 1);
        ImageSwitch_AllBarrage.SetImage(HasComments ? 0 : 1);
        Text_AllBarrage.Content = Localization.GetText(HasComments ? "Spectator_Live_Comments_1" : "Spectator_Live_Comments_2");
    }

    /// <summary>Whoever wants comments and has chosen no kind gets those on the match.</summary>
    static void TurnAll()
    {
        Settings.allBullet = !HasComments;
        if (Settings.allBullet && !HasComments)
            (Settings.fightBullet, Settings.spectatorBullet) = (true, (int)GameSettings.SpectatorBullet.All);
    }

    void OnPress(Button button, Action act) => button.OnClick.Add(() =>
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        act();
        FreshBarrageBtnState();
    });

    /// <param name="text">Begins the keys of what it says.</param>
    /// <param name="turn">Returns whether it is on now.</param>
    void OnSwitch(Button button, string text, Func<bool> turn) =>
        OnPress(button, () =>
        {
            var isOn = turn();
            Settings.allBullet |= isOn;
            UIPopupTips.ShowLocalized(text + (isOn ? "_Show_Tips" : "_Hide_Tips"));
        });

    void OnClickUnflodBtn()
    {
        if (!Util.OperateCD.IsOperate(nameof(UnflodAnim), FoldTime))
            return;
        _isUnfolded = !_isUnfolded;
        UnflodAnim.DoPlay(_isUnfolded ? "Show" : "Hide");
    }
}
