/*
 * Turns typed text, unfinished compositions and key presses into edits, then draws the result.
 * Changes to the text and the caret go through _editor, and TakeText follows them. A composition
 * stays outside _text: Show only splices it in at the caret for display. In a single line Show
 * also picks the part that fits, so offsets given to the marks count from _shownFrom.
 */
namespace Mirevo.Engine;

/// <summary>What the keyboard does to the field, and how it looks meanwhile.</summary>
public sealed partial class InputField : ITextReceiver
{
    const char Dot = '•';

    string _composed = "";
    int _composedCaret, _shownFrom;
    InputMarks? _marks;

    /// <summary>
    /// Escape has something to undo only while the text differs from the one it would bring back.
    /// </summary>
    bool ITextReceiver.WantsEscape => _text != _textBefore;

    void ITextReceiver.Type(string typed)
    {
        // Cleared first, or Show would draw the composition again beside the text that replaces
        // it.
        _composed = "";
        if (!_readOnly)
            Insert(typed);
        else
            Show();
    }

    void ITextReceiver.Compose(string newComposed, int caret)
    {
        // The caret counts within the composition and is clamped to it: 5 in "abc" becomes 3.
        if (_readOnly)
            return;
        (_composed, _composedCaret) = (newComposed, Math.Clamp(caret, 0, newComposed.Length));
        Show();
    }

    void ITextReceiver.Press(KeyCode key, KeyMods mods)
    {
        var marks = (mods & KeyMods.Shift) != 0;
        // With Control held, the keys below are not looked at, so Control+Left leaves the caret
        // alone.
        if ((mods & KeyMods.Control) != 0)
            PressWithControl(key);
        else
            switch (key)
            {
                case KeyCode.Backspace when !_readOnly: _editor.Remove(before: true); break;
                case KeyCode.Delete when !_readOnly: _editor.Remove(before: false); break;
                case KeyCode.Left:
                    // Without Shift, a selection collapses to its edge instead of moving a
                    // character: with 2 to 5 selected, Left goes to 2 and Right to 5.
                    _editor.MoveTo(_editor.Start < _editor.End && !marks ? _editor.Start : _editor.Before(_editor.Caret), marks);
                    break;
                case KeyCode.Right:
                    _editor.MoveTo(_editor.Start < _editor.End && !marks ? _editor.End : _editor.After(_editor.Caret), marks);
                    break;
                case KeyCode.Up: MoveByLine(1, marks); break;
                case KeyCode.Down: MoveByLine(-1, marks); break;
                case KeyCode.Home: _editor.MoveTo(0, marks); break;
                case KeyCode.End: _editor.MoveTo(_text.Length, marks); break;
                // Returns because Insert has already called TakeText.
                case KeyCode.Enter or KeyCode.KeypadEnter when _lineMode == LineMode.NewLine: Insert("\n"); return;
                case KeyCode.Enter or KeyCode.KeypadEnter:
                    // Editing ends before the handlers run, so they meet a field that is no longer
                    // being edited.
                    EndEdit();
                    _onSubmit.Invoke(_text);
                    return;
                case KeyCode.Escape:
                    _editor.Replace(_textBefore);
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
            case KeyCode.A: _editor.SelectAll(); break;
            // What was copied before stays.
            case KeyCode.C or KeyCode.X when _contentType == ContentType.Password || _editor.Selected == "": break;
            case KeyCode.C: Clipboard.Text = _editor.Selected; break;
            case KeyCode.X when !_readOnly:
                // Copied before the empty insert, which removes the selection.
                Clipboard.Text = _editor.Selected;
                _editor.Insert("");
                break;
            // Pasting takes the same path as typing, so the character limit holds here too.
            case KeyCode.V when !_readOnly: Insert(Clipboard.Text); break;
        }
    }

    void Insert(string typed)
    {
        // The selection is about to be replaced and does not count: with a limit of 10, 8
        // characters and 3 selected, 5 more fit.
        var kept = _text.Length - (_editor.End - _editor.Start);
        _editor.Insert(Allowed(typed, _characterLimit > 0 ? _characterLimit - kept : int.MaxValue));
        TakeText();
    }

