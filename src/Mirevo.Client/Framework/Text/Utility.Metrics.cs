using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Framework;

/// <summary>Sizes of texts as a label would draw them, in units of its canvas.</summary>
public static partial class Utility
{
    const string Ellipsis = "…";

    /// <summary>Keeps words together on one line.</summary>
    public static string NonBreakingSpace(string? txt) => txt?.Replace(' ', '\u00A0') ?? "";

    /// <summary>At most cnt characters, the last of them "…" when something is missing.</summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static string? GetShortString(string? str, int cnt) => str == null || str.Length <= cnt ? str : str[..WholeCharacters(str, cnt - 1)] + Ellipsis;

    /// <summary>As much of the text as fits the label's width, followed by "…" when something is missing.</summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static string? GetShortString(string? str, TextGraphic? uiTxt)
    {
        if (str == null || uiTxt == null)
            return str;
        var room = uiTxt.RectNode.Rect.Width;
        if (uiTxt.Measure(str).X <= room)
            return str;
        return str[..LongestPrefix(str, prefix => uiTxt.Measure(prefix + Ellipsis).X <= room)] + Ellipsis;
    }

    /// <summary>On one line.</summary>
    public static float GetTextLength(string? str, TextGraphic text) => text.Measure(str ?? "").X;

    /// <param name="customSizeX">Width to break at; that of the label when it is 0 or less.</param>
    public static float GetTextHeight(string? str, TextGraphic text, float customSizeX = 0) =>
        string.IsNullOrEmpty(str) ? 0 : text.Measure(str, customSizeX > 0 ? customSizeX : text.RectNode.Rect.Width).Y;

    /// <param name="line">Filled with the lines as they break; null for no text.</param>
    public static float GetTextHeight(string? str, TextGraphic text, float x, float y, ref List<TextLine>? line)
    {
        if (string.IsNullOrEmpty(str))
        {
            line = null;
            return 0;
        }
        line ??= [];
        line.Clear();
        line.AddRange(text.LinesOf(str, x));
        return text.Measure(str, x).Y;
    }

    public static float GetTextWidth(string? str, TextGraphic text, float x, float y) => text.Measure(str ?? "", x).X;

    public static float GetCharLenth(TextGraphic text, string? content) => text.Measure(content ?? "").X;

    /// <summary>Cuts the label's text so that it fits with the suffix, which is always added.</summary>
    /// <param name="limitCount">Room, in full-width characters.</param>
    public static void ReplaceSuffixInLimitLenth(TextGraphic text, string suffix, int limitCount)
    {
        var room = limitCount * text.FontSize - text.Measure(suffix).X;
        var content = text.Content;
        text.Content = content[..LongestPrefix(content, prefix => text.Measure(prefix).X <= room)] + suffix;
    }

    /// <returns>Length of the longest beginning that fits.</returns>
    static int LongestPrefix(string str, Predicate<string> fits)
    {
        var (shortest, longest) = (0, str.Length);
        while (shortest < longest)
        {
            var length = (shortest + longest + 1) / 2;
            if (fits(str[..length]))
                shortest = length;
            else
                longest = length - 1;
        }
        return WholeCharacters(str, shortest);
    }

    /// <returns>One less where the text would be cut within a character.</returns>
    static int WholeCharacters(string str, int length) => length > 0 && char.IsHighSurrogate(str[length - 1]) ? length - 1 : length;
}
