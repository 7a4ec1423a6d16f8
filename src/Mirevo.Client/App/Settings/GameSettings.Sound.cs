namespace Mirevo.Client.App;

/// <summary>Sound and downloads. Volumes go from 0 to 1.</summary>
public partial class GameSettings
{
    /// <summary>Voice chat is to be heard, or how loud.</summary>
    public readonly Signal NVoiceChanged = new();

    public bool AudioOn { get => Get(true); set => Set(value); }

    public float AudioVolume { get => Prefs.GetFloat(nameof(AudioVolume), 1); set => Prefs.SetFloat(nameof(AudioVolume), value); }

    public bool BgmOn { get => Get(true); set => Set(value); }

    public float BgmVolume { get => Prefs.GetFloat(nameof(BgmVolume), 1); set => Prefs.SetFloat(nameof(BgmVolume), value); }

    /// <summary>Other players are heard.</summary>
    public bool NVoiceOn { get => Get(false); set => SetNow(value, NVoiceChanged); }

    public float NVoiceVolume
    {
        get => Prefs.GetFloat(nameof(NVoiceVolume), 1);
        set
        {
            Prefs.SetFloat(nameof(NVoiceVolume), value);
            Prefs.Save();
            NVoiceChanged.Invoke();
        }
    }

    public bool VoiceOn { get => Get(true); set => Set(value); }

    /// <summary>Large downloads wait for Wi-Fi.</summary>
    public bool OnlyWiFi { get => Get(true, "wifi"); set => SetNow(value, key: "wifi"); }

    public bool ForbidBattleUpdate { get => Get(true); set => SetNow(value); }

    public bool FirstRegister { get => Get(true); set => SetNow(value); }
}
