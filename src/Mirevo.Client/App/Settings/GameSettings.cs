using System.Runtime.CompilerServices;

namespace Mirevo.Client.App;

/// <summary>
/// The player's options on this device. Each is one entry in <see cref="Prefs"/>; its callback runs when it changes.
/// </summary>
[AutoCreateSingleton]
public partial class GameSettings : Singleton<GameSettings>
{
    const string InstallKey = "InstallLogin";

    /// <summary>Marks a complete download of all resources.</summary>
    public static readonly string ALL_DOWNLOAD_TAG_FILENAME = ResUtility.LocalizedDataPath + "updatetag.bin";

    /// <summary>Raised after the options were applied.</summary>
    public readonly Signal SettingUpdateCallback = new();

    /// <summary>True once for each installation.</summary>
    public bool IsInstallLogin
    {
        get
        {
            if (Prefs.GetInt(InstallKey) != 0)
                return false;
            Prefs.SetInt(InstallKey, 1);
            return true;
        }
    }

    /// <summary>Always true: every installation is complete.</summary>
    public bool IsAllDownLoaded { get => true; set { } }

    public int PictureQuality => (int)RenderLevelManager.Instance.CurLevel;

    public int HighFps => (int)RenderLevelManager.Instance.CurRateLevel;

    /// <summary>Applies the options for sound, voice and graphics.</summary>
    public void ApplySettings()
    {
        try
        {
            if (AudioManager.HasInstance)
            {
                var audio = AudioManager.Instance;
                (audio.BgmEnable, audio.AudioEnable) = (BgmOn, AudioOn);
                (audio.BgmVolume, audio.SoundVolume) = (BgmVolume, AudioVolume);
            }
            NVoiceChanged.Invoke();
            ApplyPictureQualityLevel();
            SettingUpdateCallback.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "apply settings");
        }
    }

    public void ApplyPictureQualityLevel() => RenderLevelManager.Instance.SetRenderLevel((RenderLevel)PictureQuality);

    public void ApplyFps() => RenderLevelManager.Instance.SetTargetFrameRate((TargetFrameRateLevel)HighFps);

    /// <summary>Chooses between the two versions of pictures that contain text.</summary>
    public bool IsChinese() =>
        Localization.CurrentLanguage == "Chinese" || Localization.CurrentLanguageType == LanguageType.ChineseSimplified;

    static bool Get(bool fallback, [CallerMemberName] string key = "") => Prefs.GetInt(key, fallback ? 1 : 0) == 1;

    static void Set(bool value, Signal<bool>? told = null, [CallerMemberName] string key = "")
    {
        Prefs.SetInt(key, value ? 1 : 0);
        told?.Invoke(value);
    }

    /// <summary>Like <see cref="Set"/>, but writes to disk immediately.</summary>
    static void SetNow(bool value, Signal? told = null, [CallerMemberName] string key = "")
    {
        Set(value, key: key);
        Prefs.Save();
        told?.Invoke();
    }
}
