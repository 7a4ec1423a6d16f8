namespace Mirevo.Client.Lobby;

/// <summary>Rewards for the points of an entry, along a bar.</summary>
public class CupPointAwards : UILink
{
    public Text CurScoreText;
    public Image AwardProgress;
    public Node ProgressAwardRect, AwardProgressEffectObj;
    public UIProgressAwardItem ProgressAwardItem;

    readonly List<UIProgressAwardItem> _steps = [];
    TournamentPackInfo? _cup;

    /// <summary>Null for a cup that doesn't count points.</summary>
    public static TournamentAwardsData? RowOf(TournamentPackInfo cup) => TournamentUtility.GetProgressTournamentAwards(cup)
        .FirstOrDefault(static row => row.TournamentAwardType == TOURNAMENTAWARDTYPE.TournamentawardRankProgress);

    public static List<TournamentProgressAwardNodeData> StepsOf(TournamentPackInfo cup, TournamentAwardsData row)
    {
        var points = cup.StatusInfo.Points.GetValueOrDefault(row.TournamentPointId);
        return [.. row.RangeAwards.Index().Where(static step => step.Item is { Awards: [{ Count: > 0 }, ..] }).Select(step =>
            new TournamentProgressAwardNodeData(step.Index, step.Item.Min, step.Item.Awards, points >= step.Item.Min,
                cup.StatusInfo.PointAwardProgress.Contains(step.Item.Min), node => Click(cup, row, node)))];
    }

    public override void Initialize() => ProgressAwardItem.Node.SetActive(false);

    public void Show(TournamentPackInfo cup, TournamentAwardsData row)
    {
        _cup = cup;
        var (steps, points) = (StepsOf(cup, row), cup.StatusInfo.Points.GetValueOrDefault(row.TournamentPointId));
        CurScoreText.Content = Localization.GetText("Tournament_EntryPoints", points);
        _steps.ShowFor(steps, ProgressAwardItem, ProgressAwardRect, static (item, step) => item.Init(step));
        for (var place = 0; place < steps.Count; place++)
            PutAt(_steps[place].Node, (place + 1f) / steps.Count);
        AwardProgress.FillAmount = ShareOf(steps, points);
        AwardProgressEffectObj.SetActive(AwardProgress.FillAmount > 0);
        PutAt(AwardProgressEffectObj, AwardProgress.FillAmount);
    }

    /// <summary>What each place of a match gives.</summary>
    public void OnClickRuleBtn()
    {
        if (_cup is { } cup)
            UIScoreAwardRulePopup.Open(cup);
    }

    static void PutAt(Node node, float share)
    {
        var rect = (RectNode)node;
        rect.AnchorMin = rect.AnchorMax = new Vector2(share, rect.AnchorMin.Y);
    }

    /// <summary>Chests have equal distances, whatever they cost.</summary>
    static float ShareOf(List<TournamentProgressAwardNodeData> steps, uint points)
    {
        var reached = steps.FindLastIndex(static step => step.IsAchieve) + 1;
        if (reached == steps.Count)
            return reached == 0 ? 0 : 1;
        var before = reached == 0 ? 0 : steps[reached - 1].ProgressValue;
        return (reached + (points - before) / (float)(steps[reached].ProgressValue - before)) / steps.Count;
    }

    static void Click(TournamentPackInfo cup, TournamentAwardsData row, TournamentProgressAwardNodeData step)
    {
        if (step.CanGet)
            TournamentMgr.Instance.ReqGetTournamentPointAward(cup.TournamentId, row.TournamentAwardId, step.ProgressValue);
        else
            FunctionSkip.TournamentOpenUIByGoodsData(step, eTipsPos: eTipsPos.Above);
    }
}
