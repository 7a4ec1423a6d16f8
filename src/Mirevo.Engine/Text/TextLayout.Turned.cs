namespace Mirevo.Engine;

/// <summary>
/// Arabic that was turned round for display begins at its end: lines are filled from there, and the last part stands on top.
/// </summary>
sealed partial class TextLayout
{
    readonly List<int> starts = [];

    void BreakTurnedLines()
    {
        for (var first = 0; first >= 0;)
        {
            var end = text.IndexOf('\n', first) + 1;
            AddTurnedLines(first, end > 0 ? end : text.Length);
            first = end > 0 ? end : -1;
        }
        var longest = 0f;
        foreach (var line in lines)
            longest = Math.Max(longest, line.Width);
        Size = new Vector2(longest, bottom);
    }

    void AddTurnedLines(int first, int end)
    {
        FindStarts(first, end);
        var (top, count) = (bottom, lines.Count);
        for (var i = starts.Count - 1; i >= 0; i--)
        {
            var next = i > 0 ? starts[i - 1] : end;
            Place(starts[i], next);
            AddLine(starts[i], next);
        }
        for (var i = lines.Count - 1; i >= count; i--)
        {
            lines[i] = lines[i] with { Top = top, Baseline = lines[i].Baseline - lines[i].Top + top };
            top += lines[i].Height;
        }
    }

    /// <summary>Where lines begin in the text, the first one to read first.</summary>
    void FindStarts(int first, int end)
    {
        starts.Clear();
        var (x, canPartAt) = (0f, -1);
        for (var i = end - 1; i >= first; i--)
        {
            ref var letter = ref letters[i];
            if (letter.Kind is LetterKind.Hidden or LetterKind.Break)
                continue;
            if (letter.Kind == LetterKind.Ink && x + letter.Advance > width + .01f && x > 0)
            {
                isBroken = true;
                i = canPartAt >= 0 ? canPartAt : i + 1; // a word that is too long is cut
                starts.Add(i);
                (x, canPartAt) = (0, -1);
                continue;
            }
            x += letter.Advance + letter.Kerning;
            if (i > first && LineBreaks.CanPart(text[i - 1], text[i]))
                canPartAt = i;
        }
        starts.Add(first);
    }

    void Place(int first, int end)
    {
        var x = 0f;
        for (var i = first; i < end; i++)
        {
            ref var letter = ref letters[i];
            if (letter.Kind is LetterKind.Hidden or LetterKind.Break)
                continue;
            if (i > first)
                x += letter.Kerning;
            letter.X = x;
            x += letter.Advance;
        }
    }
}
