/*
 * Shows the first tournament match in a large card, the others in rows, and a side panel with what
 * is coming. Load has the manager update its list, and TournamentDataChangeDlg then leads to
 * ShowMatches. The side panel is separate: RefreshPrediction rebuilds it on
 * thirdPvpInfosChangeCallback.
 */
namespace Mirevo.Client.Social;

/// <summary>Matches of tournaments, the most important one large, and beside them what comes next.</summary>
[ResourceConfig(resKey)]
public class UIHallSpectatorTournament : SpectatorPage
{
    public const string resKey = "UI/Templates/Hall/Spectator/UIHallSpectatorTournament";

    public UISpectatorTournamentLItem bigshow;
    public ScrollViewFiller rightPanel;
    public UISpectatorTournamentRItem UISpectatorTournamentRItem;
    public Node Coming;

    public override uint param => AttachTab.UIHallSpectatorTournament;

    protected override int OneRowCnt => 3;

    protected override float RemainTime => Spectators.GetTournamentRefreshRemainTime();

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    /// <summary>There are never so many that they would have to be chosen from.</summary>
    public static void Choose() => UIPopupTips.ShowLocalized("ErrorCode_34");

    public override void OnTemplateWake()
    {
        base.OnTemplateWake();
        UISpectatorTournamentRItem.Node.SetActive(false);
        // Has to be set before the first InitUI: the card picks its larger pictures by it in
        // InitContent, which doesn't run again for the same match.
        bigshow.TagBigShow = true;
        bigshow.Node.SetActive(false);
    }

    public override void RefreshContent()
    {
        // On null the page stays as it is until the signal brings ShowMatches.
        if (Spectators.GetTournamentDatas() != null)
            ShowMatches();
    }

    /// <summary>Also when there are none: asking again at once would never end.</summary>
    void ShowMatches()
    {
        var matches = Spectators.TournamentList.Datas;
        bigshow.Node.SetActive(matches.Count > 0);
        if (matches.Count > 0)
            bigshow.InitUI(matches[0]);
        // The first match is already in the large card, so 7 matches leave 6 for the rows.
        DoRefreshContent(matches.Skip(1));
        // Decided by the whole list, because DoRefreshContent gets an empty sequence when there is
        // just one match, though the page isn't empty then.
        goEmpty.SetActive(matches.Count == 0);
    }

    protected override void Load(bool isNew) => Spectators.DoUpdateTournamentDatas(isNew);

    protected override void HookEnable()
    {
        base.HookEnable();
        Spectators.curType = SpectatorType.wonderful;
        When(Spectators.TournamentDataChangeDlg, ShowMatches);
        Follow(Spectators.thirdPvpInfosChangeCallback, RefreshPrediction);
    }

    /// <summary>What can be watched soon.</summary>
    void RefreshPrediction()
    {
        var now = Util.GetSvrUtcTime();
        // The end counts, not the start, so a match under way stays listed. Announced matches and
        // cup rounds become the same kind of row, which lets them be sorted together by start.
        var rows = Spectators.thirdPvpInfos.Values.Where(match => match.PvpEndTime > now).Select(UISpectatorTournamentRItemData.Of)
            .Concat(TournamentMgr.Instance.AnnouncedRounds(now).Select(UISpectatorTournamentRItemData.Of))
            .OrderBy(row => row.StartTime).ToList();
        (rightPanel.Template, rightPanel.ItemsParams) = (UISpectatorTournamentRItem.Node, rows);
        rightPanel.RefreshItems();
        Coming.SetActive(TournamentMgr.Instance.IsTournamentOpen());
    }
}
