namespace Mirevo.Engine;

/// <summary>What the keyboard does to the field, and how it looks meanwhile.</summary>
public sealed partial class InputField : ITextReceiver
{
    const char Dot = '•';

    string composed = "";
    int composedCaret, shownFrom;
    InputMarks? marks;

    bool ITextReceiver.WantsEscape => text != textBefore;

    void ITextReceiver.Type(string typed)
    {
        composed = "";
        if (!readOnly)
            Insert(typed);
        else
            Show();
    }

    void ITextReceiver.Compose(string newComposed, int caret)
    {
        if (readOnly)
            return;
        (composed, composedCaret) = (newComposed, Math.Clamp(caret, 0, newComposed.Length));
        Show();
    }

    void ITextReceiver.Press(KeyCode key, KeyMods mods)
    {
        var marks = (mods & KeyMods.Shift) != 0;
        if ((mods & KeyMods.Control) != 0)
            PressWithControl(key);
        else
            switch (key)
            {
                case KeyCode.Backspace when !readOnly: editor.Remove(before: true); break;
                case KeyCode.Delete when !readOnly: editor.Remove(before: false); break;
                case KeyCode.Left:
                    editor.MoveTo(editor.Start < editor.End && !marks ? editor.Start : editor.Before(editor.Caret), marks);
                    break;
                case KeyCode.Right:
                    editor.MoveTo(editor.Start < editor.End && !marks ? editor.End : editor.After(editor.Caret), marks);
                    break;
                case KeyCode.Up: MoveByLine(1, marks); break;
                case KeyCode.Down: MoveByLine(-1, marks); break;
                case KeyCode.Home: editor.MoveTo(0, marks); break;
                case KeyCode.End: editor.MoveTo(text.Length, marks); break;
                case KeyCode.Enter or KeyCode.KeypadEnter when lineMode == LineMode.NewLine: Insert("\n"); return;
                case KeyCode.Enter or KeyCode.KeypadEnter:
                    EndEdit();
                    onSubmit.Invoke(text);
                    return;
                case KeyCode.Escape:
                    editor.Replace(textBefore);
                    TakeText();
                    EndEdit();
                    return;
            }
        TakeText();
    }

    void PressWithControl(KeyCode key)
    {
        switch (key)
        {
            case KeyCode.A: editor.SelectAll(); break;
            // What was copied before stays.
            case KeyCode.C or KeyCode.X when contentType == ContentType.Password || editor.Selected == "": break;
            case KeyCode.C: Clipboard.Text = editor.Selected; break;
            case KeyCode.X when !readOnly:
                Clipboard.Text = editor.Selected;
                editor.Insert("");
                break;
            case KeyCode.V when !readOnly: Insert(Clipboard.Text); break;
        }
    }

    void Insert(string typed)
    {
        var kept = text.Length - (editor.End - editor.Start);
        editor.Insert(Allowed(typed, characterLimit > 0 ? characterLimit - kept : int.MaxValue));
        TakeText();
    }

    void MoveByLine(int up, bool keepsSelection)
    {
        if (textControl == null || lineMode == LineMode.Single)
            return;
        var place = textControl.PlaceOf(editor.Caret);
        var step = textControl.FontSize * 1.2f * textControl.LineSpacing;
        editor.MoveTo(textControl.IndexAt(place + new Vector2(0, up * step + textControl.FontSize * .3f)), keepsSelection);
    }

    /// <summary>Moves a long text up as far as the caret needs.</summary>
    static void KeepInSight(TextGraphic text, int caret)
    {
        text.VerticalOverflow = VerticalOverflow.Overflow; // the field clips it
        var bottom = text.PlaceOf(caret).Y - .28f * text.FontSize;
        text.RectNode.AnchoredPosition = text.RectNode.AnchoredPosition with { Y = Math.Max(0, text.RectNode.Rect.Y - bottom) };
    }

    /// <summary>Brings text, placeholder and marks up to date.</summary>
    void Show()
    {
        if (textControl is not { IsDestroyed: false })
            return;
        var written = contentType == ContentType.Password ? new string(Dot, text.Length) : text;
        var shown = composed == "" ? written : written.Insert(editor.Caret, composed);
        var caret = editor.Caret + (composed == "" ? 0 : composedCaret);
        var length = shown.Length;
        textControl.Wrap = lineMode != LineMode.Single;
        if (lineMode == LineMode.Single)
            (shownFrom, length) = FindVisible(shown, IsFocused ? caret : 0);
        textControl.RichText = false;
        textControl.Content = shown.Substring(shownFrom, length);
        if (lineMode != LineMode.Single)
            KeepInSight(textControl, IsFocused ? caret : 0);
        placeholder?.Node.SetActive(shown.Length == 0);
        if (!IsFocused && marks == null)
            return;

        marks ??= InputMarks.On(textControl);
        marks.Node.SetActive(IsFocused);
        var selection = composed == "" ? (editor.Start - shownFrom, editor.End - shownFrom) : (0, 0);
        var composition = composed == "" ? (0, 0) : (editor.Caret - shownFrom, editor.Caret - shownFrom + composed.Length);
        marks.Set(caret - shownFrom, selection, composition, selectionColor);
        if (IsFocused)
            marks.TellPlace(RectNode);
    }

    /// <summary>A line that is too long shows the part around the caret.</summary>
    (int From, int Length) FindVisible(string shown, int caret)
    {
        var room = textControl!.RectNode.Size.X;
        if (textControl.Measure(shown).X <= room)
            return (0, shown.Length);
        var from = Math.Min(Math.Min(shownFrom, caret), shown.Length);
        while (from < caret && textControl.Measure(shown[from..caret]).X > room)
            from++;
        var end = Math.Max(caret, from);
        while (end < shown.Length && textControl.Measure(shown[from..(end + 1)]).X <= room)
            end++;
        if (end == shown.Length)
            while (from > 0 && textControl.Measure(shown[(from - 1)..]).X <= room)
                from--;
        if (IsWithinCharacter(from))
            from++;
        if (IsWithinCharacter(end))
            end--;
        return (from, end - from);

        bool IsWithinCharacter(int place) => place > 0 && place < shown.Length && char.IsSurrogatePair(shown[place - 1], shown[place]);
    }
}
