namespace Mirevo.Client.Assets;

/// <summary>Languages of the heroes' voices.</summary>
public partial class AudioManager
{
    const string RoleVoicePrefsKey = "__rolevoice_key__";

    readonly Dictionary<string, string> _lagNameAppDics = [];
    readonly List<string> _allSupRoleVoices = [];

    /// <summary>Languages the player can choose.</summary>
    public List<string> AllSupportRoleVoices => _allSupRoleVoices;

    public string CurRoleVoiceKey { get; private set; } = "";

    /// <summary>File name suffixes by language, for editions with one voice per language.</summary>
    public IReadOnlyDictionary<LanguageType, string> LanguageNameAppend { get; private set; } = new Dictionary<LanguageType, string>();

    public void SetLanguageNameAppend(IReadOnlyDictionary<LanguageType, string>? dics) => LanguageNameAppend = dics ?? LanguageNameAppend;

    public void SetRoleVoiceAuthCountryData(RoleVoiceAuthCountry[]? datas)
    {
        foreach (var data in datas ?? [])
            _lagNameAppDics[data.Key] = data.App;
    }

    public void UpdateRoleVoice(IEnumerable<string>? allSup, string cur)
    {
        if (allSup != null)
        {
            _allSupRoleVoices.Clear();
            _allSupRoleVoices.AddRange(allSup);
        }
        SetRoleVoiceKey(cur);
    }

    /// <summary>Also stored for the next start.</summary>
    public void SetRoleVoiceKey(string key)
    {
        CurRoleVoiceKey = key;
        Prefs.SetText(RoleVoicePrefsKey, key);
        Prefs.Save();
    }

    /// <summary>File name suffix of the current language.</summary>
    public string GetCurrentLanguageAudioFileAppend() => _lagNameAppDics.GetValueOrDefault(CurRoleVoiceKey, "").Trim();
}
