/*
 * Shows one cup, picked by id, with its rounds, rewards, price of entry and a button that leads
 * into it. The cup is looked up by _id at each use, so an object that a server message has
 * replaced isn't held on to. Refresh redraws everything after ShowUI and after changes of status,
 * ranking or bag. Tick redraws only what RefreshTimes covers, once the clock has moved.
 * RefreshTimes takes the join button's label, look and action from the same CupStep, and
 * OnClickJoinTournament runs the action stored last.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A cup: its rounds, what there is to win, and the way into it.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Tournament/UIHallTournamentDetailsPanel")]
public class UIHallTournamentDetailsPanel : UIMenu<UIHallTournamentDetailsPanel>, IScreen<UIHallTournamentDetailsPanel>
{
    const string DateFormat = "yyyy/MM/dd HH:mm";

    public Image BgImg, CupIcon, EnrollGoodsIcon;
    public Text TitleText, TimeText, TagText, RuleText, RuleBtnText, TextCurJoinCount, TextTournamentPoint, TextPointPercent, CurRoundText,
        EnrollGoodsCountText, JoinBtnText, GroupBtnText;
    public Node DetailAreaObj, RuleAreaObj, RoundInfoPanelObj, JoinBtn, GroupBtn, RankBtn, EnrollGoods;
    public UIRoundProgressItem RoundProgressItem;
    public CupEntry EnrollInfoPanelObj;
    public TabButtonGroup AwardTabs;
    public CupPointAwards PointArea;
    public CupPlaceAward PlaceArea;

    readonly List<UIRoundProgressItem> _rounds = [];
    ClockFace _clock;
    /// <summary>
    /// Stays 0 until ShowUI is given a cup, and Refresh does nothing until then.
    /// </summary>
    ulong _id;
    Action? _onJoin;

    /// <summary>New with each message of the server. Null when the cup is over.</summary>
    TournamentPackInfo? Cup => TournamentMgr.Instance.GetTournamentPackInfoById(_id);

    /// <param name="arg">Id of the cup.</param>
    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (!HasInstance || arg is not ulong id)
            return;
        Instance._id = id;
        Instance.Refresh();
        // Refresh closes the window when the cup is gone, so the instance and the cup are checked
        // again before the visit is reported.
        if (HasInstance && Instance.Cup is { } cup)
            CupReport.Seen(cup);
    }

    /// <summary>Between the rules and everything else.</summary>
    public void OnClickRuleBtn()
    {
        // The visible area serves as the switch: if the details are on show, the rules replace
        // them and the button offers the way back to the content.
        var showRules = DetailAreaObj.ActiveSelf;
        DetailAreaObj.SetActive(!showRules);
        RuleAreaObj.SetActive(showRules);
        RuleBtnText.Content = Localization.GetText($"Tournament_Championship_{(showRules ? "Content" : "Rule")}_UIButton");
    }

    public void OnClickJoinTournament() => _onJoin?.Invoke();

    /// <summary>Until the groups are drawn, everybody who could be in them.</summary>
    public void OnClickPlayersBtn()
    {
        if (Cup is not { } cup || DivisionOf(cup) is not { } division)
            return;
        // Drawn groups are already in the division and open at once. Before sign-up begins there
        // is only a tip, and in between the server is asked who has signed up.
        if (division.BattleGroupDict.Count > 0)
            UIAgainstPopup.Open(division);
        else if (!TournamentUtility.EnrollIsBegin(cup, out _))
            UIPopupTips.ShowLocalized("Tournament_NoData_WindowContent_1");
        else
            TournamentMgr.Instance.ReqGetEnrollPlayer(_id, division.Id, static players =>
            {
                if (players.Count == 0)
                    UIPopupTips.ShowLocalized("Tournament_NoData_WindowContent_1");
                else
                    UIEnrollPlayersPopup.OpenUI(players);
            });
    }

    public static void OnClickSkipUIRank() => UIRanking.OpenUI(AttachTab.UIHallTournamentRankView);

    public void OnClose()
    {
        HallTournamentDetailsState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        RoundProgressItem.Node.SetActive(false);
        RuleAreaObj.SetActive(false);
        AwardTabs.TabClickEvent.Add(ShowAwards);
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        // The bag is followed too, because the colour of the ticket's count depends on how many
        // the player owns.
        Follow(Refresh, TournamentMgr.Instance.OnTournamentStatusChange, RankDataMgr.Instance.RankDataUpdateDlg,
            BagDataMgr.Instance.DataChangeDlg);
        When(CMatch.OnMatchCallback, OnPVPMatch);
        Follow(TournamentMgr.Instance.OnTournamentStatusChange, TournamentMgr.Instance.ReqGetSelfTournamentRankData);
        Repeat(Tick, 1, 1);
    }

    /// <summary>The search is shown in the lobby.</summary>
    void OnPVPMatch(bool isSuc)
    {
        // A failed search, or one for another cup, leaves this window as it is.
        if (isSuc && TournamentMgr.Instance.CurTournamentIdInMode == _id)
            UIHallMain.OpenUI();
    }

    void Refresh()
    {
        if (_id == 0)
            return;
        // A cup that is no longer found, or that has no data, closes the window instead of leaving
        // old content on show.
        if (Cup is not { Data: { } data } cup)
        {
            OnClose();
            return;
        }
        CupIcon.SetSpriteDynamic(CupLook.IconOf(cup));
        BgImg.SetSpriteDynamic(TournamentUtility.GetTournamentDetailsSpriteByType(cup.TournamentType).LastOrDefault(""));
        TitleText.Content = cup.TournamentName;
        TagText.Content = string.Join('\n', cup.TagTexts.Prepend(StartOf(cup)));
        RuleText.Content = string.Join('\n', cup.TournamentDesStrArray.Select(static (rule, place) => $"{place + 1}. {rule}"));
        ShowPlayer(cup);
        ShowAwards(AwardTabs.CurIndex);
        // Exactly one of the two buttons is shown: groups where they are fixed, the ranking
        // otherwise.
        var hasGroups = data.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupFixed;
        GroupBtn.SetActive(hasGroups);
        RankBtn.SetActive(!hasGroups);
        GroupBtnText.Content =
            Localization.GetText(DivisionOf(cup) is { BattleGroupDict.Count: > 0 } ? "Tournament_Groups" : "Tournament_SignedUp");
        RefreshTimes();
    }

    void Tick()
    {
        if (Cup is { } cup && _clock.HasMoved(cup.UntilChange))
            RefreshTimes();
    }

    void RefreshTimes()
    {
        if (Cup is not { } cup)
            return;
        TimeText.Content = CupLook.TimeOf(cup);
        ShowRounds(cup);
        // ShowRounds has just hidden this panel for a player who has signed up, so it is only
        // filled for the others.
        if (!cup.StatusInfo.IsEnroll)
            EnrollInfoPanelObj.Show(cup);
        var step = CupStep.Of(cup);
        _onJoin = step.Click;
        JoinBtnText.Content = Localization.GetText(step.Label);
        Fade(JoinBtn, step.IsGray);
        Fade(GroupBtn, !TournamentUtility.EnrollIsBegin(cup, out _));
    }

    /// <summary>How often the player has taken part, and how well. The cup of the month tells the place among its rewards.</summary>
    void ShowPlayer(TournamentPackInfo cup)
    {
        // A weekly cup fills all three texts, a quarterly one none of them, and any other type
        // only the points.
        var isOfWeek = cup.TournamentType == TOURNAMENT_TOURNAMENT_TYPE.Week;
        TextCurJoinCount.Content = isOfWeek ? TournamentUtility.GetTournamentJoinCountDesc(cup) : "";
        TextTournamentPoint.Content = cup.TournamentType == TOURNAMENT_TOURNAMENT_TYPE.Quarter ? ""
            : Localization.GetFact("Item_Championship_Points_Name", TournamentMgr.Instance.GetGlobalPoint());
        TextPointPercent.Content = isOfWeek ? TournamentMgr.Instance.GetWeekTournamentRankPercentTips(_id) : "";
    }

    void ShowRounds(TournamentPackInfo cup)
    {
        var status = cup.StatusInfo;
        RoundInfoPanelObj.SetActive(status.IsEnroll);
        EnrollInfoPanelObj.Node.SetActive(!status.IsEnroll);
        // Null hides the ticket, so a player who has signed up sees no price.
        ShowTicket(status.IsEnroll ? null : cup.FirstClass?.ClassData.EnrollTickets.FirstOrDefault());
        if (status is not { IsEnroll: true, CurRoundInfo: { } current })
        {
            CurRoundText.Content = "";
            return;
        }
        var rounds = DivisionOf(cup)!.ClassData.TournamentRoundIds.Select(cup.GetRoundPackInfoById);
        // OfType also drops nulls, so an id for which no round is found gets no step.
        _rounds.ShowFor([.. rounds.OfType<TournamentRoundPackInfo>()],
            RoundProgressItem, RoundProgressItem.Node.Parent!, (step, round) => step.Show(cup, round));
        // After the last round of a weekly cup the line is blank if the player can try again, and
        // a tip if not. In all other cases it names the current round, with another text once the
        // player is out.
        CurRoundText.Content = status.IsFinishLastRound && cup.TournamentType == TOURNAMENT_TOURNAMENT_TYPE.Week
            ? TournamentUtility.GetCanChallengeAgain(cup) ? "" : Localization.GetText("Tournament_Tips_26")
            : Localization.GetFact($"Tournament_Championship_{(status.OutState ? "Eliminate" : "")}Round_UITips", current.Name);
    }

    /// <summary>There are tabs where both points and places win something.</summary>
    void ShowAwards(int tab)
    {
        if (Cup is not { } cup)
            return;
        var (points, hasPlaces) = (CupPointAwards.RowOf(cup), CupPlaceAward.IsIn(cup));
        // The wanted tab only counts where both kinds exist. With places alone they show even for
        // tab 0, and with points alone the points show even for tab 1.
        var showPlaces = hasPlaces && (points == null || tab == 1);
        AwardTabs.Node.SetActive(points != null && hasPlaces);
        // Brings the index in line with the area on show, since Refresh passes it in again next
        // time.
        AwardTabs.CurIndex = showPlaces ? 1 : 0;
        PointArea.Node.SetActive(points != null && !showPlaces);
        PlaceArea.Node.SetActive(showPlaces);
        if (showPlaces)
            PlaceArea.Show(cup);
        else if (points != null)
            PointArea.Show(cup, points);
    }

    /// <summary>What it costs, or what one must have.</summary>
    void ShowTicket(EnrollTicket? ticket)
    {
        // A positive ConsumeNum goes before NeedNum: a ticket that consumes 2 and needs 5 shows 2.
        // No ticket gives 0, which hides the price.
        var count = ticket is { ConsumeNum: > 0 } ? ticket.ConsumeNum : ticket?.NeedNum ?? 0;
        EnrollGoods.SetActive(count > 0);
        if (count == 0)
            return;
        // The ticket can't be null here, because a null one has a count of 0 and has already
        // returned.
        EnrollGoodsIcon.SetSpriteDynamic(GoodsData.Create(ticket!.Id, 0)?.GetSpriteName(eSpriteSizeType.Null));
        EnrollGoodsCountText.Content = $"X <color=#{(TournamentUtility.CountOf(ticket.Id) < count ? "ff8b7a" : "ffffff")}>{count}</color>";
    }

    /// <summary>
    /// Changes only the alpha. A faded button still takes clicks, so its handler has to deal with
    /// them, as OnClickPlayersBtn does with its tip.
    /// </summary>
    static void Fade(Node button, bool isGray) => button.Get<CanvasGroup>()!.Alpha = isGray ? .5f : 1;

    /// <summary>
    /// The heading stands without a date when the first round isn't found.
    /// </summary>
    static string StartOf(TournamentPackInfo cup) =>
        $"<color=#afacac>{Localization.GetFact("Tournament_Championship_Date_TipsTitle", "")}</color>"
        + (cup.GetRoundPackInfoById(cup.FirstClass?.GetRoundIdByNum(1) ?? 0) is { } first
            ? Util.GetTimeDateFormat(first.RoundBeginTime, DateFormat) : "");

    /// <summary>
    /// The division the player signed up for, or else the first one of the cup. It is null when
    /// there is neither.
    /// </summary>
    static TournamentClassPackInfo? DivisionOf(TournamentPackInfo cup) => cup.StatusInfo.EnrollClass ?? cup.FirstClass;
}

public class HallTournamentDetailsState : BriefScreenState<HallTournamentDetailsState, UIHallTournamentDetailsPanel>;
