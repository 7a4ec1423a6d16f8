namespace Mirevo.Client.Config;

/// <summary>A language of the game.</summary>
/// <param name="Token">Name in the editions' lists of supported languages.</param>
/// <param name="FileName">Name of its text file.</param>
/// <param name="DisplayName">Its name in the language itself.</param>
/// <param name="Code">Code in addresses and requests.</param>
/// <param name="ServerCode">Code on web pages that support only a few languages.</param>
sealed record Language(string Token, LanguageType Type, string FileName, string DisplayName, string Code, string ServerCode)
{
    /// <summary>In display order.</summary>
    public static readonly Language[] All =
    [
        new("chinese", LanguageType.ChineseSimplified, "Chinese", "简体中文", "zh-Hans", "zh_CN"),
        new("chinesetraditional", LanguageType.ChineseTraditional, "ChineseTraditional", "繁體中文", "zh-Hant", "zh_TW"),
        new("japanese", LanguageType.Japanese, "Japanese", "日本語", "ja", "ja"),
        new("english", LanguageType.English, "English", "English", "en", "en"),
        new("french", LanguageType.French, "French", "Français", "fr", "fr"),
        new("spanish", LanguageType.Spanish, "Spanish", "Español", "es", "es"),
        new("russian", LanguageType.Russian, "Russian", "Русский", "ru", "ru"),
        new("korean", LanguageType.Korean, "Korean", "한국어", "ko", "ko"),
        new("german", LanguageType.German, "German", "Deutsch", "de", "de"),
        new("portuguese", LanguageType.Portuguese, "Portuguese", "Português", "pt", "pt"),
        new("vietnamese", LanguageType.Vietnamese, "Vietnamese", "Tiếng Việt", "vi", "vi"),
        new("thai", LanguageType.Thai, "Thai", "ไทย", "th", "th"),
        new("indonesian", LanguageType.Indonesian, "Indonesian", "Bahasa Indonesia", "id", "id"),
        new("turkish", LanguageType.Turkish, "Turkish", "Türkçe", "tr", "tr"),
        new("arabic", LanguageType.Arabic, "Arabic", "\uFBFD\uFEB3\u0631\uFE8E\uFED3", "ar", "en"), // already shaped and in visual order
        new("italian", LanguageType.Italian, "Italian", "Italia", "it-IT", "en"),
    ];

    /// <summary>Has codes but no texts.</summary>
    static readonly Language _brazilian = new("", LanguageType.Icelandic, "", "", "pt_BR", "pt_BR");

    public static readonly Language English = Of(LanguageType.English);

    /// <summary>Returns English for a language without codes.</summary>
    public static Language Of(LanguageType type) =>
        Find(other => other.Type == (type == LanguageType.Chinese ? LanguageType.ChineseSimplified : type));

    /// <summary>Returns English for an unknown code.</summary>
    public static Language OfCode(string code) => Find(other => other.Code == code);

    static Language Find(Predicate<Language> isSought) =>
        Array.Find(All, isSought) ?? (isSought(_brazilian) ? _brazilian : Array.Find(All, other => other.Type == LanguageType.English)!);
}
