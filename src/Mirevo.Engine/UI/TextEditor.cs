using System.Globalization;

namespace Mirevo.Engine;

/// <summary>
/// A text with a caret and a selection. Steps go over whole characters as people see them, also over accents and joined emoji.
/// </summary>
sealed class TextEditor
{
    public string Text { get; private set; } = "";

    /// <summary>Where typing happens.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; equals the caret without one.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => Text[Start..End];

    public void Replace(string text)
    {
        Text = text;
        MoveTo(text.Length, keepsSelection: false);
    }

    public void MoveTo(int place, bool keepsSelection)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (Caret > 0)
            Caret = After(Before(Caret)); // a click or a joined letter may lead into a character
        if (!keepsSelection)
            Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void SelectWord()
    {
        var (start, end) = (Caret, Caret);
        while (start > 0 && Before(start) is var before && char.IsLetterOrDigit(Text, before))
            start = before;
        while (end < Text.Length && char.IsLetterOrDigit(Text, end))
            end = After(end);
        (Anchor, Caret) = (start, end);
    }

    /// <summary>Takes the place of the selection.</summary>
    public void Insert(string typed)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), typed, Text.AsSpan(End));
        MoveTo(start + typed.Length, keepsSelection: false);
    }

    /// <summary>Removes the selection, or the character on one side of the caret.</summary>
    public void Remove(bool before)
    {
        if (Start == End)
            Anchor = before ? Before(Caret) : After(Caret);
        Insert("");
    }

    public int After(int place) => place + (place < Text.Length ? StringInfo.GetNextTextElementLength(Text, place) : 0);

    public int Before(int place)
    {
        var found = 0;
        while (found < place)
        {
            var next = found + StringInfo.GetNextTextElementLength(Text, found);
            if (next >= place)
                break;
            found = next;
        }
        return found;
    }
}
