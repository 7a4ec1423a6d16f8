/*
 * Turns a text into placed letters and lines, which TextMesh reads through Letters and Lines.
 * Arrange compares the question with the last one: a new text or format runs FindLetters and then
 * BreakLines, a new width at most BreakLines. There is one Letter for each char of the text, so
 * indices agree everywhere, and a character without a place is marked Hidden, not removed. Text
 * with parts from the right is broken in reading order first; PlaceInOrder then moves the letters
 * of each finished line.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>
/// Places the letters of a text. Finding glyphs and looks is one step, breaking lines another: a new width repeats only the second,
/// an equal question none.
/// </summary>
sealed partial class TextLayout
{
    /// <summary>
    /// Working space shared by all layouts and overwritten at each use, so layouts must be arranged
    /// one at a time.
    /// </summary>
    static int[] _order = [], _shaped = [];
    static char[] _seen = [];

    readonly List<TextLine> _lines = [];
    Letter[] _letters = [];
    string _text = "";
    TextFormat _format;
    /// <summary>
    /// A width below zero marks a layout that was never arranged, so even an empty text counts as
    /// new at first.
    /// </summary>
    float _width = -1, _bottom;
    bool _isFromRight, _hasArabic, _isTurned, _isBroken;

    public ReadOnlySpan<Letter> Letters => _letters.AsSpan(0, _text.Length);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>Of the longest line, and of all lines together.</summary>
    public Vector2 Size { get; private set; }

    /// <param name="newWidth">Room for a line; infinite keeps each paragraph on one.</param>
    public void Arrange(string newText, in TextFormat newFormat, float newWidth)
    {
        var isNew = !ReferenceEquals(_text, newText) && _text != newText || _format != newFormat || _width < 0;
        if (isNew)
        {
            (_text, _format) = (newText, newFormat);
            FindLetters();
        }
        else if (_width == newWidth || !_isBroken && Size.X <= newWidth)
            return; // the longest line fits as it is
        // A known text that was not broken gets here only when its longest line no longer fits: 80
        // wide and arranged for 100, it returns above for 90.
        _width = newWidth;
        BreakLines();
    }

    void FindLetters()
    {
        if (_letters.Length < _text.Length)
            _letters = new Letter[Math.Max(16, _text.Length)];
        var found = _letters.AsSpan(0, _text.Length);
        // The array is used again, and the steps below set kinds, kerning and glyphs only where
        // they apply.
        found.Clear();
        (_isFromRight, _hasArabic, _isTurned) = (_format.RightToLeft, false, false);
        if (_format.RichText && _text.Contains('<'))
            RichText.Apply(_text, found, _format.Style, _format.Size, _format.Color);
        else
            foreach (ref var letter in found)
                (letter.Style, letter.Size, letter.Color) = (_format.Style, _format.Size, _format.Color);

        for (var i = 0; i < _text.Length; i++)
        {
            _hasArabic |= ArabicShaper.IsArabic(_text[i]);
            _isFromRight |= WritingOrder.IsFromRight(_text[i]);
            _isTurned |= ArabicShaper.IsForm(_text[i]);
            found[i].Character = _text[i];
        }
        if (_hasArabic)
            Shape(found);
        for (var i = 0; i < _text.Length; i++)
            FindGlyph(i);
        // PlaceInOrder adds no kerning, so text with parts from the right goes without.
        if (!_isFromRight)
            FindKerning();
    }

    /// <summary>Letters of one size and weight are fitted to each other.</summary>
    void FindKerning()
    {
        var before = -1;
        for (var i = 0; i < _text.Length; i++)
        {
            ref var letter = ref _letters[i];
            // Hidden characters do not separate a pair, but a space or a break does, by setting
            // before to -1.
            if (letter.Kind == LetterKind.Hidden)
                continue;
            if (letter.Kind == LetterKind.Ink && before >= 0 && _letters[before] is var other && other.Size == letter.Size
                && other.Style == letter.Style)
                letter.Kerning = _format.Font.Face((letter.Style & FontStyle.Bold) != 0)
                    .Kerning(other.Character, letter.Character) * letter.Size;
            before = letter.Kind == LetterKind.Ink ? i : -1;
        }
    }

    /// <summary>
    /// Zero means hidden both ways: hidden characters go in as 0, and a place that holds 0
    /// afterwards becomes Hidden. The count stays the same, so results match the text by index.
    /// </summary>
    void Shape(Span<Letter> found)
    {
        if (_shaped.Length < _text.Length)
            _shaped = new int[_text.Length];
        for (var i = 0; i < _text.Length; i++)
            _shaped[i] = found[i].Kind == LetterKind.Hidden ? 0 : _text[i];
        ArabicShaper.Shape(_shaped.AsSpan(0, _text.Length));
        for (var i = 0; i < _text.Length; i++)
        {
            if (_shaped[i] == 0)
                found[i].Kind = LetterKind.Hidden;
            else
                found[i].Character = _shaped[i];
        }
    }

    void FindGlyph(int index)
    {
        ref var letter = ref _letters[index];
        if (letter.Kind == LetterKind.Hidden)
            return;
        switch (_text[index])
        {
            case '\n': letter.Kind = LetterKind.Break; return;
            case '\r' or '\u200B': letter.Kind = LetterKind.Hidden; return;
            case ' ' or '\t' or '\u00A0' or '\u3000': letter.Kind = LetterKind.Space; break;
        }
        // The pair D83D DE00 becomes the one character 1F600 at its first half. The second half is
        // hidden before its own turn comes, so characters must be visited in order.
        if (char.IsHighSurrogate(_text[index]) && index + 1 < _text.Length && char.IsLowSurrogate(_text[index + 1]))
        {
            letter.Character = char.ConvertToUtf32(_text[index], _text[index + 1]);
            _letters[index + 1].Kind = LetterKind.Hidden;
        }
        else if (char.IsSurrogate(_text[index]))
            letter.Character = 0xFFFD;
        letter.Glyph = _format.Font.Face((letter.Style & FontStyle.Bold) != 0).Find(letter.Character == '\t' ? ' ' : letter.Character);
    }

    void BreakLines()
    {
        _lines.Clear();
        (_isBroken, _bottom) = (false, 0);
        if (_isTurned && !_isFromRight)
        {
            BreakTurnedLines();
            return;
        }
        var (first, x, canPartAt, longest) = (0, 0f, -1, 0f);
        for (var i = 0; i < _text.Length; i++)
        {
            ref var letter = ref _letters[i];
            letter.X = x; // the caret may stand there
            if (letter.Kind == LetterKind.Break)
                EndLine(i + 1);
            if (letter.Kind is LetterKind.Break or LetterKind.Hidden)
                continue;
            if (i > first && LineBreaks.CanPart(_text[i - 1], _text[i]))
                canPartAt = i;
            if (i > first)
                x += letter.Kerning;
            // Only ink can overflow; spaces may run past the edge. Because of x > 0 the first
            // letter stands in any room, so a line is never empty for want of room and the loop
            // gets on.
            if (letter.Kind == LetterKind.Ink && x + letter.Advance > _width + .01f && x > 0)
            {
                _isBroken = true;
                // With room for 30 and letters of 10, "ab cd" overflows at c, index 3. If it can
                // part there, the line goes from 0 to 3, and c is visited again at the beginning
                // of the next.
                i = canPartAt > first ? canPartAt : i; // a word that is too long is cut
                EndLine(i);
                i--;
                continue;
            }
            letter.X = x;
            x += letter.Advance;
        }
        // Also runs for an empty text and after a final break, so there is at least one line.
        EndLine(_text.Length);
        Size = new Vector2(longest, _bottom);

        void EndLine(int end)
        {
            AddLine(first, end);
            longest = Math.Max(longest, _lines[^1].Width);
            (first, x, canPartAt) = (end, 0, -1);
        }
    }

    void AddLine(int first, int end)
    {
        var (size, lineWidth) = (0f, 0f);
        for (var i = first; i < end; i++)
        {
            ref var letter = ref _letters[i];
            if (letter.Kind is LetterKind.Hidden)
                continue;
            size = Math.Max(size, letter.Size);
            if (letter.Kind == LetterKind.Ink)
                lineWidth = letter.X + letter.Advance;
        }
        if (size == 0)
            size = _format.Size;
        // The width above needs X in reading order, so the letters are moved only now.
        if (_isFromRight)
            PlaceInOrder(first, end);
        var face = _format.Font.Face(false).Measures;
        var height = size * face.LineHeight;
        var spaced = _lines.Count == 0 ? height : height * _format.LineSpacing; // the first line begins at the very top
        _lines.Add(new TextLine(first, end, lineWidth, _bottom, spaced, _bottom + spaced - height + size * face.Ascent));
        _bottom += spaced;
    }

    void PlaceInOrder(int first, int end)
    {
        // In text from the right, spaces at the end would come to stand at the left edge and push
        // the ink aside.
        while (end > first && _letters[end - 1].Kind is LetterKind.Space or LetterKind.Break)
            end--;
        if (_order.Length < end - first)
            (_order, _seen) = (new int[end - first], new char[end - first]);
        for (var i = first; i < end; i++)
            _seen[i - first] = _letters[i].Kind == LetterKind.Hidden ? ' ' : _text[i]; // tags are no Latin words
        // Two Hebrew letters, a space and 12, run from the right, give the order 3 4 2 1 0: the
        // number comes to stand on the left but keeps its own order.
        WritingOrder.Find(_seen.AsSpan(0, end - first), _format.RightToLeft || WritingOrder.IsFromRight(FirstLetter()), _order);
        var x = 0f;
        for (var i = 0; i < end - first; i++)
        {
            ref var letter = ref _letters[first + _order[i]];
            letter.X = x;
            if (letter.Kind == LetterKind.Hidden)
                continue;
            // Chosen anew at each breaking, since a bracket may be turned in one line and not in
            // another. IsTurned reads what WritingOrder.Find left behind for this line.
            if (WritingOrder.Mirrored(letter.Character) is var other && other != letter.Character)
                letter.Glyph = _format.Font.Face((letter.Style & FontStyle.Bold) != 0)
                    .Find(WritingOrder.IsTurned(_order[i]) ? other : letter.Character);
            x += letter.Advance;
        }
    }

    /// <summary>It decides which way a mixed text runs.</summary>
    char FirstLetter()
    {
        // Searches the whole text, not one line, so that all lines run the same way.
        for (var i = 0; i < _text.Length; i++)
            if (_letters[i].Kind == LetterKind.Ink && char.IsLetter(_text[i]))
                return _text[i];
        return ' ';
    }
}
