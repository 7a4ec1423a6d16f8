using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>
/// Places the letters of a text. Finding glyphs and looks is one step, breaking lines another: a new width repeats only the second,
/// an equal question none.
/// </summary>
sealed partial class TextLayout
{
    static int[] order = [], shaped = [];
    static char[] seen = [];

    readonly List<TextLine> lines = [];
    Letter[] letters = [];
    string text = "";
    TextFormat format;
    float width = -1, bottom;
    bool isFromRight, hasArabic, isTurned, isBroken;

    public ReadOnlySpan<Letter> Letters => letters.AsSpan(0, text.Length);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>Of the longest line, and of all lines together.</summary>
    public Vector2 Size { get; private set; }

    /// <param name="newWidth">Room for a line; infinite keeps each paragraph on one.</param>
    public void Arrange(string newText, in TextFormat newFormat, float newWidth)
    {
        var isNew = !ReferenceEquals(text, newText) && text != newText || format != newFormat || width < 0;
        if (isNew)
        {
            (text, format) = (newText, newFormat);
            FindLetters();
        }
        else if (width == newWidth || !isBroken && Size.X <= newWidth)
            return; // the longest line fits as it is
        width = newWidth;
        BreakLines();
    }

    void FindLetters()
    {
        if (letters.Length < text.Length)
            letters = new Letter[Math.Max(16, text.Length)];
        var found = letters.AsSpan(0, text.Length);
        found.Clear();
        (isFromRight, hasArabic, isTurned) = (format.RightToLeft, false, false);
        if (format.RichText && text.Contains('<'))
            RichText.Apply(text, found, format.Style, format.Size, format.Color);
        else
            foreach (ref var letter in found)
                (letter.Style, letter.Size, letter.Color) = (format.Style, format.Size, format.Color);

        for (var i = 0; i < text.Length; i++)
        {
            hasArabic |= ArabicShaper.IsArabic(text[i]);
            isFromRight |= WritingOrder.IsFromRight(text[i]);
            isTurned |= ArabicShaper.IsForm(text[i]);
            found[i].Character = text[i];
        }
        if (hasArabic)
            Shape(found);
        for (var i = 0; i < text.Length; i++)
            FindGlyph(i);
        if (!isFromRight)
            FindKerning();
    }

    /// <summary>Letters of one size and weight are fitted to each other.</summary>
    void FindKerning()
    {
        var before = -1;
        for (var i = 0; i < text.Length; i++)
        {
            ref var letter = ref letters[i];
            if (letter.Kind == LetterKind.Hidden)
                continue;
            if (letter.Kind == LetterKind.Ink && before >= 0 && letters[before] is var other && other.Size == letter.Size
                && other.Style == letter.Style)
                letter.Kerning = format.Font.Face((letter.Style & FontStyle.Bold) != 0)
                    .Kerning(other.Character, letter.Character) * letter.Size;
            before = letter.Kind == LetterKind.Ink ? i : -1;
        }
    }

    void Shape(Span<Letter> found)
    {
        if (shaped.Length < text.Length)
            shaped = new int[text.Length];
        for (var i = 0; i < text.Length; i++)
            shaped[i] = found[i].Kind == LetterKind.Hidden ? 0 : text[i];
        ArabicShaper.Shape(shaped.AsSpan(0, text.Length));
        for (var i = 0; i < text.Length; i++)
        {
            if (shaped[i] == 0)
                found[i].Kind = LetterKind.Hidden;
            else
                found[i].Character = shaped[i];
        }
    }

    void FindGlyph(int index)
    {
        ref var letter = ref letters[index];
        if (letter.Kind == LetterKind.Hidden)
            return;
        switch (text[index])
        {
            case '\n': letter.Kind = LetterKind.Break; return;
            case '\r' or '\u200B': letter.Kind = LetterKind.Hidden; return;
            case ' ' or '\t' or '\u00A0' or '\u3000': letter.Kind = LetterKind.Space; break;
        }
        if (char.IsHighSurrogate(text[index]) && index + 1 < text.Length && char.IsLowSurrogate(text[index + 1]))
        {
            letter.Character = char.ConvertToUtf32(text[index], text[index + 1]);
            letters[index + 1].Kind = LetterKind.Hidden;
        }
        else if (char.IsSurrogate(text[index]))
            letter.Character = 0xFFFD;
        letter.Glyph = format.Font.Face((letter.Style & FontStyle.Bold) != 0).Find(letter.Character == '\t' ? ' ' : letter.Character);
    }

