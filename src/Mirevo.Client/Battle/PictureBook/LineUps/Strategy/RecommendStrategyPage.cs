namespace Mirevo.Client.Battle;

/// <summary>A line-up of somebody, with what can be done with it.</summary>
public abstract class RecommendStrategyPage<T> : StrategyPage<T>, InterfaceRecommendShare where T : RecommendStrategyPage<T>
{
    /// <summary>Who made it and when, and what it has achieved.</summary>
    public Text txtFacts;
    public LineUpActions Actions;

    /// <summary>The row of pieces.</summary>
    public ScrollView ScrollView;

    /// <param name="arg">A <see cref="RecommendBaseItem"/>.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not RecommendBaseItem lineUp)
            return;
        txtFacts.Content = string.Join(" · ", new[]
        {
            lineUp.UserName, lineUp.GetCupStrByGrade, lineUp.GetTime, lineUp.GetRaceCountStr, lineUp.GetWinRateStr, lineUp.GetThumbNumStr,
        }.Where(static fact => fact != ""));
        txtFacts.Node.SetActive(txtFacts.Content != "");
        Actions.Show(lineUp);
        Show(lineUp.GetRecommendName, lineUp.content, lineUp.GetChessCardRes, lineUp.GetIdentityDatas);
        ScrollView.Horizontal = ContentSimple.ConstraintCount > Fitting;
        ScrollView.HorizontalPosition = 0;
    }

    public void ShareClick(RecommendBaseItem? lineUp) => UIPicRecommendShare.Share(lineUp, this);
}

public class UIPicRecommendStrategy : RecommendStrategyPage<UIPicRecommendStrategy>;

public class UIPicBattleRecommendStrategy : RecommendStrategyPage<UIPicBattleRecommendStrategy>;
