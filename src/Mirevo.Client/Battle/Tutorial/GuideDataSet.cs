namespace Mirevo.Client.Battle;

public class GuideDataSet
{
    /// <summary>The player may think as long as necessary.</summary>
    public bool IsInfiniteTimeInReadyPhase;
}
