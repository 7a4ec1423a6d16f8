using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Mirevo.Client.Config;

/// <summary>Looking up texts. A missing text is empty, or shown as its key while testers search for gaps.</summary>
public partial class Localization
{
    /// <summary>Key of the row that names each column's language, in the packaged texts and in those of the server.</summary>
    public const string LanguageKey = "Language_Info";

    const string Edition = "Mirevo Pelno", EditionName = "Mirevo Pelno Lite";

    /// <summary>Texts whose placeholders didn't match their values; each is reported once.</summary>
    static readonly HashSet<string> _misfits = [];

    /// <param name="keyParam">A key, optionally followed by values for its text, each in Base64 after a '|'.</param>
    /// <param name="isArabic">Prepares Arabic text for right-to-left display.</param>
    public static string GetText(string? keyParam, bool isArabic = true)
    {
        var text = GetTextImpl(keyParam);
        if (text == "" && DebugConfig.IsDebugMode)
            text = keyParam ?? "";
        if (isArabic && CurrentLanguageType == LanguageType.Arabic)
            text = TextFixer.getInstance.GetArabicStr(text);
        return text.Replace(Edition, EditionName);
    }

    /// <summary>For names from tables and lists, where a server may send a key or the name itself.</summary>
    public static string GetTextOrKey(string key) => GetText(key) is { Length: > 0 } text ? text : key;

    /// <summary>A text with placeholders. If they don't match the values, the text is returned unchanged.</summary>
    public static string GetText(string formatKey, params object?[] args)
    {
        var text = GetNoRTLText(formatKey, args);
        return CurrentLanguageType == LanguageType.Arabic ? TextFixer.getInstance.GetArabicStr(text) : text;
    }

    /// <summary>Like <see cref="GetText(string, object[])"/>, but never prepared for right-to-left display.</summary>
    public static string GetNoRTLText(string formatKey, params object?[] args)
    {
        var text = Format(formatKey, args);
        return text == "" && DebugConfig.IsDebugMode ? formatKey : text;
    }

    /// <summary>Such as "Members: 5", with the colon of the language.</summary>
    public static string GetFact(string key, object value) => GetText("Common_Fact", GetNoRTLText(key), value);

    /// <summary>The name of a thing within a sentence, where it has a small letter: "200 candy".</summary>
    public static string Within(string name) =>
        name == "" || CurrentLanguageType == LanguageType.German ? name : char.ToLowerInvariant(name[0]) + name[1..];

    public static string GetTextSimple(string? key) => !string.IsNullOrEmpty(key) && GetTextSimple(key, out var text) ? text : "";

    public static bool GetTextSimple(string key, [NotNullWhen(true)] out string? text)
    {
        var texts = Instance;
        foreach (var source in texts._extLocalizationList)
            if (source.GetText(texts._curLanguage, key, out text))
                return true;
        return texts._textDict.TryGetValue(key, out text);
    }

    public static string GetCfgText(string? key) => GetText(key, true);

    /// <summary>Finds a text in the packaged table.</summary>
    public bool GetCfgTextImpl(string key, [NotNullWhen(true)] out string? text)
    {
        var column = _cfgTxtDic.GetValueOrDefault(LanguageKey)?.IndexOf(_curLanguage) ?? -1;
        text = column >= 0 && _cfgTxtDic.GetValueOrDefault(key) is { } row && column < row.Count ? row[column].Replace("\\n", "\n") : null;
        return text != null;
    }

    /// <summary>A picture that contains text.</summary>
    public static Texture? GetTexture(string key) => BuiltInContent.Load<Texture>(PictureOf(key));

    public static Sprite? GetSprite(string key) => BuiltInContent.Load<Sprite>(PictureOf(key));

    static string PictureOf(string key) => $"LocalizationTex/{CurrentLanguage}/{key}";

    static string GetTextImpl(string? keyParam)
    {
        if (string.IsNullOrEmpty(keyParam) || keyParam.IndexOf('|') is not (> 0 and var bar))
            return GetTextSimple(keyParam);
        return Format(keyParam[..bar], Array.ConvertAll(keyParam[(bar + 1)..].Split('|'), Unpack));
    }

    /// <summary>Returns an empty text for an invalid value.</summary>
    static object Unpack(string value)
    {
        var bytes = new byte[value.Length];
        return Convert.TryFromBase64String(value, bytes, out var length) ? Encoding.UTF8.GetString(bytes, 0, length) : "";
    }

    /// <summary>Players choose their names, and those of rooms and maps: a tag in them is text.</summary>
    static object? Plain(object? value) => value is string text ? Util.Verbatim(text) : value;

    static string Format(string key, object?[] args)
    {
        var text = GetTextSimple(key);
        try
        {
            return string.Format(text, Array.ConvertAll(args, Plain));
        }
        catch (FormatException)
        {
            if (_misfits.Add(text))
                Log.Error($"The placeholders of the text '{key}' don't match its {args.Length} values: {text}");
            return text;
        }
    }
}