    void MoveByLine(int up, bool keepsSelection)
    {
        if (_textControl == null || _lineMode == LineMode.Single)
            return;
        var place = _textControl.PlaceOf(_editor.Caret);
        var step = _textControl.FontSize * 1.2f * _textControl.LineSpacing;
        // The .3 is added in both directions: at font size 20 and spacing 1, Up looks 30 above the
        // caret's place and Down 18 below it.
        _editor.MoveTo(_textControl.IndexAt(place + new Vector2(0, up * step + _textControl.FontSize * .3f)), keepsSelection);
    }

    /// <summary>Moves a long text up as far as the caret needs.</summary>
    static void KeepInSight(TextGraphic text, int caret)
    {
        text.VerticalOverflow = VerticalOverflow.Overflow; // the field clips it
        var bottom = text.PlaceOf(caret).Y - .28f * text.FontSize;
        // With the lower edge at -50, a caret bottom of -70 lifts the text by 20; one of -30 gives
        // 0.
        text.RectNode.AnchoredPosition = text.RectNode.AnchoredPosition with { Y = Math.Max(0, text.RectNode.Rect.Y - bottom) };
    }

    /// <summary>Brings text, placeholder and marks up to date.</summary>
    void Show()
    {
        if (_textControl is not { IsDestroyed: false })
            return;
        // One dot for each char keeps the editor's indices valid in the shown string.
        var written = _contentType == ContentType.Password ? new string(Dot, _text.Length) : _text;
        var shown = _composed == "" ? written : written.Insert(_editor.Caret, _composed);
        var caret = _editor.Caret + (_composed == "" ? 0 : _composedCaret);
        var length = shown.Length;
        _textControl.Wrap = _lineMode != LineMode.Single;
        if (_lineMode == LineMode.Single)
            (_shownFrom, length) = FindVisible(shown, IsFocused ? caret : 0);
        _textControl.RichText = false;
        _textControl.Content = shown.Substring(_shownFrom, length);
        if (_lineMode != LineMode.Single)
            KeepInSight(_textControl, IsFocused ? caret : 0);
        // A composition counts as content and hides the placeholder before anything is in _text.
        _placeholder?.Node.SetActive(shown.Length == 0);
        // Marks are made at the first focus; later calls without focus still go on, to hide them.
        if (!IsFocused && _marks == null)
            return;

        _marks ??= InputMarks.On(_textControl);
        _marks.Node.SetActive(IsFocused);
        var selection = _composed == "" ? (_editor.Start - _shownFrom, _editor.End - _shownFrom) : (0, 0);
        var composition = _composed == "" ? (0, 0) : (_editor.Caret - _shownFrom, _editor.Caret - _shownFrom + _composed.Length);
        _marks.Set(caret - _shownFrom, selection, composition, _selectionColor);
        if (IsFocused)
            _marks.TellPlace(RectNode);
    }

    /// <summary>A line that is too long shows the part around the caret.</summary>
    (int From, int Length) FindVisible(string shown, int caret)
    {
        var room = _textControl!.RectNode.Size.X;
        if (_textControl.Measure(shown).X <= room)
            return (0, shown.Length);
        // Starts from the last view, so the text scrolls only when the caret would leave it.
        var from = Math.Min(Math.Min(_shownFrom, caret), shown.Length);
        while (from < caret && _textControl.Measure(shown[from..caret]).X > room)
            from++;
        var end = Math.Max(caret, from);
        while (end < shown.Length && _textControl.Measure(shown[from..(end + 1)]).X <= room)
            end++;
        // After deleting at the end, earlier characters come back to fill the room.
        if (end == shown.Length)
            while (from > 0 && _textControl.Measure(shown[(from - 1)..]).X <= room)
                from--;
        // A cut inside a surrogate pair moves inward, dropping the whole character rather than
        // showing half.
        if (IsWithinCharacter(from))
            from++;
        if (IsWithinCharacter(end))
            end--;
        return (from, end - from);

        bool IsWithinCharacter(int place) => place > 0 && place < shown.Length && char.IsSurrogatePair(shown[place - 1], shown[place]);
    }
}
