using System.Text;
using System.Text.RegularExpressions;

namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Removes characters from U+2600 to U+2B55 and from U+10000 on.</summary>
    public static string RemoveEmoji(string oldStr) =>
        Kept(oldStr, static letter => letter is not (>= '\u2600' and <= '\u2B55') && !char.IsSurrogate(letter));

    /// <summary>Removes white space at the end, and at the start if a word follows.</summary>
    public static string RemoveBlank(string oldStr) => OuterBlanks().Replace(oldStr, "");

    /// <summary>Prevents players from using rich text tags.</summary>
    public static string RemoveRichTextChar(string oldStr) => oldStr.Replace('<', '[').Replace('>', ']');

    /// <summary>Shows a text letter by letter, tags too: behind the invisible one, nothing is a tag.</summary>
    public static string Verbatim(string text) => text.Replace("<", "<\u200B");

    public static string RemoveInvisableChar(string oldStr) =>
        Kept(oldStr, static letter => letter is not (<= ' ' or '\u007F' or '\u3000'));

    /// <summary>Also masks the word if there are symbols between its letters, or if the text ends with most of it.</summary>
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

    /// <summary>Shortens a name to a number of UTF-8 bytes, without splitting characters.</summary>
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

    internal static string Kept(string text, Predicate<char> isKept)
    {
        var result = new StringBuilder(text.Length);
        foreach (var letter in text)
            if (isKept(letter))
                result.Append(letter);
        return result.Length == text.Length ? text : result.ToString();
    }

    [GeneratedRegex(@"^\s*\b|\s*$")]
    private static partial Regex OuterBlanks();
}
