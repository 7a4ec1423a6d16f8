/*
 * Opens and closes the side menu of a match and keeps its buttons in step with the match. Show
 * brings up the single instance, and Open reads the match state into labels and buttons; Hide
 * plays the way out and gives up the back key. A touch is judged in two steps: the press notes
 * whether it fell outside Content, and the release then hides the menu. Open calls both pause
 * methods, and the battle screen calls the first one too when it starts in a paused match.
 */
namespace Mirevo.Client.Battle;

/// <summary>Comes in from the side: settings, picture book, pause, and the ways out of the match.</summary>
[ResourceConfig("UI/Templates/Battle/UIBattleMenu"), Until(Stay.Battle)]
public partial class UIBattleMenu : UIMenu<UIBattleMenu>
{
    const int UpdateOrder = 1000;

    public Animator Anim;

    /// <summary>Presses anywhere else close the menu.</summary>
    public RectNode Content;
    public Button Button_Setting, Button_Book, Button_Surrender, Button_Pause, Button_Resume;

    /// <summary>Hidden: nothing is downloaded during a match.</summary>
    public Button Button_IncrementUpdate;

    public Node Obj_PauseEnable, Obj_PauseDisable;
    public Text Text_PauseCD, Text_ResumeCD, Text_SurrenderText;

    /// <summary>Leave or give up.</summary>
    public UIImageSwitch ImageSwitch_Surrender;

    /// <summary>
    /// Settled at the press and used up at the release, so a touch that began while the menu was
    /// closed can't close it, even if it opened it.
    /// </summary>
    bool _isClickClose;

    public bool IsOpen { get; private set; }

    /// <summary>The first round in which a player may give up.</summary>
    public static int GetSurrenderRound => MatchRules.Game.min_surrender_round;

    public static void Show()
    {
        ShowPopup();
        if (HasInstance)
            Instance.Open();
    }

    public static void Hide()
    {
        if (!HasInstance || !Instance.IsOpen)
            return;
        // Cleared at once, not when the animation ends: a second Hide for the same touch, by a
        // button and by the release, stops at the check above.
        Instance.IsOpen = false;
        BackKey.Remove(Hide);
        Instance.Anim.DoPlay("Hide");
        AudioManager.PlayEffect("Sound/UI/SideBar_RollBack");
    }

    /// <summary>Pausing is only for rooms.</summary>
    public void UpdatePauseStatusChange(bool isGameSuspend)
    {
        // Without match data the pattern fails and both buttons are hidden. Where pausing is
        // allowed, exactly one of the two shows.
        var isAllowed = BattleLogicHelper.CreateInfo is { IsGamePauseAndResumeable: true };
        Button_Pause.Node.SetActive(isAllowed && !isGameSuspend);
        Button_Resume.Node.SetActive(isAllowed && isGameSuspend);
    }

    /// <param name="suspendRemainCD">Seconds until the player may pause again.</param>
    public void SuspendLeftTimeUpdate(float suspendRemainCD)
    {
        // Fractions are cut off: 3.7 counts as 3, and 0.9 as 0, which already hides the countdown
        // and shows the pause as available.
        var seconds = (int)suspendRemainCD;
        var time = Utility.GetCountDownHourStr(Math.Max(0, seconds));
        foreach (var label in (ReadOnlySpan<Text>)[Text_PauseCD, Text_ResumeCD])
        {
            label.Node.SetActive(seconds > 0);
            label.Content = time;
        }
        Obj_PauseEnable.SetActive(seconds <= 0);
        Obj_PauseDisable.SetActive(seconds > 0);
    }

    public void OnClickSetting()
    {
        UIBattleSettings.OpenUI();
        Hide();
    }

    public void OnClickBook()
    {
        UIBattlePicBook.OpenUI(AttachTab.UIPicBookBattleHero);
        Hide();
    }

    public void OnCickIncrementUpdate() => UIIncrementalDialog.ShowDialogOrder(UpdateOrder);

    protected override void OnInitialize()
    {
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
    }

    /// <summary>
    /// Covers a window that is destroyed while open, when Hide has not taken itself off the back
    /// key.
    /// </summary>
    protected override void OnUninitialize() => BackKey.Remove(Hide);

    void Open()
    {
        IsOpen = true;
        BackKey.Add(Hide);
        Anim.DoPlay("Show");
        AudioManager.PlayEffect("Sound/UI/SideBar_RollOut");
        var (match, round) = (BattleLogicHelper.CreateInfo!, BattleLogicHelper.Context.currentRound);
        // Spectators, and matches without a local player, only get the wording for leaving. For
        // others one of three is enough: a match for new players, a late enough round, or a room
        // that can be paused.
        var mayGiveUp = !match.IsWatch && BattleLogicHelper.HostPlayer != null
            && (match.PvpMode == PVPMODE.NewPlayer || round >= GetSurrenderRound || match.IsGamePauseAndResumeable);
        Text_SurrenderText.Content = Localization.GetText(mayGiveUp ? "Setting_Surrender" : "Setting_LeaveBattle");
        ImageSwitch_Surrender.SetImage(mayGiveUp ? 1 : 0);
        Button_Surrender.Node.SetActive(match.IsWatch || !match.IsTournamentRoom || round > GetSurrenderRound);
        UpdatePauseStatusChange(MatchRules.Game.suspend);
        SuspendLeftTimeUpdate(BattleLogicHelper.HostPlayer?.playerCPPCore.current_suspend_remain_CD ?? 0);
    }

    /// <summary>Buttons close the menu too.</summary>
    void OnTouchDown() => _isClickClose = IsOpen && InputListenerManager.Instance.GetSelectObject(typeof(RectNode)) != Content;

    void OnTouchUp()
    {
        if (_isClickClose)
            Hide();
        _isClickClose = false;
    }
}
