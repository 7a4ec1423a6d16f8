namespace Mirevo.Client.Lobby;

/// <summary>The choice of what to play: a mode of the game, or a tournament that the player has entered.</summary>
[ResourceConfig("UI/Templates/Hall/ModeSelect/UIHallSelectMode")]
public class UIHallSelectMode : UIMenu<UIHallSelectMode>, IScreen<UIHallSelectMode>
{
    const float MenuGap = 60;

    static readonly (uint Tab, string Title)[] _pages =
    [
        (AttachTab.UISelectModeGame, "ModeSelect_Mode_UIButton"),
        (AttachTab.UISelectModeTournament, "ModeSelect_Tournament_UIButton"),
    ];

    public Text TxtMode;
    public Node Panle;
    public UICommonMenu UICommonMenu;

    AttachPages _attached;

    public SelectModeContext ModeContext { get; private set; } = new();

    /// <param name="arg">A <see cref="SelectModeContext"/> to choose for a room.</param>
    public static void OpenUI(object? arg = null)
    {
        var isForRoom = arg is SelectModeContext { SettingData: not null };
        if (!isForRoom && TeamManager.Instance.HasTeam && !TeamManager.Instance.IsCaptain(SelfPlayerInfo.UserId))
            UIPopupTips.ShowLocalized("Mode_Tips_1", negativeFeedbackAudio: true);
        else
            HallModeSelectState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance)
            Instance.InitUI(arg as SelectModeContext);
    }

    public static void CloseUI()
    {
        if (!HallModeSelectState.IsInstanceActive)
            return;
        HallState.GoBack();
        DestroyInstance();
    }

    public void InitUI(SelectModeContext? context)
    {
        ModeContext = context ?? new();
        var hasTournament = ModeContext.SettingData == null && TournamentMgr.Instance.GetAlreadyEnrollTournaments()
            .Exists(tournament => !tournament.StatusInfo.IsFinishLastRound);
        UICommonMenu.Node.SetActive(hasTournament);
        if (!hasTournament)
        {
            Show(AttachTab.UISelectModeGame);
            return;
        }
        var isTournament = ModeMgr.Instance.CurrentPvpType == ePvpType.Tournament;
        UICommonMenu.CreateMenu([.. _pages.Select(page => Contex.CreatByText(page.Tab, page.Title))],
            isTournament ? AttachTab.UISelectModeTournament : AttachTab.UISelectModeGame, entry => Show(entry.id), null, MenuGap);
    }

    protected override void OnInitialize()
    {
        _attached = new AttachPages(Panle);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnVisable() => When(BackKey.Pressed, CloseUI);

    void Show(uint tab)
    {
        TxtMode.Content = Localization.GetText(Array.Find(_pages, page => page.Tab == tab).Title);
        _attached.Turn(tab, out _)?.InitUI(ModeContext);
    }
}

public class HallModeSelectState : ScreenState<HallModeSelectState, UIHallSelectMode>;
