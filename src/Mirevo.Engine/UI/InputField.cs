namespace Mirevo.Engine;

public enum ContentType { Any, Integer, Decimal, Alphanumeric, Password }

public enum LineMode
{
    Single,
    /// <summary>Several lines; Enter ends the edit.</summary>
    Submit,
    /// <summary>Several lines; Enter begins a new one.</summary>
    NewLine,
}

/// <summary>
/// Text that the player types. What an input method is still composing is shown underlined at the caret and belongs to
/// <see cref="Text"/> only when it is chosen.
/// </summary>
public sealed partial class InputField : Selectable, IPointerClick, IBeginDrag, IDrag, ISelect, IDeselect
{
    [Authored] TextGraphic? _textControl;
    [Authored, Optional] TextGraphic? _placeholder;
    [Authored] string _text = "";
    [Authored] int _characterLimit;
    [Authored] ContentType _contentType;
    [Authored] LineMode _lineMode;
    [Authored] bool _readOnly, _selectsAll;
    [Authored] Color _selectionColor = new(.31f, .71f, .94f, .5f);
    [Authored, Optional] Sprite? _focusSprite;
    [Authored] UiEvent<string> _onChanged = new(), _onEndEdit = new(), _onSubmit = new();

    readonly TextEditor _editor = new();
    string _textBefore = "";

    public string Text
    {
        get => _text;
        set
        {
            value = Allowed(value ?? "");
            if (_text == value)
                return;
            _editor.Replace(value);
            TakeText();
            _textBefore = value; // Escape undoes only what was typed
        }
    }

    /// <summary>Shows what is typed.</summary>
    public TextGraphic? TextControl { get => _textControl; set => _textControl = value; }

    /// <summary>Shown while there is no text.</summary>
    public TextGraphic? Placeholder { get => _placeholder; set => _placeholder = value; }

    /// <summary>0 for none.</summary>
    public int CharacterLimit { get => _characterLimit; set => _characterLimit = value; }

    /// <summary>The picture behind the text while it has the focus; none leaves it as it is.</summary>
    public Sprite? FocusSprite { get => _focusSprite; set => _focusSprite = value; }

    public ContentType ContentType { get => _contentType; set => _contentType = value; }
    public LineMode LineMode { get => _lineMode; set => _lineMode = value; }
    public bool ReadOnly { get => _readOnly; set => _readOnly = value; }

    /// <summary>What the field doesn't take besides. It is asked about each character as people see it, joined ones whole.</summary>
    public Predicate<string>? Refuses { get; set; }

    /// <summary>The first click marks everything, because most players replace the proposed text.</summary>
    public bool SelectsAll { get => _selectsAll; set => _selectsAll = value; }

    /// <summary>Index in the text. Setting it ends a selection.</summary>
    public int Caret
    {
        get => _editor.Caret;
        set
        {
            _editor.MoveTo(value, keepsSelection: false);
            Show();
        }
    }

    public bool IsFocused { get; private set; }

    public UiEvent<string> OnChanged { get => _onChanged; set => _onChanged = value; }

    /// <summary>Enter on a single line, another control took the focus, or the field was hidden.</summary>
    public UiEvent<string> OnEndEdit { get => _onEndEdit; set => _onEndEdit = value; }

    /// <summary>Enter was pressed. Comes after <see cref="OnEndEdit"/>.</summary>
    public UiEvent<string> OnSubmit { get => _onSubmit; set => _onSubmit = value; }

    /// <summary>What is typed now goes here.</summary>
    public void Focus()
    {
        if (IsFocused || !IsActive || !IsInteractable())
            return;
        IsFocused = true;
        _textBefore = _text;
        if (EventSystem.Current is { } system)
            system.Selected = Node;
        Input.StartTyping(this);
        ShowFocus();
        Show();
    }

    public void EndEdit()
    {
        if (!IsFocused)
            return;
        IsFocused = false;
        Input.StopTyping(this);
        ShowFocus();
        Show();
        _onEndEdit.Invoke(_text);
        if (ReferenceEquals(EventSystem.Current?.Selected, Node))
            EventSystem.Current.Selected = null;
    }

    public void OnSelect() { }

    public void OnDeselect() => EndEdit();

    public void OnPointerClick(PointerEvent pointer)
    {
        var (isFirst, place) = (!IsFocused, IndexAt(pointer.Position)); // a long line may move when it gets the focus
        Focus();
        if (pointer.Count == 2)
            _editor.SelectWord();
        else if (pointer.Count > 2 || isFirst && _selectsAll)
            _editor.SelectAll();
        else
            _editor.MoveTo(place, keepsSelection: Input.IsHeld(KeyCode.LeftShift));
        Show();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        _editor.MoveTo(IndexAt(pointer.PressPosition), keepsSelection: false);
        Focus(); // a long line then moves to its caret
    }

    public void OnDrag(PointerEvent pointer)
    {
        _editor.MoveTo(IndexAt(pointer.Position), keepsSelection: true);
        Show();
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        _editor.Replace(_text);
        Show();
    }

    protected override void HookDisable()
    {
        EndEdit();
        base.HookDisable();
    }

    void ShowFocus()
    {
        if (_focusSprite != null && TargetGraphic is Image image)
            image.OverrideSprite = IsFocused ? _focusSprite : null;
    }

    int IndexAt(Vector2 point)
        => _textControl is { IsDestroyed: false, Canvas: { } canvas }
            ? _shownFrom + _textControl.IndexAt(_textControl.Node.PointToLocal(canvas.ScreenToWorld(point)).AsVector2()) : _text.Length;

    /// <summary>The editor's text becomes the field's.</summary>
    void TakeText()
    {
        if (_text != _editor.Text)
        {
            _text = _editor.Text;
            _onChanged.Invoke(_text);
        }
        Show();
    }

    string Allowed(string typed, int room = int.MaxValue)
    {
        if (_characterLimit > 0)
            room = Math.Min(room, _characterLimit);
        return InputRules.Filter(typed, _contentType, isSingleLine: _lineMode == LineMode.Single, room, Refuses);
    }
}
