using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>
/// Frees what is not in use when the program has grown large, when the system runs short, or when somebody asks. If that doesn't bring the
/// program below the limit, the limit rises: what is needed would only be loaded again.
/// </summary>
[AutoCreateSingleton]
public class MemoryControlSystem : ComponentSingleton<MemoryControlSystem>
{
    const int Megabyte = 20;
    const double CheckInterval = 1;

    /// <summary>Called each time before anything is freed.</summary>
    public static readonly Signal UnloadDelegate = new();

    readonly Leftovers _leftovers = new();

    MemoryConfig _memConfig = new();
    bool _needUnload, _isForceMode, _isUnloading;
    double _nextCheck, _lastUnloadTime = -100;

    /// <summary>Megabytes by which both limits have risen.</summary>
    public int MemoryThreshBias { get; private set; }

    public override void Initialize()
    {
        When(ResUtility.ResUpdateCallback, ReloadConfig);
        When(Device.LowMemory, ForceUnload);
        ReloadConfig();
    }

    /// <summary>
    /// True when much is being loaded: as soon as that is over, what it has left behind is freed, once. Never set it where a pause would be
    /// felt, as in a match.
    /// </summary>
    public bool HasLeftovers { set => _leftovers.AreExpected = value; }

    /// <summary>For quiet moments: frees memory a little before the game would do so by itself.</summary>
    public void TryUnloadIfNeeded()
    {
        if (!_needUnload && !_isUnloading)
            _needUnload = IsAbove(_memConfig.TryUnloadThresh);
    }

    /// <summary>With the next frame, so that several wishes of a frame are one. Also takes unused objects out of their pools.</summary>
    public void ForceUnload() => _needUnload = _isForceMode = true;

    public IEnumerator ForceUnloadAndWait()
    {
        ForceUnload();
        return WaitUnloadFinish();
    }

    public IEnumerator WaitUnloadFinish()
    {
        while (_needUnload || _isUnloading)
            yield return null;
    }

    protected override void HookEnable() => StartRoutine(Watch());

    /// <summary>Looks at the clock on the wall: it must not wait for a game that stands still.</summary>
    IEnumerator Watch()
    {
        var pause = Wait.Until(() => _needUnload || Time.Real >= _nextCheck);
        while (true)
        {
            _nextCheck = Time.Real + CheckInterval;
            yield return pause;
            _needUnload |= IsAbove(_memConfig.ForceUnloadThresh);
            if (!_needUnload)
            {
                _leftovers.Look();
                continue;
            }
            yield return StartRoutine(Unload()); // a routine of its own: if it fails, this one goes on
            _nextCheck = Time.Real + CheckInterval;
            yield return pause; // what is collected beside the game takes a moment, for which nobody who asks again has to wait
            AdaptLimit();
        }
    }

    IEnumerator Unload()
    {
        _isUnloading = true;
        if (DebugConfig.IsDebugMode)
            Log.Warning("Begin Release Memory");
        try
        {
            while (_needUnload) // somebody may ask again meanwhile
            {
                var isForced = _isForceMode;
                _needUnload = _isForceMode = false;
                UnloadDelegate.Invoke();
                if (isForced)
                {
                    SceneObjectPoolMgr.ClearUnused();
                    EngineResLoader.Instance.ForceUnloadUnused();
                }
                yield return null;
                if (ABLoader.HasInstance)
                    yield return ABLoader.Instance.UnloadUnusedAssetsRoutine();
                BufferAllocator.ClearAll();
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            }
        }
        finally
        {
            _isUnloading = false;
            _lastUnloadTime = Time.Real;
        }
    }

    void AdaptLimit()
    {
        var used = AppUtil.GetUsedMemory();
        if (DebugConfig.IsDebugMode)
            Log.Warning("End Release Memory: " + used);
        var most = Math.Max(0, Device.Memory / 2 - _memConfig.ForceUnloadThresh);
        MemoryThreshBias = used < Limit(_memConfig.ForceUnloadThresh)
            ? Math.Max(0, MemoryThreshBias - _memConfig.ThreshIncStep)
            : Math.Min(most, MemoryThreshBias + _memConfig.ThreshIncStep);
    }

    bool IsAbove(int threshold) => Time.Real - _lastUnloadTime > _memConfig.CheckTime && AppUtil.GetUsedMemory() >= Limit(threshold);

    long Limit(int threshold) => (long)(threshold + MemoryThreshBias) << Megabyte;

    void ReloadConfig()
    {
        var config = GlobalConfig.Instance;
        _memConfig = config.GetCheckConfigByMemSize(config.GetDevicePerformanceConfig().MemConfig, Device.Memory);
    }
}
