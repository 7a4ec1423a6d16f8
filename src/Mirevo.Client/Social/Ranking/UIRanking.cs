namespace Mirevo.Client.Social;

/// <summary>The rankings, board by board.</summary>
[ResourceConfig("UI/Templates/Hall/Ranking/UIRanking")]
[Until(Stay.Lobby)]
public class UIRanking : UIMenu<UIRanking>, IScreen<UIRanking>
{
    const float MenuGap = 30;

    static readonly (uint Tab, string Title)[] _always =
        [(AttachTab.UIHallCupRankView, "Ranking_2"), (AttachTab.UIHallMvpRankView, "Ranking_Mvp"),
            (AttachTab.UIHallLevelRankView, "RankTab_5")];

    /// <summary>Only there when they are asked for.</summary>
    static readonly (uint Tab, string Title)[] _onRequest =
        [(AttachTab.UIHallPassportRankView, "Ranking_Pass"), (AttachTab.UIHallTournamentRankView, "Ranking_Tournament")];

    public UICommonMenu UICommonMenu;
    public Node Container;

    AttachPages _boards;
    uint _tab;

    /// <summary>Opens the rankings. Other features rely on this spelling of the name.</summary>
    /// <param name="arg">The number of a board; null for the usual one.</param>
    public static void OpneUI(object? arg)
    {
        var tab = arg as uint? ?? AttachTab.UIHallCupRankView;
        var closed = tab switch
        {
            AttachTab.UIHallCupRankView or AttachTab.UIHallMvpRankView => SelfPlayerInfo.PlayerInfo.season.CurRankSeason == 0
                ? "Ranking_12" : null,
            AttachTab.UIHallLevelRankView => null,
            AttachTab.UIHallPassportRankView => BattlePassportMgr.Instance.Period != 0 ? null : "Ranking_11",
            AttachTab.UIHallTournamentRankView => SelfPlayerInfo.CheckTournamentRankAvailable()
                ? null : "Tournament_ShowRank_WindowContent_1",
            _ => "",
        };
        if (closed == null)
            HallRankState.Enter(tab);
        else if (closed != "")
            UIPopupTips.ShowLocalized(closed);
    }

    /// <summary>For tables and servers, which open windows by name.</summary>
    public static void OpenUI(object? arg = null) => OpneUI(arg);

    /// <summary>Called by the lobby's state. Who comes back from a profile sees the same board as before.</summary>
    public static void ShowUI(object? arg = null)
    {
        var isNew = !HasInstance;
        ShowPopup();
        if (isNew)
            Instance.InitUI(arg as uint? ?? AttachTab.UIHallCupRankView);
    }

    public void OnClickClose()
    {
        HallRankState.GoBack();
        Close();
    }

    public void ShowRules() => UIPopupRules.ShowLocalized(Localization.GetText("Ranking_Tips_Title"), "Ranking_Tips");

    protected override void OnInitialize() => _boards = new AttachPages(Container);

    protected override void OnVisable() => When(BackKey.Pressed, OnClickClose);

    void InitUI(uint tab)
    {
        _tab = 0;
        List<Contex> menus = [.. _always.Concat(_onRequest.Where(board => board.Tab == tab))
            .Select(static board => Contex.CreatByText(board.Tab, board.Title))];
        UICommonMenu.CreateMenu(menus, tab, entry => ShowRankUI(entry.id), null, MenuGap);
    }

    void ShowRankUI(uint tab)
    {
        if (tab == _tab)
            return;
        _tab = tab;
        _boards.Turn(tab, out _)?.InitUI();
    }
}

public class HallRankState : ScreenState<HallRankState, UIRanking>;
