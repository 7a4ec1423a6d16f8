using System.Text;

namespace Mirevo.LocalServer;

static class Texts
{
    const int LongestLine = 200;

    /// <summary>What somebody may say in a chat: some words, or an emotion without any.</summary>
    public static bool IsLine(string text, uint emotion) => text == "" ? emotion != 0 : IsPlain(text, LongestLine);

    public static bool IsPlain(string text, int longest) =>
        text.Length > 0 && text.Length <= longest && !text.Any(char.IsControl);

    /// <summary>A text of the client's own, in the player's language.</summary>
    public static string Key(string key, string value) => $"{key}|{Convert.ToBase64String(Encoding.UTF8.GetBytes(value))}";
}
