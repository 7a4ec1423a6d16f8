/*
 * Decides which languages are offered and which one is current. ResetLanguages builds the
 * supported list, then picks the stored or device language through GetCanUseLanguage and loads its
 * texts. SetLanguage saves a player's choice and switches through the CurrentLanguage setter. The
 * current language is held twice, as type and as file name, so code that changes one must change
 * the other.
 */
namespace Mirevo.Client.Config;

/// <summary>Choosing the language.</summary>
public partial class Localization
{
    const string _proKeyLanguage = "_use_language__";

    static string _cfgLanguages = "";

    readonly List<Language> _supportLanguages = [];
    List<(LanguageType Type, string Name)>? _supLagList;
    string _curLanguage = "";
    LanguageType _curLanguageType = LanguageType.Unknown;

    /// <summary>File name of the current language.</summary>
    public static string CurrentLanguage
    {
        get => Instance._curLanguage;
        set
        {
            if (CurrentLanguage == value)
                return;
            Instance._curLanguage = value;
            // Raised before the reload, so handlers still find the old texts; those that need the
            // new ones wait for DataChgDlg, which ReloadLanguage raises at its end.
            LanguageChanged.Invoke(value);
            ReloadLanguage();
        }
    }

    public static LanguageType CurrentLanguageType => Instance._curLanguageType;

    /// <summary>The current language's own name.</summary>
    public static string CurrentLanguageText => Instance.Supported(CurrentLanguageType)?.DisplayName ?? "";

    /// <summary>The current language's short code in addresses and files.</summary>
    public static string CurrentLanguageSimple => Language.Of(CurrentLanguageType).ServerCode;

    public static bool IsCurrentLanguageTypeIsChines =>
        CurrentLanguageType is LanguageType.Chinese or LanguageType.ChineseSimplified or LanguageType.ChineseTraditional;

    /// <param name="supLags">Languages of this edition, separated by commas; if empty, the host decides.</param>
    /// <returns>False if they haven't changed.</returns>
    public static bool SetCfgLanguages(string? supLags)
    {
        supLags ??= "";
        if (supLags == _cfgLanguages)
            return false;
        // Must be stored before ResetLanguages runs, which reads it to build the supported list.
        _cfgLanguages = supLags;
        Instance.ResetLanguages();
        return true;
    }

    /// <summary>Remembers the choice for the next start.</summary>
    /// <returns>False for the current language and unsupported ones.</returns>
    public static bool SetLanguage(LanguageType type)
    {
        var texts = Instance;
        // GetCanUseLanguage returns a usable type unchanged, so a different result means
        // rejection. Chinese is rejected too, because it comes back as ChineseSimplified.
        if (type == texts._curLanguageType || texts.GetCanUseLanguage(type) != type)
            return false;
        // Set before CurrentLanguage, whose setter raises events: handlers that call GetText need
        // the new type for its Arabic check.
        texts._curLanguageType = type;
        Prefs.SetInt(_proKeyLanguage, (int)type);
        Prefs.Save();
        CurrentLanguage = texts.FileOf(type);
        return true;
    }

    public static string GetLanguageSimple(LanguageType type) => Language.Of(type).Code;

    /// <summary>The name of a language by its code; that of English for an unknown one.</summary>
    public static string GetLanguageBySimple(string code) =>
        (Instance.Supported(Language.OfCode(code).Type) ?? Instance.Supported(LanguageType.English))?.DisplayName ?? "";

    /// <summary>Languages the player can choose from.</summary>
    public static List<(LanguageType Type, string Name)> GetSupportLanguages() =>
        Instance._supLagList ??= Instance._supportLanguages.ConvertAll(language => (language.Type, language.DisplayName));

    /// <summary>
    /// Only checks and logs, without switching the language. The match is exact: Chinese in the
    /// list doesn't cover ChineseSimplified.
    /// </summary>
    public static bool EnsureLauguageIn(List<LanguageType> allTypes)
    {
        Log.Info($"Instance.CurrentLanguageType == {CurrentLanguageType}   allTypes.count =={allTypes.Count}");
        var isIn = allTypes.Contains(CurrentLanguageType);
        Log.Info("EnsureLauguageIn ==" + (isIn ? "yes" : "no"));
        return isIn;
    }

    /// <summary>Selects the player's stored language, or else that of the device.</summary>
    public void ResetLanguages()
    {
        InitSupportLanguages();
        var chosen = Prefs.GetInt(_proKeyLanguage, -1);
        // The types start at 1, so -1 can only mean that nothing is stored. Stored choices are
        // checked as well, since the edition's languages may differ by now.
        _curLanguageType = GetCanUseLanguage(chosen < 0 ? SystemLanguage.Current : (LanguageType)chosen);
        // Writes the field directly, so LanguageChanged isn't raised here; ReloadLanguage still
        // raises DataChgDlg.
        _curLanguage = FileOf(_curLanguageType);
        ReloadLanguage();
    }

    void InitSupportLanguages()
    {
        // "Japanese, english," becomes "japanese" and "english", matching the lower-case tokens in
        // Language.All.
        var tokens = (_cfgLanguages != "" ? _cfgLanguages : HostLanguages()).ToLowerInvariant()
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        _supportLanguages.Clear();
        // Without tokens, all languages are supported. The order is that of Language.All, not of
        // the configured list.
        _supportLanguages.AddRange(Language.All.Where(language => tokens.Length == 0 || tokens.Contains(language.Token)));
    }

    static string HostLanguages()
    {
        try
        {
            return AppUtil.GetSupportLanguages() ?? "";
        }
        catch (HostCallException)
        {
            // A failed host call counts as an empty list, which allows all languages.
            return "";
        }
    }

    LanguageType GetCanUseLanguage(LanguageType type)
    {
        // Language.All has no entry for Chinese, so it stands for the simplified variant.
        if (type == LanguageType.Chinese)
            type = LanguageType.ChineseSimplified;
        if (type == LanguageType.ChineseSimplified || Supported(type) != null)
            return type;
        // The list is empty if no configured token is known; English then keeps it usable.
        if (_supportLanguages.Count == 0)
            _supportLanguages.Add(Language.English);
        // On a French device, "japanese" alone gives Japanese, but "japanese,english" gives
        // English.
        return _supportLanguages.Count == 1 ? _supportLanguages[0].Type : LanguageType.English;
    }

    Language? Supported(LanguageType type) => _supportLanguages.Find(language => language.Type == type);

    string FileOf(LanguageType type) => Supported(type)?.FileName ?? DefaultLanguage;
}
