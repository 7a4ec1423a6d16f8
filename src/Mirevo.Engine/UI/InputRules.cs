using System.Globalization;
using System.Text;

namespace Mirevo.Engine;

/// <summary>Which characters a field takes.</summary>
static class InputRules
{
    /// <param name="room">How much longer the text may become. Joined characters come whole or not at all.</param>
    public static string Filter(string typed, ContentType type, bool isSingleLine, int room, Predicate<string>? refuses = null)
    {
        var taken = new StringBuilder(typed.Length);
        var elements = StringInfo.GetTextElementEnumerator(typed);
        while (room > 0 && elements.MoveNext())
        {
            var element = elements.GetTextElement();
            if (!Accepts(element, type, isSingleLine) || refuses?.Invoke(element) == true)
                continue;
            room -= element.Length;
            if (room >= 0)
                taken.Append(element);
        }
        return taken.Length == typed.Length ? typed : taken.ToString();
    }

    static bool Accepts(string element, ContentType type, bool isSingleLine)
    {
        if (element is "\n" or "\r\n")
            return !isSingleLine;
        var first = element[0];
        if (char.IsControl(first))
            return false;
        return type switch
        {
            ContentType.Integer => char.IsAsciiDigit(first) || first == '-',
            ContentType.Decimal => char.IsAsciiDigit(first) || first is '-' or '.',
            ContentType.Alphanumeric => char.IsAsciiLetterOrDigit(first),
            _ => true,
        };
    }
}
