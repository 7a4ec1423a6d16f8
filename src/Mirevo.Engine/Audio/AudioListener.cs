namespace Mirevo.Engine;

/// <summary>Marks the place of the ear. Whoever plays sounds works out their distance to it.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> all = [];

    public static AudioListener? Present => all.Count > 0 ? all[^1] : null;

    protected override void HookEnable() => all.Add(this);

    protected override void HookDisable() => all.Remove(this);
}
