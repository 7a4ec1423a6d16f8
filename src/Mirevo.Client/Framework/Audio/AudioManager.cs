namespace Mirevo.Client.Framework;

/// <summary>
/// Everything that is heard but voice chat: one piece of music, sounds that play once or repeat, and what the heroes say. Its template
/// brings the nodes and distances.
/// </summary>
[ResourceConfig("Audio/AudioManager", useBundle: false)]
public partial class AudioManager : TemplateSingleton<AudioManager>
{
    const float Mute = -80;

    /// <summary>The place of the ear.</summary>
    public Node AudioListenerNode;

    /// <summary>Carries the sources of all sounds. While it is inactive there are none.</summary>
    public Node AudioNode;

    public AudioSource? BgmSource;

    /// <summary>Up to here a sound is as loud as can be.</summary>
    public float SourceFadeDistance = 20;

    /// <summary>From here on it is silent.</summary>
    public float MaxSourceDistance = 30;

    public AudioClipsConfig AudioClipsCfg = new();

    internal readonly AudioClips clips = new();
    float _bgmVolume = 1;
    float _soundVolume = 1;

    public bool AudioEnable
    {
        get => AudioNode is { ActiveSelf: true };
        set
        {
            if (AudioNode != null)
                AudioNode.SetActive(value);
        }
    }

    public bool BgmEnable
    {
        get => BgmSource?.Node.ActiveSelf ?? false;
        set
        {
            if (BgmSource == null)
                return;
            BgmSource.Node.SetActive(value);
            if (value && BgmSource is { Sound: not null, IsPlaying: false, Loops: true })
                BgmSource.Play();
        }
    }

    /// <summary>0 to 1.</summary>
    public float BgmVolume
    {
        get => _bgmVolume;
        set => Mixer.Game.SetVolume("BgmVolume", VolumeToDb(_bgmVolume = value));
    }

    /// <summary>0 to 1.</summary>
    public float SoundVolume
    {
        get => _soundVolume;
        set => Mixer.Game.SetVolume("SoundVolume", VolumeToDb(_soundVolume = value));
    }

    /// <summary>20 decibels from the softest to the loudest; 0 is silence.</summary>
    public static float VolumeToDb(float volume) => volume == 0 ? Mute : volume * 20 - 20;

    public Sound? GetAudioClip(string? clipName) => clips.Load(clipName);

    public AudioClipHandle? GetAudioClipResHandle(string? clipName, bool checkLimit) => clips.Begin(clipName, checkLimit);

    /// <summary>Forgets all sounds that were loaded. Those in use play on.</summary>
    public void Clear() => clips.Clear();

    protected override void Initialize()
    {
        MaxSourceDistance = Math.Max(SourceFadeDistance, MaxSourceDistance);
        BgmVolume = SoundVolume = 1;
        for (var i = 0; i < PreAllocSourceCount; i++)
            _freeSoundSourceList.Add(NewSource());
    }

    protected override void HookLateUpdate() => UpdateSounds();
}
