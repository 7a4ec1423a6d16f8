using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Framework;

/// <summary>Sizes of texts as a label would draw them, in units of its canvas.</summary>
public static partial class Utility
{
    const string Ellipsis = "…";

    /// <summary>Keeps words together on one line.</summary>
    public static string NonBreakingSpace(string? txt) => txt?.Replace(' ', '\u00A0') ?? "";

    /// <summary>Shortens the text to cnt characters, including the "…".</summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static string? GetShortString(string? str, int cnt) =>
        str == null || str.Length <= cnt ? str : str[..WholeCharacters(str, cnt - 1)] + Ellipsis;

    /// <summary>Shortens the text to the label's width, with "…" at the end. A label that shrinks its text does so first.</summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static string? GetShortString(string? str, TextGraphic? uiTxt)
    {
        if (str == null || uiTxt == null)
            return str;
        var room = uiTxt.RectNode.Rect.Width * (uiTxt.BestFit ? uiTxt.FontSize / uiTxt.BestFitMin : 1);
        if (uiTxt.Measure(str).X <= room)
            return str;
        return str[..LongestPrefix(str, prefix => uiTxt.Measure(prefix + Ellipsis).X <= room)] + Ellipsis;
    }

    /// <summary>On one line.</summary>
    public static float GetTextLength(string? str, TextGraphic text) => text.Measure(str ?? "").X;

    /// <param name="customSizeX">Line width. Uses the label's width if 0 or less.</param>
    public static float GetTextHeight(string? str, TextGraphic text, float customSizeX = 0) =>
        string.IsNullOrEmpty(str) ? 0 : text.Measure(str, customSizeX > 0 ? customSizeX : text.RectNode.Rect.Width).Y;

    /// <param name="line">Receives the lines. Null if there is no text.</param>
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

    /// <summary>Shortens the label's text to make room for the suffix, which is always added.</summary>
    /// <param name="limitCount">Maximum length, in full-width characters.</param>
    public static void ReplaceSuffixInLimitLenth(TextGraphic text, string suffix, int limitCount)
    {
        var room = limitCount * text.FontSize - text.Measure(suffix).X;
        var content = text.Content;
        text.Content = content[..LongestPrefix(content, prefix => text.Measure(prefix).X <= room)] + suffix;
    }

    /// <returns>Number of characters from the start that fit.</returns>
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

    /// <returns>One less if the text would be cut in the middle of a character.</returns>
    static int WholeCharacters(string str, int length) => length > 0 && char.IsHighSurrogate(str[length - 1]) ? length - 1 : length;
}
