namespace Mirevo.Client.Render;

/// <summary>The player's settings for graphics quality and frame rate, stored on the device.</summary>
[AutoCreateSingleton]
public class RenderLevelManager : Singleton<RenderLevelManager>
{
    const string LevelKey = "__CURRENT_RENDER_LEVEL__", RateKey = "__CURRENT_TARGET_FRAME_RATE_LEVEL__";

    /// <summary>Frames per second, by <see cref="TargetFrameRateLevel"/>.</summary>
    static readonly int[] _mTargetRateLevels = [40, 60];

    readonly List<IRenderLevelObject> _renderLevelObjs = [];

    /// <summary>The player has chosen something, perhaps the same as before.</summary>
    public readonly Signal Changed = new();

    public RenderLevel CurLevel { get; private set; } = RenderLevel.Unknown;

    public TargetFrameRateLevel CurRateLevel { get; private set; }

    public override void Initialize()
    {
        AddRenderLevelObject(new RenderLevelObject_Resolution());
        AddRenderLevelObject(new RenderLevelObject_QualitySetting());
        SetRenderLevel((RenderLevel)Math.Clamp(Prefs.GetInt(LevelKey, (int)AutoCheckRenderLevel()), 0, (int)RenderLevel.VeryHigh));
        SetTargetFrameRate((TargetFrameRateLevel)Math.Clamp(Prefs.GetInt(RateKey), 0, _mTargetRateLevels.Length - 1));
    }

    /// <summary>What a new player begins with.</summary>
    public static RenderLevel AutoCheckRenderLevel() => RenderLevel.Low;

    public void SetRenderLevel(RenderLevel level)
    {
        CurLevel = level;
        Prefs.SetInt(LevelKey, (int)level);
        Log.Info($"Set Current Render Level: {level}");
        for (var i = 0; i < _renderLevelObjs.Count; i++) // some register others
            _renderLevelObjs[i].SetRenderLevel(level);
        Changed.Invoke();
    }

    /// <summary>It hears of the next change, not of the present level.</summary>
    public void AddRenderLevelObject(IRenderLevelObject rlo) => _renderLevelObjs.Add(rlo);

    public void RemoveRenderLevelObject(IRenderLevelObject rlo) => _renderLevelObjs.Remove(rlo);

    /// <summary>The first of its class.</summary>
    public T? GetRenderLevelObject<T>() where T : class, IRenderLevelObject => _renderLevelObjs.OfType<T>().FirstOrDefault();

    public void SetTargetFrameRate(TargetFrameRateLevel level)
    {
        CurRateLevel = level;
        Prefs.SetInt(RateKey, (int)level);
        Time.TargetRate = _mTargetRateLevels[(int)level];
        Changed.Invoke();
    }
}
