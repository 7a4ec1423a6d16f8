namespace Mirevo.Client.Lobby;

/// <summary>A cup: its rounds, what there is to win, and the way into it.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Tournament/UIHallTournamentDetailsPanel")]
public class UIHallTournamentDetailsPanel : UIMenu<UIHallTournamentDetailsPanel>, IScreen<UIHallTournamentDetailsPanel>
{
    public Image CupIcon, EnrollGoodsIcon;
    public Text TitleText, TimeText, TagText, ScoreText, EnrollGoodsCountText, JoinBtnText, JoinCountText, LeadText, HintText, GroupBtnText;
    public UIRoundProgressItem RoundProgressItem;
    public UITournamentRankAwardItem AwardItem;
    public Node JoinBtn, GroupBtn, RankBtn, EnrollGoods;

    readonly List<UIRoundProgressItem> _rounds = [];
    readonly List<UITournamentRankAwardItem> _awards = [];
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
        if (Instance.Cup is not { } cup)
            return;
        RankDataMgr.Instance.ReqGetRankData(RANKTYPE.Tournament, "");
        CupReport.Seen(cup);
    }

    public void OnClickRuleBtn()
    {
        if (Cup is not { Data.TournamentDes: [var rules, ..] } cup)
            return;
        var lines = new List<string>();
        Localization.QueryTextByPrefix(rules, lines);
        if (string.Join(", ", CupAward.PointsByPlace(cup)) is { Length: > 0 } points)
            lines.Add(Localization.GetText("Tournament_PointsByPlace", points));
        UIPopupRules.Show(cup.TournamentName, tips: [.. lines]);
    }

    public void Join() => _onJoin?.Invoke();

    /// <summary>Until the groups are drawn, everybody who could be in them.</summary>
    public void ShowGroups()
    {
        if (Cup is not { } cup || DivisionOf(cup) is not { } division)
            return;
        if (division.BattleGroupDict.Count > 0)
            UIAgainstPopup.Open(division);
        else
            TournamentMgr.Instance.ReqGetEnrollPlayer(_id, division.Id, static players =>
            {
                if (players.Count == 0)
                    UIPopupTips.ShowLocalized("Tournament_NoData_WindowContent_1");
                else
                    UITournamentRankPanel.Open("Tournament_SignedUp",
                        players.Select(static id => new RankData(RANKTYPE.Tournament, PVPMODE.MirevoRank, id)));
            });
    }

    public static void ShowRanking() => UIRanking.OpenUI(AttachTab.UIHallTournamentRankView);

    public void OnClose()
    {
        HallTournamentDetailsState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        RoundProgressItem.Node.SetActive(false);
        AwardItem.Node.SetActive(false);
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(Refresh, TournamentMgr.Instance.OnTournamentStatusChange, RankDataMgr.Instance.RankDataUpdateDlg);
        CallRepeating(nameof(ShowTime), 1, 1);
    }

    void Refresh()
    {
        if (_id == 0)
            return;
        if (Cup is not { } cup)
        {
            OnClose();
            return;
        }
        var division = cup.ClassDataDict.Values.FirstOrDefault();
        CupIcon.SetSpriteDynamic(CupLook.IconOf(cup));
        TitleText.Content = cup.TournamentName;
        TagText.Content = string.Join('\n', cup.Data!.TournamentLabel.Zip(cup.Data.TournamentLabelDes,
            (label, text) => $"<color=#afacac>{Localization.GetText(label)}: </color>{Localization.GetText(text)}"));
        _rounds.ShowFor([.. division?.ClassData.TournamentRoundIds.Select(cup.GetRoundPackInfoById).OfType<TournamentRoundPackInfo>()
            ?? []], RoundProgressItem, RoundProgressItem.Node.Parent!, (step, round) => step.Show(cup, round));
        _awards.ShowFor([.. CupAward.Of(cup)], AwardItem, AwardItem.Node.Parent!, (row, award) => row.Show(award));
        ScoreText.Content = CupAward.PointsOf(cup) is { } points ? Localization.GetText("Tournament_EntryPoints", points) : "";
        GroupBtnText.Content =
            Localization.GetText(DivisionOf(cup) is { BattleGroupDict.Count: > 0 } ? "Tournament_Groups" : "Tournament_SignedUp");
        var hasGroups = cup.Data.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupFixed;
        GroupBtn.SetActive(hasGroups);
        RankBtn.SetActive(!hasGroups);
        JoinCountText.Content =
            Localization.GetText("Tournament_WeeklyMatch_TimesContent_1", cup.StatusInfo.JoinGameCount, cup.Data.AttendTimeLimit);
        LeadText.Content = hasGroups ? "" : CupLook.LeadOf(cup);
        ShowTicket(cup.StatusInfo.IsEnroll ? null : division?.ClassData.EnrollTickets.FirstOrDefault());
        ShowButton(cup, division);
        ShowTime();
    }

    void ShowTime() => TimeText.Content = Cup is { } cup ? CupLook.TimeOf(cup) : "";

    /// <summary>What it costs, or what one must have.</summary>
    void ShowTicket(EnrollTicket? ticket)
    {
        EnrollGoods.SetActive(ticket != null);
        if (ticket == null)
            return;
        EnrollGoodsIcon.SetSpriteDynamic(GoodsData.Create(ticket.Id, 0)?.GetSpriteName(eSpriteSizeType.Null));
        var count = TournamentUtility.CountOf(ticket.Id) >= ticket.NeedNum
            ? $"{ticket.NeedNum}" : $"<color=#ff8b7a>{ticket.NeedNum}</color>";
        EnrollGoodsCountText.Content = ticket.ConsumeNum > 0
            ? count : Localization.GetText("Tournament_SeasonalMatch_SignUp_Requirements", count);
    }

    /// <summary>A pale button can't be used; it says why, if there is a reason.</summary>
    void ShowButton(TournamentPackInfo cup, TournamentClassPackInfo? division)
    {
        var hint = "";
        if (!cup.IsCancel && !cup.StatusInfo.IsEnroll)
        {
            var canEnter = TournamentUtility.JudgeTournamentEnroll(cup, division, out hint)
                || TournamentUtility.CanPayInDonuts(division, hint);
            _onJoin = canEnter ? () => TournamentUtility.EnrollTournament(cup, division) : null;
        }
        else if (!cup.IsCancel && TournamentUtility.GetCanChallengeAgain(cup))
            _onJoin = () => TournamentMgr.Instance.ReqChallengeAgain(_id);
        else
            _onJoin = CupLook.CanPlay(cup)
                ? () => TournamentMgr.Instance.ReqTournamentPVP(_id) : CupFarewell.CanWatch(cup) ? CupFarewell.Watch : null;
        JoinBtnText.Content = Localization.GetText(ButtonOf(cup));
        JoinBtn.Get<CanvasGroup>()!.Alpha = _onJoin == null ? .5f : 1;
        HintText.Content = _onJoin == null && hint != "" ? Localization.GetText(hint) : "";
    }

    static TournamentClassPackInfo? DivisionOf(TournamentPackInfo cup) =>
        cup.StatusInfo.EnrollClass ?? cup.ClassDataDict.Values.FirstOrDefault();

    static string ButtonOf(TournamentPackInfo cup) => cup.StatusInfo switch
    {
        _ when cup.IsCancel => "Tournament_Cancel_MailTitle",
        { IsEnroll: false } => "Tournament_Championship_SignUp_UIButton",
        _ when TournamentUtility.GetCanChallengeAgain(cup) => "Tournament_Championship_End_UIButton",
        { OutState: true } => CupFarewell.CanWatch(cup) ? "Tournament_WatchOn" : "Tournament_Championship_Eliminate_UIButton",
        { IsFinishLastRound: true } => "Tournament_Championship_TipsContent_End",
        _ when cup.Data!.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupMatch => "Tournament_Championship_Matching_UIButton",
        _ => "Tournament_Championship_Regular_UIButton",
    };
}

public class HallTournamentDetailsState : BriefScreenState<HallTournamentDetailsState, UIHallTournamentDetailsPanel>;
