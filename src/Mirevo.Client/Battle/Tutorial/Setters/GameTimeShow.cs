namespace Mirevo.Client.Battle;

/// <summary>The player may think as long as necessary.</summary>
public class GameTimeShow : DateSet
{
    public bool IsInfiniteTimeInReadyPhase;

    protected override void Apply() => GuideManager.Instance.DataSet.IsInfiniteTimeInReadyPhase = IsInfiniteTimeInReadyPhase;
}
