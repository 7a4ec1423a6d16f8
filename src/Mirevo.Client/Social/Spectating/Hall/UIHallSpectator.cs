namespace Mirevo.Client.Social;

/// <summary>Matches to watch: featured ones, those of followed players, and those of tournaments.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Spectator/UIHallSpectator")]
public class UIHallSpectator : UIMenu<UIHallSpectator>, IScreen<UIHallSpectator>
{
    const float MenuGap = 60;

    /// <summary>Pages in the order of the menu.</summary>
    static readonly (uint Tab, string Title)[] _allPages =
    [
        (AttachTab.UIHallSpectatorWonderful, "Spectator_1"),
        (AttachTab.UIHallSpectatorFollow, "Spectator_2"),
        (AttachTab.UIHallSpectatorTournament, "Spectator_3"),
    ];

    public UICommonMenu UICommonMenu;
    public Node Panle;

    AttachPages _pages;

    /// <param name="arg">The <see cref="AttachTab"/> of a page; anything else opens the first one.</param>
    public static void OpenUI(object? arg = null)
    {
        if (OnlineState.InLobby && SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchObserve))
            HallSpectatorState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null)
    {
        var isNew = !HasInstance;
        IsVisable = true;
        if (isNew && HasInstance)
            Instance.InitUI(arg is IConvertible ? Convert.ToUInt32(arg, null) : 0);
    }

    public void InitUI(uint tab)
    {
        var hasCup = TournamentMgr.Instance.IsTournamentGameOpen(); // the lobby's button has the same dot: here it goes on
        UICommonMenu.CreateMenu(
            [.. _allPages.Select(page => Contex.Creat(page.Tab, Localization.GetText(page.Title),
                redPoint: hasCup && page.Tab == AttachTab.UIHallSpectatorTournament))],
            tab, entry => ShowBtn(entry.id), null, MenuGap);
    }

    /// <summary>A page shows what has happened since it was last seen.</summary>
    public void ShowBtn(uint tab)
    {
        UICommonChoosePanel.DestroyInstance(); // each page has its own filter
        _pages.Turn(tab, out _)?.InitUI();
    }

    public void OnClose()
    {
        HallSpectatorState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        _pages = new AttachPages(Panle);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnVisable() => When(BackKey.Pressed, OnClose);

    protected override void OnInvisable()
    {
        UICommonChoosePanel.DestroyInstance();
        UIPopupSpectatorReward.DestroyInstance();
    }
}

public class HallSpectatorState : BriefScreenState<HallSpectatorState, UIHallSpectator>;
