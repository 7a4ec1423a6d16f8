using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>Checks texts for forbidden words before they are sent.</summary>
public static partial class Util
{
    static WordList? _badDict;

    /// <summary>Loads the list of forbidden words when it is first needed. Without one nothing is forbidden.</summary>
    /// <returns>False when the list was looked for now and is missing.</returns>
    public static bool CheckBadwordDict()
    {
        if (_badDict != null)
            return true;
        var channel = PlatformBridge.Instance.GetChannelID();
        var text = channel == "" ? null : ResUtility.ReadAssetText($"Config/restxt/badword_{channel}.bin");
        if (string.IsNullOrEmpty(text))
            text = ResUtility.ReadAssetText("Config/restxt/badword.bin");
        UseBadWords(text ?? "");
        if (!string.IsNullOrEmpty(text))
            return true;
        DebugLogger.LogError("ResUtility.ReadAssetText(channelName) is null");
        return false;
    }

    /// <summary>The first forbidden word of the text; white space counts.</summary>
    public static string GetFirstBadWord(string? checkData) =>
        !string.IsNullOrEmpty(checkData) && CheckBadwordDict() ? _badDict!.FindFirst(checkData, word => Holds(checkData, word)) ?? "" : "";

    /// <summary>White space between the letters of a word does not hide it.</summary>
    public static bool IsExistBadWords(string? checkData)
    {
        if (string.IsNullOrEmpty(checkData) || !CheckBadwordDict())
            return false;
        var stripped = WithoutBlanks(checkData);
        return _badDict!.Has(checkData) || _badDict.FindFirst(checkData, word => Holds(stripped, word)) != null;
    }

    /// <summary>Neither do digits, signs and letters of other scripts.</summary>
    public static bool IsExistBadWords_ex(string? checkData)
    {
        if (string.IsNullOrEmpty(checkData))
            return false;
        return IsExistBadWords(checkData)
            || IsExistBadWords(Kept(checkData, static letter => letter is >= '\u4E00' and <= '\u9FA5'))
            || IsExistBadWords(Kept(checkData, char.IsAsciiLetter));
    }

    /// <summary>Masks forbidden words. A text that holds one also loses its white space.</summary>
    public static string ReplaceBadWord(string? oldStr, char repChr)
    {
        if (string.IsNullOrEmpty(oldStr) || !CheckBadwordDict())
            return oldStr ?? "";
        var stripped = WithoutBlanks(oldStr);
        var text = IsExistBadWords(stripped) ? stripped : oldStr;
        return Rewrite(text, (result, length) => result.Append(repChr, length));
    }

    /// <summary>Another text in place of one that holds a forbidden word.</summary>
    public static string ReplaceBadWord(string? oldStr) => IsExistBadWords(oldStr) ? Localization.GetText("Chat_Replace", true) : oldStr ?? "";

    public static string RemoveBadWord(string? oldStr) =>
        string.IsNullOrEmpty(oldStr) || !CheckBadwordDict() ? oldStr ?? "" : Rewrite(oldStr, static (_, _) => { });

    /// <param name="text">One word a line.</param>
    internal static void UseBadWords(string text) => _badDict = new WordList(text);

    static string Rewrite(string text, Action<StringBuilder, int> onWord)
    {
        var result = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length;)
        {
            var length = _badDict!.LengthAt(text, i);
            if (length > 0)
                onWord(result, length);
            else
                result.Append(text[i]);
            i += Math.Max(1, length);
        }
        return result.ToString();
    }

    static bool Holds(string text, string word) => text.Contains(word, StringComparison.Ordinal);

    static string WithoutBlanks(string text) => Kept(text, static letter => !char.IsWhiteSpace(letter));

    static string Kept(string text, Predicate<char> isKept)
    {
        var result = new StringBuilder(text.Length);
        foreach (var letter in text)
            if (isKept(letter))
                result.Append(letter);
        return result.Length == text.Length ? text : result.ToString();
    }
}
