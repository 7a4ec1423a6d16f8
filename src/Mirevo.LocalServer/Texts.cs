using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Mirevo.LocalServer;

static class Texts
{
    const int LongestLine = 200, LongestLineup = 1000, MostPieces = 15;
    /// <summary>Letters and a picture that show nothing.</summary>
    const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>What somebody may say in a chat: some words, or an emotion without any.</summary>
    public static bool IsLine(string text, uint emotion) => text == "" ? emotion != 0 : IsPlain(text, LongestLine);

    /// <summary>The same, or a line-up as JSON.</summary>
    public static bool IsLine(string text, uint emotion, CHATSOURCETYPE source) =>
        source == CHATSOURCETYPE.RecommendShare ? IsLineup(text) : IsLine(text, emotion);

    public static bool IsPlain(string text, int longest) =>
        text.Length > 0 && text.Length <= longest && !text.Any(char.IsControl);

    /// <summary>Nothing that a client might take for a tag.</summary>
    public static bool IsHeading(string text, int longest) => IsPlain(text, longest) && !text.AsSpan().ContainsAny('<', '>');

    /// <summary>A name needs something to see: a letter, a digit or a picture.</summary>
    public static bool IsName(string text, int longest) =>
        IsHeading(text, longest) && text.EnumerateRunes().Any(sign =>
            (Rune.IsLetterOrDigit(sign) || Rune.GetUnicodeCategory(sign) == UnicodeCategory.OtherSymbol)
            && !Blanks.Contains(sign.ToString()));

    /// <summary>A text of the client's own, in the player's language.</summary>
    public static string Key(string key, string value) => $"{key}|{Convert.ToBase64String(Encoding.UTF8.GetBytes(value))}";

    static bool IsLineup(string text)
    {
        if (!IsPlain(text, LongestLineup) || Encoding.UTF8.GetByteCount(text) > LongestLineup)
            return false;
        try
        {
            using var lineup = JsonDocument.Parse(text);
            return lineup.RootElement.ValueKind == JsonValueKind.Object && lineup.RootElement.TryGetProperty("chessIds", out var pieces)
                && pieces.ValueKind == JsonValueKind.Array && pieces.GetArrayLength() is > 0 and <= MostPieces
                && pieces.EnumerateArray().All(piece => piece.ValueKind == JsonValueKind.String && uint.TryParse(piece.GetString(), out _));
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
