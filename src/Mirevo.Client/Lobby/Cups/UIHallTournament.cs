namespace Mirevo.Client.Lobby;

/// <summary>The cups of today, of this week and of this month.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Tournament/UIHallTournament")]
public class UIHallTournament : UIMenu<UIHallTournament>, IScreen<UIHallTournament>
{
    public UITournamentItem TournamentItem;
    public Text TournamentScoreText;
    public Node OffSeasonImage;

    readonly List<UITournamentItem> _cards = [];

    public static void OpenUI(object? arg = null) => HallTournamentState.Enter(arg);

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null) => IsVisable = true;

    public static void OnClickRuleBtn() =>
        UIPopupRules.ShowLocalized(Localization.GetText("Tournament_Championship_WindowTitle"), "Tournament_Championship_WindowContent");

    public static void OnClickRanking() => UIRanking.OpenUI(AttachTab.UIHallTournamentRankView);

    public void OnClose()
    {
        HallTournamentState.GoBack();
        Close();
    }

    protected override void OnInitialize() => TournamentItem.Node.SetActive(false);

    protected override void OnVisable()
    {
        if (UIToolBar.HasInstance)
            UIToolBar.OpenUI(ToolBarShowType.All, ToolBarShowType2.Friend, showSwitchBtn: true);
        When(BackKey.Pressed, OnClose);
        Follow(TournamentMgr.Instance.OnTournamentStatusChange, ShowTournamentItems);
        CallRepeating(nameof(ShowTimes), 1, 1);
    }

    protected override void OnInvisable()
    {
        if (UIToolBar.HasInstance)
            UIToolBar.IsVisable = false;
    }

    void ShowTournamentItems()
    {
        var cups = TournamentMgr.Instance.GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament);
        _cards.ShowFor(cups, TournamentItem, TournamentItem.Node.Parent!, (card, cup) => card.Show(cup));
        OffSeasonImage.SetActive(cups.Count == 0);
        TournamentScoreText.Content = ((long)TournamentMgr.Instance.GetGlobalPoint()).ToGroupedString();
    }

    void ShowTimes() => _cards.ForEach(card => card.RefreshTimeDisplay());
}

public class HallTournamentState : BriefScreenState<HallTournamentState, UIHallTournament>;
