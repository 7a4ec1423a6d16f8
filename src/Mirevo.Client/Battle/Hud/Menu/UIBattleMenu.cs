namespace Mirevo.Client.Battle;

/// <summary>Comes in from the side: settings, picture book, pause, and the ways out of the match.</summary>
[ResourceConfig("UI/Templates/Battle/UIBattleMenu"), Until(Stay.Battle)]
public partial class UIBattleMenu : UIMenu<UIBattleMenu>
{
    public Animator Anim;

    /// <summary>Presses outside close the menu.</summary>
    public RectNode Content;
    public Button Button_Setting, Button_Book, Button_Surrender, Button_Pause, Button_Resume;
    public Node Obj_PauseEnable, Obj_PauseDisable;
    public Text Text_PauseCD, Text_ResumeCD, Text_SurrenderText;

    /// <summary>Leave or give up.</summary>
    public UIImageSwitch ImageSwitch_Surrender;

    bool _isClickClose;

    public bool IsOpen { get; private set; }

    /// <summary>The first round in which a player may give up.</summary>
    public static int GetSurrenderRound => BattleLogicHelper.GameData.min_surrender_round;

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
        Instance.IsOpen = false;
        BackKey.Remove(Hide);
        Instance.Anim.DoPlay("Hide");
        AudioManager.PlayEffect("Sound/UI/SideBar_RollBack");
    }

    /// <summary>Pausing is only for rooms.</summary>
    public void UpdatePauseStatusChange(bool isGameSuspend)
    {
        var isAllowed = BattleLogicHelper.CreateInfo is { IsGamePauseAndResumeable: true };
        Button_Pause.Node.SetActive(isAllowed && !isGameSuspend);
        Button_Resume.Node.SetActive(isAllowed && isGameSuspend);
    }

    /// <param name="suspendRemainCD">Seconds until the player may pause again.</param>
    public void SuspendLeftTimeUpdate(float suspendRemainCD)
    {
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

    protected override void OnInitialize()
    {
        Button_Setting.OnClick.Add(() => Leave(UIBattleSettings.OpenUI));
        Button_Book.OnClick.Add(() => Leave(static () => UIBattlePicBook.OpenUI(AttachTab.UIPicBookBattleHero)));
        Button_Surrender.OnClick.Add(OnClickLeave);
        Button_Pause.OnClick.Add(OnClickPauseGame);
        Button_Resume.OnClick.Add(OnClickResumeGame);
        SuspendLeftTimeUpdate(0);
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
    }

    protected override void OnUninitialize() => BackKey.Remove(Hide);

    static void Leave(Action open)
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        open();
        Hide();
    }

    void Open()
    {
        IsOpen = true;
        BackKey.Add(Hide);
        Anim.DoPlay("Show");
        AudioManager.PlayEffect("Sound/UI/SideBar_RollOut");
        var (match, round) = (BattleLogicHelper.CreateInfo!, BattleLogicHelper.Context.currentRound);
        var mayGiveUp = !match.IsWatch && (match.PvpMode == PVPMODE.NewPlayer || round >= GetSurrenderRound || match.IsGamePauseAndResumeable);
        Text_SurrenderText.Content = Localization.GetText(mayGiveUp ? "Setting_Surrender" : "Setting_LeaveBattle");
        ImageSwitch_Surrender.SetImage(mayGiveUp ? 1 : 0);
        Button_Surrender.Node.SetActive(match.IsWatch || !match.IsTournamentRoom || round > GetSurrenderRound);
        UpdatePauseStatusChange(BattleLogicHelper.GameData.suspend);
    }

    void OnTouchDown() => _isClickClose = IsOpen && InputListenerManager.Instance.GetSelectObject(typeof(RectNode))?.IsSelfOrBelow(Content) != true;

    void OnTouchUp()
    {
        if (_isClickClose)
            Hide();
        _isClickClose = false;
    }
}
