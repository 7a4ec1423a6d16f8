using System.Text;
using System.Text.RegularExpressions;

namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Signs between U+2600 and U+2B55 and everything outside the basic plane.</summary>
    public static string RemoveEmoji(string oldStr) =>
        Kept(oldStr, static letter => letter is not (>= '\u2600' and <= '\u2B55') && !char.IsSurrogate(letter));

    /// <summary>White space at the end, and at the start when a word follows it.</summary>
    public static string RemoveBlank(string oldStr) => OuterBlanks().Replace(oldStr, "");

    /// <summary>Players may not use the tags of rich texts.</summary>
    public static string RemoveRichTextChar(string oldStr) => oldStr.Replace('<', '[').Replace('>', ']');

    public static string RemoveInvisableChar(string oldStr) => Kept(oldStr, static letter => letter is not (<= ' ' or '\u007F' or '\u3000'));

    /// <summary>Masks a word also where signs stand between its letters, and most of one at the end of the text.</summary>
    public static string ReplaceKeyword(string oldStr, string keyword)
    {
        const int ShortestRest = 5;
        var text = new StringBuilder(oldStr);
        for (var start = 0; (start = oldStr.IndexOf(keyword[0], start)) >= 0;)
        {
            var (matched, end) = (1, start + 1);
            for (; end < oldStr.Length && matched < keyword.Length; end++)
            {
                if (oldStr[end] == keyword[matched])
                    matched++;
                else if (char.IsAsciiLetterOrDigit(oldStr[end]))
                    break;
            }
            var isCutOff = end == oldStr.Length && matched > Math.Max(keyword.Length / 2, ShortestRest);
            if (matched < keyword.Length && !isCutOff)
            {
                start++;
                continue;
            }
            for (; start < end; start++)
                text[start] = '*';
        }
        return text.ToString();
    }

    public static bool IsDigital(string str) => str.All(char.IsAsciiDigit);

    /// <summary>Puts other texts into the description of a skill, as the global settings say.</summary>
    public static string ReplaceSkillDesc2(string oldStr)
    {
        foreach (var key in GlobalConfig.Instance.SkillDesc2Config.Config)
            if (!string.IsNullOrEmpty(key) && Localization.GetText(key, true) is { Length: > 0 } text)
                oldStr = oldStr.Replace(text, Localization.GetText(key + "Replace", true));
        return oldStr;
    }

    /// <summary>As much of a name as fits into so many bytes of UTF-8. No character is cut in half.</summary>
    public static string PreprocessNickname(string nickname, int byteLimitLen)
    {
        var length = 0;
        foreach (var rune in nickname.EnumerateRunes())
        {
            byteLimitLen -= rune.Utf8SequenceLength;
            if (byteLimitLen < 0)
                break;
            length += rune.Utf16SequenceLength;
        }
        return nickname[..length];
    }

    [GeneratedRegex(@"^\s*\b|\s*$")]
    private static partial Regex OuterBlanks();
}
