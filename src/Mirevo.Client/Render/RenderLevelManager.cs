namespace Mirevo.Client.Render;

/// <summary>The quality that the player chose for pictures and movement.</summary>
[AutoCreateSingleton]
public class RenderLevelManager : Singleton<RenderLevelManager>
{
    [Pending]
    public RenderLevel CurLevel { get; private set; } = RenderLevel.High;

    [Pending]
    public TargetFrameRateLevel CurRateLevel { get; private set; } = TargetFrameRateLevel.High;

    [Pending]
    public void SetRenderLevel(RenderLevel level)
    {
        CurLevel = level;
        UINotchAdjustMgr.Instance.SetRenderLevel(level);
    }

    [Pending]
    public void SetTargetFrameRate(TargetFrameRateLevel level) => CurRateLevel = level;
}
