/*
 * Splits a language code at '-' and '_' and matches its first parts, respecting case. The
 * traditional Chinese regions and script are tested before plain "zh", so "zh-TW" and "zh-Hant-HK"
 * give ChineseTraditional, while "zh" and "zh-CN" give ChineseSimplified.
 */
namespace Mirevo.Client.Config;

/// <summary>The device's language as a <see cref="LanguageType"/>.</summary>
public static class SystemLanguage
{
    /// <summary>
    /// Can be Unknown; ResetLanguages passes it through GetCanUseLanguage, which replaces that with
    /// a usable language.
    /// </summary>
    public static LanguageType Current => Of(Device.Language);

    /// <param name="code">Such as "en" or "zh-CN".</param>
    public static LanguageType Of(string code) => code.Split('-', '_') switch
    {
        ["zh", "TW" or "HK" or "MO" or "Hant", ..] => LanguageType.ChineseTraditional,
        ["zh", ..] => LanguageType.ChineseSimplified,
        ["ar", ..] => LanguageType.Arabic,
        ["en", ..] => LanguageType.English,
        ["fr", ..] => LanguageType.French,
        ["de", ..] => LanguageType.German,
        ["id", ..] => LanguageType.Indonesian,
        ["it", ..] => LanguageType.Italian,
        ["ja", ..] => LanguageType.Japanese,
        ["ko", ..] => LanguageType.Korean,
        ["pt", ..] => LanguageType.Portuguese,
        ["ru", ..] => LanguageType.Russian,
        ["es", ..] => LanguageType.Spanish,
        ["th", ..] => LanguageType.Thai,
        ["tr", ..] => LanguageType.Turkish,
        ["vi", ..] => LanguageType.Vietnamese,
        _ => LanguageType.Unknown,
    };
}
