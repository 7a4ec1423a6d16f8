using System.Text.RegularExpressions;

namespace Mirevo.Client.Social;

public enum CampMsgType { None, Text, Sprite, Localization }

/// <param name="Content">A text, the name of a picture, or the key of a text.</param>
/// <param name="RichText">Format for the text, as {1}; may be empty.</param>
public readonly record struct BattleChatCampInfo(CampMsgType MsgType, string Content, string RichText = "");

/// <summary>
/// A line of the team's chat that says what a member does, in texts and pictures. Each reader sees it in the own language.
/// </summary>
static partial class CampLine
{
    const string Mark = "<Info>";

    /// <summary>Colours are made for dark panels. On a bubble they lean this far towards its letters, to be read on paper, too.</summary>
    const float Lean = .6f;

    [GeneratedRegex("(?<=<color=)#[0-9A-Fa-f]{6}")]
    private static partial Regex ColorTag { get; }

    public static bool Is(string text) => text.StartsWith(Mark, StringComparison.Ordinal);

    public static string Write(IEnumerable<BattleChatCampInfo> parts) =>
        Mark + string.Concat(parts.Select(part => $"{(int)part.MsgType};{part.Content};{part.RichText}|"));

    /// <param name="letters">Colour of the letters around.</param>
    /// <returns>Texts and pictures. Parts that can't be read are left out.</returns>
    public static object[] Read(string line, Color letters) =>
        [.. line[Mark.Length..].Split('|', StringSplitOptions.RemoveEmptyEntries)
            .Select(part => PartOf(part.Split(';'), letters)).OfType<object>()];

    static object? PartOf(string[] fields, Color letters)
    {
        if (fields.Length < 2 || !int.TryParse(fields[0], out var type) || fields[1] == "")
            return null;
        return (CampMsgType)type switch
        {
            CampMsgType.Sprite => new SpriteName(fields[1]),
            CampMsgType.Text => Dress(Util.RemoveRichTextChar(fields[1])),
            CampMsgType.Localization => Dress(Localization.GetText(fields[1])),
            _ => null,
        };

        string Dress(string text) => fields.Length > 2 && fields[2].Contains("{1}")
            ? ColorTag.Replace(fields[2], LeanToLetters).Replace("{0}", "").Replace("{1}", text) : text;

        string LeanToLetters(Match color) => "#" + Color.Lerp(Palette.Of(color.Value), letters, Lean).ToHex()[..6];
    }
}
