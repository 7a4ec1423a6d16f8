namespace Mirevo.Client.Lobby;

/// <summary>The start button with the selected mode. During matchmaking it shows the waiting time.</summary>
public partial class UICityStartChess : Component
{
    const float TimerInterval = 1000;

    TextGraphic? _textCandyComment, _textName, _txtTime, _txtExpectTime, _txtSimple;
    ScrollText? _txtModeName;
    Node? _timer, _start, _modeRedPointObj, _unlockModeEffect, _rootNormal, _rootSimple;
    RectNode? _cityMode;
    GrayGraphics? _roomGray, _roomNameGray, _modeGray;
    Button? _modeButton;

    /// <summary>When matchmaking started, in seconds since program start. The next field is the expected duration, or 0.</summary>
    float _startMatchTime;
    int _expectTime;

    UILink Links => field ??= Node.GetOrAdd<UILink>();

    static bool IsCaptainOrAlone => !TeamManager.Instance.HasTeam || TeamManager.Instance.IsCaptain(SelfPlayerInfo.UserId);

    /// <summary>World position of the mode selection, the target of the unlock animation.</summary>
    /// <param name="arrived">Call when the animation arrives, to highlight the target.</param>
    public Vector3 GetUnlockModePos(out Action arrived)
    {
        arrived = () => _unlockModeEffect?.SetActive(true);
        return _cityMode?.Position ?? Vector3.Zero;
    }

    protected override void HookWake()
    {
        (_textCandyComment, _textName, _txtSimple) = (TextOf("textCandyComment"), TextOf("textName"), TextOf("txtSimple"));
        (_txtTime, _txtExpectTime) = (TextOf("txtTime"), TextOf("txtExpectTime"));
        _txtModeName = Links.Get<ScrollText>("txtModeName");
        (_timer, _start) = (Links.Get("CityMatchingTimer"), Links.Get("buttonClick"));
        (_modeRedPointObj, _unlockModeEffect) = (Links.Get("modeRedPointObj"), Links.Get("UnlockModeEffect"));
        (_rootNormal, _rootSimple) = (Links.Get("rootNormal"), Links.Get("rootSimple"));
        _cityMode = Links.Get("CityMode") as RectNode;
        (_roomGray, _roomNameGray, _modeGray) = (GrayOf("CityCreateRoomBtn"), GrayOf("txtName"), GrayOf("CityMode"));
        _modeButton = _cityMode?.Get<Button>();
        _unlockModeEffect?.SetActive(false);
        Links.AddClickEvent("CityMode", ChooseMode);
        Links.AddClickEvent("buttonClick", StartGame);
        Links.AddClickEvent("btnSimple", StartGame);
        Links.AddClickEvent("CityCreateRoomBtn", ShowCreateRoom);
        Links.AddClickEvent("BtnClose", CMatch.ReqCancelMatch);
        TeamManager.Instance.RefreshTeamStatus += UpdateUI;
        ModeMgr.Instance.PvpTypeChangeCallback += UpdateUI;
        WorkshopMgr.Instance.OnCommonBaseDataChangeCallback += UpdateUI;
        ActivityManager.Instance.MatchActionState += OnMatchAction;
    }

    protected override void HookDestroy()
    {
        TeamManager.Instance.RefreshTeamStatus -= UpdateUI;
        ModeMgr.Instance.PvpTypeChangeCallback -= UpdateUI;
        WorkshopMgr.Instance.OnCommonBaseDataChangeCallback -= UpdateUI;
        ActivityManager.Instance.MatchActionState -= OnMatchAction;
    }

    protected override void HookEnable() => UpdateUI();

    protected override void HookUpdate()
    {
        if (_expectTime == 0 || !Util.OperateCD.IsOperate("UpdateMatchingTimer", TimerInterval))
            return;
        if (UIHallMatch.HasInstance)
        {
            _startMatchTime++; // the time while the player is asked doesn't count as waiting
            return;
        }
        Say(_txtTime, Clock(Math.Max(0, (int)(Time.Real - _startMatchTime))));
        Say(_txtExpectTime, $"{Localization.GetText("Commen_MatchTitle")} {Clock(_expectTime)}");
    }

    void UpdateUI()
    {
        var candy = SelfPlayerInfo.playerProperty;
        Say(_textCandyComment, Localization.GetText("HallCandy_Comment", candy.GetProperty(PropertyType.PROPERTY_WEEKCANDYCOUNT), candy.GetProperty(PropertyType.PROPERTY_MAXWEEKCANDYCOUNT)));
        var isMatching = CMatch.ExpectSec > 0;
        (_startMatchTime, _expectTime) = isMatching ? (CMatch.StartMatchingTime, CMatch.ExpectSec) : (0, 0);
        InitMode(isMatching);
        var isTournament = ModeMgr.Instance.CurrentPvpType == ePvpType.Tournament;
        _rootSimple?.SetActive(isTournament);
        _rootNormal?.SetActive(!isTournament);
        if (isTournament)
            Say(_txtSimple, Localization.GetText("Tournament_StartChess_UIButton"));
        else
            Say(_textName, Localization.GetText(IsCaptainOrAlone ? "Hall_StartChess" : TeamManager.Instance.IsReady(SelfPlayerInfo.UserId) ? "Hall_ReadyCancel" : "Hall_Ready"));
    }

    void InitMode(bool matching)
    {
        var modes = ModeMgr.Instance;
        var hasNoRooms = matching || !modes.CheckModeLvUnlock(PVPMODE.Custom, out _);
        _roomGray?.SetGray(hasNoRooms);
        _roomNameGray?.SetGray(hasNoRooms);
        _modeGray?.SetGray(matching);
        if (_modeButton != null)
            _modeButton.Interactable = !matching;
        _modeRedPointObj?.SetActive(modes.IsShowModeRed || modes.CheckMeleeTaskIsFinish() && !SelfPlayerInfo.MeleeIsAlreadyGet);
        _timer?.SetActive(matching);
        _start?.SetActive(!matching);
        _txtModeName?.SetText(ModeName());
        _txtModeName?.Focus(true);
    }

    static string ModeName()
    {
        switch (ModeMgr.Instance.CurrentPvpType)
        {
            case ePvpType.Workshop:
                var map = WorkshopMgr.Instance.CurMapId is var id and not 0 ? WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(id, true) : null;
                return map is { Name.Length: > 0 } ? map.Name : Localization.GetText("Workshop_Chat_UIContent_1");
            case ePvpType.Tournament when TournamentMgr.Instance.GetTournamentPackInfoById(TournamentMgr.Instance.CurTournamentIdInMode) is { } tournament:
                return tournament.TournamentName;
            default:
                return Localization.GetText($"Mode_Type_{(int)ModeMgr.Instance.CurrentMode}");
        }
    }

    void OnMatchAction(float start, int expected)
    {
        (_startMatchTime, _expectTime) = (start, expected);
        InitMode(expected > 0);
    }

    void ChooseMode()
    {
        _unlockModeEffect?.SetActive(false);
        UIHallSelectMode.OpenUI(false);
    }

    static string Clock(int seconds) => $"{seconds / 60:D2}:{seconds % 60:D2}";

    static void Say(TextGraphic? text, string words)
    {
        if (text != null)
            text.Content = words;
    }

    TextGraphic? TextOf(string name) => Links.Get(name)?.Get<TextGraphic>();

    GrayGraphics? GrayOf(string name) => Links.Get(name)?.Get<GrayGraphics>();
}
