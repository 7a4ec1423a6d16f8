namespace Mirevo.Engine;

/// <summary>Marks the place of the ear. Whoever plays sounds works out their distance to it.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> _all = [];

    public static AudioListener? Present => _all.Count > 0 ? _all[^1] : null;

    protected override void HookEnable() => _all.Add(this);

    protected override void HookDisable() => _all.Remove(this);
}
