namespace Mirevo.Client.Render;

/// <summary>The player's settings for graphics quality and frame rate, stored on the device.</summary>
[AutoCreateSingleton]
public class RenderLevelManager : Singleton<RenderLevelManager>
{
    const string LevelKey = "__CURRENT_RENDER_LEVEL__", RateKey = "__CURRENT_TARGET_FRAME_RATE_LEVEL__";

    /// <summary>Frames per second, by <see cref="TargetFrameRateLevel"/>.</summary>
    static readonly int[] mTargetRateLevels = [40, 60];

    readonly List<IRenderLevelObject> mRenderLevelObjs = [new RenderLevelObject_Resolution(), new RenderLevelObject_QualitySetting()];

    public RenderLevel CurLevel { get; private set; } = RenderLevel.Unknown;

    public TargetFrameRateLevel CurRateLevel { get; private set; }

    public override void Initialize()
    {
        SetRenderLevel((RenderLevel)Math.Clamp(Prefs.GetInt(LevelKey, (int)AutoCheckRenderLevel()), 0, (int)RenderLevel.VeryHigh));
        SetTargetFrameRate((TargetFrameRateLevel)Math.Clamp(Prefs.GetInt(RateKey), 0, mTargetRateLevels.Length - 1));
    }

    /// <summary>What a new player begins with.</summary>
    public static RenderLevel AutoCheckRenderLevel() => RenderLevel.Low;

    public void SetRenderLevel(RenderLevel level)
    {
        CurLevel = level;
        Prefs.SetInt(LevelKey, (int)level);
        for (var i = 0; i < mRenderLevelObjs.Count; i++) // one may bring another
            mRenderLevelObjs[i].SetRenderLevel(level);
        UINotchAdjustMgr.Instance.SetRenderLevel(level);
    }

    /// <summary>It hears of the next change.</summary>
    public void AddRenderLevelObject(IRenderLevelObject rlo) => mRenderLevelObjs.Add(rlo);

    public void RemoveRenderLevelObject(IRenderLevelObject rlo) => mRenderLevelObjs.Remove(rlo);

    public T? GetRenderLevelObject<T>() where T : class => mRenderLevelObjs.OfType<T>().FirstOrDefault();

    public void SetTargetFrameRate(TargetFrameRateLevel level)
    {
        CurRateLevel = level;
        Prefs.SetInt(RateKey, (int)level);
        Time.TargetRate = mTargetRateLevels[(int)level];
    }
}
