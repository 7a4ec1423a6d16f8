namespace Mirevo.Client.Assets;

/// <summary>Plays music, sounds and hero voices; everything except voice chat. Its template contains the nodes and distances.</summary>
[ResourceConfig("Audio/AudioManager", useBundle: false)]
public partial class AudioManager : TemplateSingleton<AudioManager>
{
    const float Mute = -80;

    /// <summary>Position of the listener.</summary>
    public Node AudioListenerNode;

    /// <summary>Parent of all sources except those of music. While it is inactive, none of them plays.</summary>
    public Node AudioNode;

    public AudioSource? BgmSource;

    /// <summary>Up to this distance, sounds have full volume.</summary>
    public float SourceFadeDistance = 20;

    /// <summary>From this distance on, sounds are silent.</summary>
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
            if (AudioNode == null)
                return;
            AudioNode.SetActive(value);
            SetMixer();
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
            SetMixer();
            if (value && BgmSource is { Sound: not null, IsPlaying: false, Loops: true })
                BgmSource.Play();
        }
    }

    /// <summary>0 to 1.</summary>
    public float BgmVolume
    {
        get => _bgmVolume;
        set
        {
            _bgmVolume = value;
            SetMixer();
        }
    }

    /// <summary>0 to 1.</summary>
    public float SoundVolume
    {
        get => _soundVolume;
        set
        {
            _soundVolume = value;
            SetMixer();
        }
    }

    /// <summary>Converts a volume from 0 to 1 to decibels: 0 is silence, anything else between −20 and 0 dB.</summary>
    public static float VolumeToDb(float volume) => volume == 0 ? Mute : volume * 20 - 20;

    public Sound? GetAudioClip(string? clipName) => clips.Load(clipName);

    public AudioClipHandle? GetAudioClipResHandle(string? clipName, bool checkLimit) => clips.Begin(clipName, checkLimit);

    /// <summary>Clears the cache. Playing sounds continue.</summary>
    public void Clear() => clips.Clear();

    protected override void Initialize()
    {
        MaxSourceDistance = Math.Max(SourceFadeDistance, MaxSourceDistance);
        BgmVolume = SoundVolume = 1;
        for (var i = 0; i < PreAllocSourceCount; i++)
            _freeSoundSourceList.Add(NewSource());
    }

    protected override void HookLateUpdate() => UpdateSounds();

    /// <summary>The mixer alone knows switches and volumes, so they count for everything that is heard, films included.</summary>
    void SetMixer()
    {
        Mixer.Game.SetVolume("BgmVolume", BgmEnable ? VolumeToDb(_bgmVolume) : Mute);
        Mixer.Game.SetVolume("SoundVolume", AudioEnable ? VolumeToDb(_soundVolume) : Mute);
    }
}
