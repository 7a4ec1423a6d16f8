using System.Globalization;
using System.Text;

namespace Mirevo.LocalServer;

static class Texts
{
    const int LongestLine = 200;
    /// <summary>Letters and a picture that show nothing.</summary>
    const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>What somebody may say in a chat: some words, or an emotion without any.</summary>
    public static bool IsLine(string text, uint emotion) => text == "" ? emotion != 0 : IsPlain(text, LongestLine);

    public static bool IsPlain(string text, int longest) =>
        text.Length > 0 && text.Length <= longest && !text.Any(char.IsControl);

    /// <summary>A name needs something to see: a letter, a digit or a picture.</summary>
    public static bool IsName(string text, int longest) =>
        IsPlain(text, longest) && text.EnumerateRunes().Any(sign =>
            (Rune.IsLetterOrDigit(sign) || Rune.GetUnicodeCategory(sign) == UnicodeCategory.OtherSymbol) && !Blanks.Contains(sign.ToString()));

    /// <summary>A text of the client's own, in the player's language.</summary>
    public static string Key(string key, string value) => $"{key}|{Convert.ToBase64String(Encoding.UTF8.GetBytes(value))}";
}
