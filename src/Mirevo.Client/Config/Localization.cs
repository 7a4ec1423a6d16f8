namespace Mirevo.Client.Config;

/// <summary>Texts by key in the chosen language.</summary>
public class Localization
{
    static readonly Dictionary<string, string> _textDict = [];

    /// <summary>File name of the current language.</summary>
    [Pending]
    public static string CurrentLanguage { get; internal set; } = "English";

    [Pending]
    public static LanguageType CurrentLanguageType { get; internal set; } = LanguageType.English;

    /// <summary>Its short code in addresses and files.</summary>
    [Pending]
    public static string CurrentLanguageSimple { get; internal set; } = "en";

    /// <summary>The texts of the current language. Nothing loads them yet.</summary>
    [Pending]
    internal static Dictionary<string, string> Texts => _textDict;

    /// <summary>The empty text for a key without one.</summary>
    [Pending]
    public static string GetText(string? keyParam, bool isArabic = true) =>
        string.IsNullOrEmpty(keyParam) ? keyParam ?? "" : _textDict.GetValueOrDefault(keyParam, "");

    /// <summary>A text that takes values. One that does not fit them comes as it is.</summary>
    [Pending]
    public static string GetText(string formatKey, params object?[] args) => GetNoRTLText(formatKey, args);

    /// <summary>The same, never turned for right-to-left display.</summary>
    [Pending]
    public static string GetNoRTLText(string formatKey, params object?[] args)
    {
        var format = GetText(formatKey);
        try
        {
            return string.Format(format, args);
        }
        catch (FormatException)
        {
            return format;
        }
    }

    public static string GetCfgText(string? key) => GetText(key, true);
}
