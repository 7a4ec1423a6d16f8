namespace Mirevo.Client.Render;

/// <summary>Keeps the light and air of a backdrop, so that they can return.</summary>
public class SceneSettingRecorder : Component
{
    /// <summary>Records the scene's own air if nothing else was prepared.</summary>
    [Authored] public bool AutoSave = true;

    [Authored] public bool AutoApply = true;
    [Authored] public bool IsForce;
    [Authored] public SceneSettingConfig[] Configs = [];

    public void Apply(int cfgIdx)
    {
        if (cfgIdx < 0 || cfgIdx >= Configs.Length || !IsForce && SceneSettingCache.ForceFlag)
            return;
        Configs[cfgIdx].ApplyLightSettings(false);
        Configs[cfgIdx].ApplyRenderSettings();
    }

    /// <summary>Takes over what is in force now.</summary>
    public void Save(int cfgIdx)
    {
        if (cfgIdx < 0)
            return;
        while (Configs.Length <= cfgIdx)
            Configs = [.. Configs, new SceneSettingConfig()];
        Configs[cfgIdx] = new SceneSettingConfig();
    }

    protected override void HookEnable()
    {
        if (AutoSave && Configs.Length == 0)
            Save(0);
        SceneSettingCache.AddSettingCache(this);
        if (AutoApply)
            SceneSettingCache.ReApplySetting();
    }

    protected override void HookDisable() => SceneSettingCache.RemoveSettingCache(this);
}
