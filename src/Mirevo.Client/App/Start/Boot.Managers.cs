namespace Mirevo.Client.App;

public partial class Boot
{
    const int Arabic = 1;
    const int WorkerLimit = 128;

    /// <summary>Pools keep unused objects for this many intervals of the memory check.</summary>
    const float PoolTimes = 30;

    /// <summary>Part of the start. Tools that show a single window call it on its own.</summary>
    public static void CreateManagers()
    {
        // The order matters: later managers use earlier ones while they are created.
        UINotchAdjustMgr.CreateInstance();
        RenderLevelManager.CreateInstance();
        Screen.SleepTimeout = DefaultSleepTime;
        MemoryControlSystem.CreateInstance();
        ABLoader.CreateInstance();
        ABLoaderVersion.CreateInstance().loaderCallbackMap = new ABPathSwichMap();
        ABLoader.Instance.Reload();
        InputListenerManager.CreateInstance();
        EngineResLoader.CreateInstance();
        Films.Install();
        LogHandler.CreateInstance();
        Localization.CreateInstance();
        AudioManager.CreateInstance();
        SceneObjectPoolMgr.CreateInstance();
        UISystem.CreateInstance();
        Scheduler.CreateInstance();
        GameSettings.Instance.ApplySettings();
        UIAtlasManager.CreateInstance();
        PlatformBridge.CreateInstance();
        ServerLocalizationManager.CreateInstance();
        GlobalConfig.Instance.UpdateRoleVoiceNameAppend();
        ParticleSystemControllerSystem.CreateInstance();
        AutoDestroyManager.Instance.allocateStagety = ParticleSystemControllerSystem.Instance;
        ThreadPool.SetMaxThreads(WorkerLimit, WorkerLimit);
        RenderLevelResControllerSystem.CreateInstance();
    }

    static void ChooseLanguages()
    {
        const string languageKey = "_use_language__";
        if (PlatformBridge.Instance.IsCbChannelID() && !Prefs.Has(languageKey))
            Prefs.SetInt(languageKey, Arabic);
        Localization.SetCfgLanguages(GlobalConfig.Instance.GetChannelConfig().SupportLanguages);
    }

    static void ApplyMemConfig()
    {
        var config = GlobalConfig.Instance;
        var memory = config.GetCheckConfigByMemSize(config.GetDevicePerformanceConfig().MemConfig, Device.Memory);
        SceneObjectPoolMgr.Instance.freeTime = memory.CheckTime * PoolTimes;
    }
}
