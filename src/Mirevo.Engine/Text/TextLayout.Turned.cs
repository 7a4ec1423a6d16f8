/*
 * Breaks text whose Arabic forms already stand in display order, so that reading begins at the end
 * of each paragraph. BreakTurnedLines hands over one paragraph after the other; AddTurnedLines
 * finds the line starts from the back, adds the lines in text order and then stacks them the other
 * way round. The results go into the same _lines, _bottom and _isBroken as in ordinary breaking,
 * and BreakLines must have reset them before.
 */
namespace Mirevo.Engine;

/// <summary>
/// Arabic that was turned round for display begins at its end: lines are filled from there, and the last part stands on top.
/// </summary>
sealed partial class TextLayout
{
    readonly List<int> _starts = [];

    void BreakTurnedLines()
    {
        for (var first = 0; first >= 0;)
        {
            // Without a further break IndexOf gives -1 and end becomes 0, which ends the loop. A
            // text that ends in a break still gets an empty last line.
            var end = _text.IndexOf('\n', first) + 1;
            AddTurnedLines(first, end > 0 ? end : _text.Length);
            first = end > 0 ? end : -1;
        }
        var longest = 0f;
        foreach (var line in _lines)
            longest = Math.Max(longest, line.Width);
        Size = new Vector2(longest, _bottom);
    }

    void AddTurnedLines(int first, int end)
    {
        FindStarts(first, end);
        var (top, count) = (_bottom, _lines.Count);
        for (var i = _starts.Count - 1; i >= 0; i--)
        {
            var next = i > 0 ? _starts[i - 1] : end;
            // AddLine takes the width from X, so the letters are placed first.
            Place(_starts[i], next);
            AddLine(_starts[i], next);
        }
        for (var i = _lines.Count - 1; i >= count; i--)
        {
            _lines[i] = _lines[i] with { Top = top, Baseline = _lines[i].Baseline - _lines[i].Top + top };
            top += _lines[i].Height;
        }
    }

    /// <summary>Where lines begin in the text, the first one to read first.</summary>
    void FindStarts(int first, int end)
    {
        _starts.Clear();
        var (x, canPartAt) = (0f, -1);
        for (var i = end - 1; i >= first; i--)
        {
            ref var letter = ref _letters[i];
            if (letter.Kind is LetterKind.Hidden or LetterKind.Break)
                continue;
            if (letter.Kind == LetterKind.Ink && x + letter.Advance > _width + .01f && x > 0)
            {
                _isBroken = true;
                // With room for 30 and letters of 10, "ab cd" overflows at b. If it can part
                // before c, 3 is stored and the walk resumes at the space, so the starts are 3 and
                // 0.
                i = canPartAt >= 0 ? canPartAt : i + 1; // a word that is too long is cut
                _starts.Add(i);
                (x, canPartAt) = (0, -1);
                continue;
            }
            x += letter.Advance + letter.Kerning;
            if (i > first && LineBreaks.CanPart(_text[i - 1], _text[i]))
                canPartAt = i;
        }
        _starts.Add(first);
    }

    void Place(int first, int end)
    {
        var x = 0f;
        for (var i = first; i < end; i++)
        {
            ref var letter = ref _letters[i];
            if (i > first)
                x += letter.Kerning;
            letter.X = x;
            if (letter.Kind is LetterKind.Hidden or LetterKind.Break)
                continue;
            x += letter.Advance;
        }
    }
}
