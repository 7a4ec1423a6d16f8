/*
 * Shows a card for each open cup, the span of their dates, the player's points and a line of time
 * with the first rounds. A status change runs ShowTournamentItems, which fetches the cups into
 * _cups and redraws everything from them. Between such changes Tick asks the clock whether the
 * times need a refresh, and then only the cards' times and the line are redrawn. OpenUI is the way
 * in from elsewhere, as it enters the lobby state that shows the window.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The cups of today, of this week and of this month.</summary>
[Until(Stay.Page), Bar(ToolBarShowType.All, ToolBarShowType2.Friend)]
[ResourceConfig("UI/Templates/Hall/Tournament/UIHallTournament")]
public class UIHallTournament : UIMenu<UIHallTournament>, IScreen<UIHallTournament>
{
    const string DateFormat = "yyyy.MM.dd";

    public UITournamentItem TournamentItem;
    public UITournamentNode TournamentNodeItem;
    public Image SliderProgress;
    public Text TournamentScoreText, TournamentTimtText;
    public Node OffSeasonImage, BlowArea, PointIcon;

    readonly List<UITournamentItem> _uiTournamentItems = [];
    readonly List<UITournamentNode> _tournamentNodeItems = [];
    List<TournamentPackInfo> _cups = [];
    ClockFace _clock;

    /// <param name="arg">A cup leads on to its details.</param>
    public static void OpenUI(object? arg = null)
    {
        // The state of the list is entered first even when a cup is given, and the details follow
        // by the cup's id.
        HallTournamentState.Enter();
        if (arg is TournamentPackInfo cup)
            HallTournamentDetailsState.Enter(cup.TournamentId);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null) => IsVisable = true;

    public static void OnClickRuleBtn() =>
        UIPopupRules.ShowLocalized(Localization.GetText("Tournament_Championship_WindowTitle"), "Tournament_Championship_WindowContent");

    public static void OnClickRanking() => UIRanking.OpenUI(AttachTab.UIHallTournamentRankView);

    public static void OnClickAwardBtn() => UITournamentRankAward.OpenUI(TOURNAMENT_TOURNAMENT_TYPE.Quarter);

    public void OnClickPointIcon() =>
        UIPopupTipsExt.ShowItem(PointIcon, GoodsData.GetGoodsData(TournamentMgr.TournamentPointId, ITEMTYPE.Null), eTipsPos.Above);

    public void OnClose()
    {
        HallTournamentState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        TournamentItem.Node.SetActive(false);
        TournamentNodeItem.Node.SetActive(false);
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(TournamentMgr.Instance.OnTournamentStatusChange, ShowTournamentItems);
        Repeat(Tick, 1, 1);
    }

    void ShowTournamentItems()
    {
        // While tournaments are closed the list is empty, which brings up the off-season picture
        // below.
        _cups = TournamentMgr.Instance.IsTournamentOpen()
            ? TournamentMgr.Instance.GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament) : [];
        _uiTournamentItems.ShowFor(_cups, TournamentItem, TournamentItem.Node.Parent!, static (card, cup) => card.Show(cup));
        OffSeasonImage.SetActive(_cups.Count == 0);
        BlowArea.SetActive(_cups.Count > 0);
        TournamentScoreText.Content = ((long)TournamentMgr.Instance.GetGlobalPoint()).ToGroupedString();
        // Min and Max throw on an empty list of numbers, so the dates are only written when there
        // are cups.
        if (_cups.Count > 0)
            TournamentTimtText.Content = $"{Util.GetTimeDateFormat(_cups.Min(static cup => cup.BeginTime), DateFormat)}-"
                + Util.GetTimeDateFormat(_cups.Max(static cup => cup.TournamentEndTime), DateFormat);
        ShowTimes();
    }

    void Tick()
    {
        // Looks for the change that comes first: with 90, 40 and 300 to go, the clock gets 40.
        // Without cups it gets the largest long.
        var next = long.MaxValue;
        foreach (var cup in _cups)
            next = Math.Min(next, cup.UntilChange);
        if (_clock.HasMoved(next))
            ShowTimes();
    }

    /// <summary>
    /// Works on the cards and cups that are already there, which is why ShowTournamentItems calls
    /// it last.
    /// </summary>
    void ShowTimes()
    {
        foreach (var card in _uiTournamentItems)
            card.RefreshTimeDisplay();
        UpdateTournamentProgressData();
    }

    /// <summary>The first rounds on a line of time, which is filled as far as they have begun.</summary>
    void UpdateTournamentProgressData()
    {
        // Cups for which Of gives null get no node, so there can be fewer nodes than cups.
        List<UITournamentNodeData> nodes = [.. _cups.Select(UITournamentNodeData.Of).OfType<UITournamentNodeData>()];
        _tournamentNodeItems.ShowFor(nodes, TournamentNodeItem, TournamentNodeItem.Node.Parent!, static (node, data) => node.Init(data));
        var last = nodes.FindLastIndex(static node => node.IsStarted);
        // The bar ends in the middle of the last node that has started. With 4 nodes and the
        // second one started, last is 1 and the fill is 1.5 / 4 = 0.375. It is full only when the
        // final node has started and all its rounds are over. Without nodes last is -1, which
        // gives 0 before any division by the count.
        SliderProgress.FillAmount = last < 0 ? 0 : last == nodes.Count - 1 && nodes[last].AllRoundIsEnd ? 1 : (last + .5f) / nodes.Count;
    }
}

public class HallTournamentState : BriefScreenState<HallTournamentState, UIHallTournament>;
