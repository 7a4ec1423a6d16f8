namespace Mirevo.Client.Lobby;

/// <summary>The start button with the selected mode. During matchmaking it shows the waiting time.</summary>
public partial class UICityStartChess : Component
{
    const float TimerInterval = 1000;

    /// <summary>The main screen takes half of it to appear.</summary>
    const float WakeTime = 1;

    [Authored] TextGraphic _textCandyComment, _textName, _txtTime, _txtExpectTime, _txtUnlock;
    [Authored] ScrollText _txtModeName;
    [Authored] Node _cityMatchingTimer, _buttonClick, _modeRedPointObj, _unlockModeEffect;
    [Authored] RectNode _cityMode;
    [Authored] GrayGraphics _cityCreateRoomBtn, _txtName;

    /// <summary>When matchmaking started, in seconds since program start. The next field is the expected duration, or 0.</summary>
    float _startMatchTime;
    int _expectTime;

    static double _wakesAt;

    static bool IsCaptainOrAlone => !TeamManager.Instance.HasTeam || TeamManager.Instance.IsCaptain(SelfPlayerInfo.UserId);

    /// <summary>World position of the mode selection, the target of the unlock animation.</summary>
    /// <param name="arrived">Call when the animation arrives, to highlight the target.</param>
    public Vector3 GetUnlockModePos(out Action arrived)
    {
        // custom rooms have a button of their own
        arrived = () => _unlockModeEffect.SetActive(ModeMgr.Instance.ModeViewUnlockMode is not [PVPMODE.Custom]);
        return _cityMode.Position;
    }

    /// <summary>It lies where the results had their way on: a second click there must not start a match.</summary>
    public static void WakeLate() => _wakesAt = Time.UnscaledNow + WakeTime;

    /// <summary>Escape gets here, too, when a match was found. Then nobody means the search behind it.</summary>
    public void CancelMatch()
    {
        if (!UIHallMatch.HasInstance && !UIHallMatching.HasInstance)
            CMatch.ReqCancelMatch();
    }

    public void ChooseMode()
    {
        _unlockModeEffect.SetActive(false);
        UIHallSelectMode.OpenUI(false);
    }

    protected override void HookWake()
    {
        _unlockModeEffect.SetActive(false);
        When(TeamManager.Instance.RefreshTeamStatus, UpdateUI);
        When(ModeMgr.Instance.PvpTypeChangeCallback, UpdateUI);
        When(ModeMgr.Instance.OnModeChange, UpdateUI);
        When(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, UpdateUI);
        When(CMatch.MatchActionState, OnMatchAction);
    }

    protected override void HookEnable()
    {
        UpdateUI();
        var sleep = (float)(_wakesAt - Time.UnscaledNow);
        Node.GetOrAdd<CanvasGroup>().BlocksHits = sleep <= 0;
        if (sleep > 0)
            CallLater(Wake, sleep);
    }

    protected override void HookUpdate()
    {
        if (_expectTime == 0 || !Util.OperateCD.IsOperate("UpdateMatchingTimer", TimerInterval))
            return;
        if (UIHallMatch.HasInstance)
        {
            _startMatchTime++; // the time while the player is asked doesn't count as waiting
            return;
        }
        _txtTime.Content = Clock(Math.Max(0, (int)(Time.Real - _startMatchTime)));
        _txtExpectTime.Content = $"{Localization.GetText("Commen_MatchTitle")} {Clock(_expectTime)}";
    }

    void Wake() => Node.Get<CanvasGroup>()!.BlocksHits = true;

    void UpdateUI()
    {
        var candy = SelfPlayerInfo.playerProperty;
        _textCandyComment.Content = Localization.GetText("HallCandy_Comment", candy.GetProperty(PropertyType.PROPERTY_WEEKCANDYCOUNT),
            candy.GetProperty(PropertyType.PROPERTY_MAXWEEKCANDYCOUNT));
        var isMatching = CMatch.ExpectSec > 0;
        (_startMatchTime, _expectTime) = isMatching ? (CMatch.StartMatchingTime, CMatch.ExpectSec) : (0, 0);
        InitMode(isMatching);
        _textName.Content = Localization.GetText(ModeMgr.Instance.CurrentPvpType == ePvpType.Tournament ? "Tournament_StartChess_UIButton"
            : IsCaptainOrAlone ? "Hall_StartChess"
            : TeamManager.Instance.IsReady(SelfPlayerInfo.UserId) ? "Hall_ReadyCancel"
            : "Hall_Ready");
    }

    void InitMode(bool matching)
    {
        var modes = ModeMgr.Instance;
        var hasRooms = modes.CheckModeLvUnlock(PVPMODE.Custom, out var level);
        _cityCreateRoomBtn.SetGray(matching || !hasRooms);
        _txtName.SetGray(matching || !hasRooms);
        _txtUnlock.Node.SetActive(!hasRooms);
        _txtUnlock.Content = Localization.GetText("Mode_Tips_6_short", level);
        _cityMode.Get<GrayGraphics>()!.SetGray(matching);
        _cityMode.Get<Button>()!.Interactable = !matching;
        _modeRedPointObj.SetActive(modes.IsShowModeRed || modes.CheckMeleeTaskIsFinish() && !SelfPlayerInfo.MeleeIsAlreadyGet);
        _cityMatchingTimer.SetActive(matching);
        _buttonClick.SetActive(!matching);
        _txtModeName.SetText(ModeName());
        _txtModeName.Focus(true);
    }

    static string ModeName()
    {
        if (CMatch.Mode == PVPMODE.Melee)
            return Localization.GetText($"Mode_Type_{(int)PVPMODE.Melee}");
        switch (ModeMgr.Instance.CurrentPvpType)
        {
            case ePvpType.Workshop:
                var map = WorkshopMgr.Instance.CurMapId is var id and not 0
                    ? WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(id, true) : null;
                return map is { Name.Length: > 0 }
                    ? WorkshopUtility.NameOf(map, WorkshopMgr.Instance.CurSubMapId) : Localization.GetText("Workshop_Chat_UIContent_1");
            case ePvpType.Tournament when TournamentMgr.Instance.GetTournamentPackInfoById(
                TournamentMgr.Instance.CurTournamentIdInMode) is { } tournament:
                return tournament.TournamentSampleName;
            default:
                return Localization.GetText($"Mode_Type_{(int)ModeMgr.Instance.CurrentMode}");
        }
    }

    void OnMatchAction(float start, int expected)
    {
        (_startMatchTime, _expectTime) = (start, expected);
        InitMode(expected > 0);
    }

    static string Clock(int seconds) => $"{seconds / 60:D2}:{seconds % 60:D2}";
}
