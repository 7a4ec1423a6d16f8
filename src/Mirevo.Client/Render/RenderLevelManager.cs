namespace Mirevo.Client.Render;

/// <summary>The player's settings for graphics quality and frame rate, stored on the device.</summary>
[AutoCreateSingleton]
public class RenderLevelManager : Singleton<RenderLevelManager>
{
    const string LevelKey = "__CURRENT_RENDER_LEVEL__", RateKey = "__CURRENT_TARGET_FRAME_RATE_LEVEL__";

    /// <summary>Frames per second, by <see cref="TargetFrameRateLevel"/>.</summary>
    static readonly int[] mTargetRateLevels = [40, 60];

    public RenderLevel CurLevel { get; private set; }

    public TargetFrameRateLevel CurRateLevel { get; private set; }

    public override void Initialize()
    {
        SetRenderLevel((RenderLevel)Prefs.GetInt(LevelKey, (int)RenderLevel.High));
        SetTargetFrameRate((TargetFrameRateLevel)Math.Clamp(Prefs.GetInt(RateKey, (int)TargetFrameRateLevel.High), 0, mTargetRateLevels.Length - 1));
    }

    /// <summary>Only stores the value; rendering doesn't depend on it yet.</summary>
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
