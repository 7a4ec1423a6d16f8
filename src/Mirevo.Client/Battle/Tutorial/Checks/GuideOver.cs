namespace Mirevo.Client.Battle;

/// <summary>The tutorial is over, or has come to a round.</summary>
public class GuideOver : StateCheck
{
    public bool IsRoundOver;
    public int RoundCount;
    public bool IsGuideOver = true;

    public override bool IsMet => GuidePanel.Instance is not { Button_Leave.Node.ActiveSelf: true }
        && (IsGuideOver && GuideManager.Instance.CurState == GuideManager.State.Over
            || IsRoundOver && BattleLogicHelper.Context.currentRound >= RoundCount);
}
