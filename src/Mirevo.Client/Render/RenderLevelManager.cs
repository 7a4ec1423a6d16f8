namespace Mirevo.Client.Render;

/// <summary>The quality that the player chose for pictures and movement. Both choices outlive the program.</summary>
[AutoCreateSingleton]
public class RenderLevelManager : Singleton<RenderLevelManager>
{
    const string LevelKey = "__CURRENT_RENDER_LEVEL__", RateKey = "__CURRENT_TARGET_FRAME_RATE_LEVEL__";

    /// <summary>Frames in a second, by <see cref="TargetFrameRateLevel"/>.</summary>
    static readonly int[] mTargetRateLevels = [40, 60];

    public RenderLevel CurLevel { get; private set; }

    public TargetFrameRateLevel CurRateLevel { get; private set; }

    public override void Initialize()
    {
        SetRenderLevel((RenderLevel)Prefs.GetInt(LevelKey, (int)RenderLevel.High));
        SetTargetFrameRate((TargetFrameRateLevel)Math.Clamp(Prefs.GetInt(RateKey, (int)TargetFrameRateLevel.High), 0, mTargetRateLevels.Length - 1));
    }

    /// <summary>What is drawn does not change with it yet.</summary>
    [Pending]
    public void SetRenderLevel(RenderLevel level)
    {
        CurLevel = level;
        Prefs.SetInt(LevelKey, (int)level);
        UINotchAdjustMgr.Instance.SetRenderLevel(level);
    }

    public void SetTargetFrameRate(TargetFrameRateLevel level)
    {
        CurRateLevel = level;
        Prefs.SetInt(RateKey, (int)level);
        Time.TargetRate = mTargetRateLevels[(int)level];
    }
}
