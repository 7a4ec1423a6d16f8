namespace Mirevo.Client.Lobby;

/// <summary>The start button with the selected mode. During matchmaking it shows the waiting time.</summary>
public partial class UICityStartChess : Component
{
    const float TimerInterval = 1000;

    TextGraphic? textCandyComment, textName, txtTime, txtExpectTime, txtSimple;
    ScrollText? txtModeName;
    Node? timer, start, modeRedPointObj, UnlockModeEffect, rootNormal, rootSimple;
    RectNode? CityMode;
    GrayGraphics? roomGray, roomNameGray, modeGray;
    Button? modeButton;

    /// <summary>When matchmaking started, in seconds since program start. The next field is the expected duration, or 0.</summary>
    float startMatchTime;
    int expectTime;

    UILink Links => field ??= Node.GetOrAdd<UILink>();

    static bool IsCaptainOrAlone => !TeamManager.Instance.HasTeam || TeamManager.Instance.IsCaptain(SelfPlayerInfo.UserId);

    /// <summary>World position of the mode selection, the target of the unlock animation.</summary>
    /// <param name="arrived">Call when the animation arrives, to highlight the target.</param>
    public Vector3 GetUnlockModePos(out Action arrived)
    {
        arrived = () => UnlockModeEffect?.SetActive(true);
        return CityMode?.Position ?? Vector3.Zero;
    }

    protected override void HookWake()
    {
        (textCandyComment, textName, txtSimple) = (TextOf("textCandyComment"), TextOf("textName"), TextOf("txtSimple"));
        (txtTime, txtExpectTime) = (TextOf("txtTime"), TextOf("txtExpectTime"));
        txtModeName = Links.Get<ScrollText>("txtModeName");
        (timer, start) = (Links.Get("CityMatchingTimer"), Links.Get("buttonClick"));
        (modeRedPointObj, UnlockModeEffect) = (Links.Get("modeRedPointObj"), Links.Get("UnlockModeEffect"));
        (rootNormal, rootSimple) = (Links.Get("rootNormal"), Links.Get("rootSimple"));
        CityMode = Links.Get("CityMode") as RectNode;
        (roomGray, roomNameGray, modeGray) = (GrayOf("CityCreateRoomBtn"), GrayOf("txtName"), GrayOf("CityMode"));
        modeButton = CityMode?.Get<Button>();
        UnlockModeEffect?.SetActive(false);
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
        if (expectTime == 0 || !Util.OperateCD.IsOperate("UpdateMatchingTimer", TimerInterval))
            return;
        if (UIHallMatch.HasInstance)
        {
            startMatchTime++; // the time while the player is asked doesn't count as waiting
            return;
        }
        Say(txtTime, Clock(Math.Max(0, (int)(Time.Real - startMatchTime))));
        Say(txtExpectTime, $"{Localization.GetText("Commen_MatchTitle")} {Clock(expectTime)}");
    }

    void UpdateUI()
    {
        var candy = SelfPlayerInfo.playerProperty;
        Say(textCandyComment, Localization.GetText("HallCandy_Comment", candy.GetProperty(PropertyType.PROPERTY_WEEKCANDYCOUNT), candy.GetProperty(PropertyType.PROPERTY_MAXWEEKCANDYCOUNT)));
        var isMatching = CMatch.ExpectSec > 0;
        (startMatchTime, expectTime) = isMatching ? (CMatch.StartMatchingTime, CMatch.ExpectSec) : (0, 0);
        InitMode(isMatching);
        var isTournament = ModeMgr.Instance.CurrentPvpType == ePvpType.Tournament;
        rootSimple?.SetActive(isTournament);
        rootNormal?.SetActive(!isTournament);
        if (isTournament)
            Say(txtSimple, Localization.GetText("Tournament_StartChess_UIButton"));
        else
            Say(textName, Localization.GetText(IsCaptainOrAlone ? "Hall_StartChess" : TeamManager.Instance.IsReady(SelfPlayerInfo.UserId) ? "Hall_ReadyCancel" : "Hall_Ready"));
    }

    void InitMode(bool matching)
    {
        var modes = ModeMgr.Instance;
        var hasNoRooms = matching || !modes.CheckModeLvUnlock(PVPMODE.Custom, out _);
        roomGray?.SetGray(hasNoRooms);
        roomNameGray?.SetGray(hasNoRooms);
        modeGray?.SetGray(matching);
        if (modeButton != null)
            modeButton.Interactable = !matching;
        modeRedPointObj?.SetActive(modes.IsShowModeRed || modes.CheckMeleeTaskIsFinish() && !SelfPlayerInfo.MeleeIsAlreadyGet);
        timer?.SetActive(matching);
        start?.SetActive(!matching);
        txtModeName?.SetText(ModeName());
        txtModeName?.Focus(true);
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
        (startMatchTime, expectTime) = (start, expected);
        InitMode(expected > 0);
    }

    void ChooseMode()
    {
        UnlockModeEffect?.SetActive(false);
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