    void BreakLines()
    {
        lines.Clear();
        (isBroken, bottom) = (false, 0);
        if (isTurned && !isFromRight)
        {
            BreakTurnedLines();
            return;
        }
        var (first, x, canPartAt, longest) = (0, 0f, -1, 0f);
        for (var i = 0; i < text.Length; i++)
        {
            ref var letter = ref letters[i];
            if (letter.Kind == LetterKind.Break)
            {
                EndLine(i + 1);
                continue;
            }
            if (letter.Kind == LetterKind.Hidden)
                continue;
            if (i > first && LineBreaks.CanPart(text[i - 1], text[i]))
                canPartAt = i;
            if (i > first)
                x += letter.Kerning;
            if (letter.Kind == LetterKind.Ink && x + letter.Advance > width + .01f && x > 0)
            {
                isBroken = true;
                i = canPartAt > first ? canPartAt : i; // a word that is too long is cut
                EndLine(i);
                i--;
                continue;
            }
            letter.X = x;
            x += letter.Advance;
        }
        EndLine(text.Length);
        Size = new Vector2(longest, bottom);

        void EndLine(int end)
        {
            AddLine(first, end);
            longest = Math.Max(longest, lines[^1].Width);
            (first, x, canPartAt) = (end, 0, -1);
        }
    }

    void AddLine(int first, int end)
    {
        var (size, lineWidth) = (0f, 0f);
        for (var i = first; i < end; i++)
        {
            ref var letter = ref letters[i];
            if (letter.Kind is LetterKind.Hidden)
                continue;
            size = Math.Max(size, letter.Size);
            if (letter.Kind == LetterKind.Ink)
                lineWidth = letter.X + letter.Advance;
        }
        if (size == 0)
            size = format.Size;
        if (isFromRight)
            PlaceInOrder(first, end);
        var face = format.Font.Face(false).Measures;
        var height = size * face.LineHeight;
        var spaced = lines.Count == 0 ? height : height * format.LineSpacing; // the first line begins at the very top
        lines.Add(new TextLine(first, end, lineWidth, bottom, spaced, bottom + spaced - height + size * face.Ascent));
        bottom += spaced;
    }

    void PlaceInOrder(int first, int end)
    {
        while (end > first && letters[end - 1].Kind is LetterKind.Space or LetterKind.Break)
            end--;
        if (order.Length < end - first)
            (order, seen) = (new int[end - first], new char[end - first]);
        for (var i = first; i < end; i++)
            seen[i - first] = letters[i].Kind == LetterKind.Hidden ? ' ' : text[i]; // tags are no Latin words
        WritingOrder.Find(seen.AsSpan(0, end - first), format.RightToLeft || WritingOrder.IsFromRight(FirstLetter()), order);
        var x = 0f;
        for (var i = 0; i < end - first; i++)
        {
            ref var letter = ref letters[first + order[i]];
            if (letter.Kind == LetterKind.Hidden)
                continue;
            if (WritingOrder.Mirrored(letter.Character) is var other && other != letter.Character)
                letter.Glyph = format.Font.Face((letter.Style & FontStyle.Bold) != 0)
                    .Find(WritingOrder.IsTurned(order[i]) ? other : letter.Character);
            letter.X = x;
            x += letter.Advance;
        }
    }

    /// <summary>It decides which way a mixed text runs.</summary>
    char FirstLetter()
    {
        for (var i = 0; i < text.Length; i++)
            if (letters[i].Kind == LetterKind.Ink && char.IsLetter(text[i]))
                return text[i];
        return ' ';
    }
}
