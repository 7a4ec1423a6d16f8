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
    [Authored] TextGraphic? textControl;
    [Authored, Optional] TextGraphic? placeholder;
    [Authored] string text = "";
    [Authored] int characterLimit;
    [Authored] ContentType contentType;
    [Authored] LineMode lineMode;
    [Authored] bool readOnly, selectsAll;
    [Authored] Color selectionColor = new(.31f, .71f, .94f, .5f);
    [Authored, Optional] Sprite? focusSprite;
    [Authored] UiEvent<string> onChanged = new(), onEndEdit = new(), onSubmit = new();

    readonly TextEditor editor = new();
    string textBefore = "";

    public string Text
    {
        get => text;
        set
        {
            value = Allowed(value ?? "");
            if (text == value)
                return;
            editor.Replace(value);
            TakeText();
            textBefore = value; // Escape undoes only what was typed
        }
    }

    /// <summary>Shows what is typed.</summary>
    public TextGraphic? TextControl { get => textControl; set => textControl = value; }

    /// <summary>Shown while there is no text.</summary>
    public TextGraphic? Placeholder { get => placeholder; set => placeholder = value; }

    /// <summary>0 for none.</summary>
    public int CharacterLimit { get => characterLimit; set => characterLimit = value; }

    /// <summary>The picture behind the text while it has the focus; none leaves it as it is.</summary>
    public Sprite? FocusSprite { get => focusSprite; set => focusSprite = value; }

    public ContentType ContentType { get => contentType; set => contentType = value; }
    public LineMode LineMode { get => lineMode; set => lineMode = value; }
    public bool ReadOnly { get => readOnly; set => readOnly = value; }

    /// <summary>The first click marks everything, because most players replace the proposed text.</summary>
    public bool SelectsAll { get => selectsAll; set => selectsAll = value; }

    /// <summary>Index in the text. Setting it ends a selection.</summary>
    public int Caret
    {
        get => editor.Caret;
        set
        {
            editor.MoveTo(value, keepsSelection: false);
            Show();
        }
    }

    public bool IsFocused { get; private set; }

    public UiEvent<string> OnChanged { get => onChanged; set => onChanged = value; }

    /// <summary>Enter on a single line, another control took the focus, or the field was hidden.</summary>
    public UiEvent<string> OnEndEdit { get => onEndEdit; set => onEndEdit = value; }

    /// <summary>Enter was pressed. Comes after <see cref="OnEndEdit"/>.</summary>
    public UiEvent<string> OnSubmit { get => onSubmit; set => onSubmit = value; }

    /// <summary>What is typed now goes here.</summary>
    public void Focus()
    {
        if (IsFocused || !IsActive || !IsInteractable())
            return;
        IsFocused = true;
        textBefore = text;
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
        onEndEdit.Invoke(text);
        if (ReferenceEquals(EventSystem.Current?.Selected, Node))
            EventSystem.Current.Selected = null;
    }

    public void OnSelect() { }

    public void OnDeselect() => EndEdit();

    public void OnPointerClick(PointerEvent pointer)
    {
        var isFirst = !IsFocused;
        Focus();
        if (pointer.Count == 2)
            editor.SelectWord();
        else if (pointer.Count > 2 || isFirst && selectsAll)
            editor.SelectAll();
        else
            editor.MoveTo(IndexAt(pointer.Position), keepsSelection: Input.IsHeld(KeyCode.LeftShift));
        Show();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        Focus();
        editor.MoveTo(IndexAt(pointer.PressPosition), keepsSelection: false);
    }

    public void OnDrag(PointerEvent pointer)
    {
        editor.MoveTo(IndexAt(pointer.Position), keepsSelection: true);
        Show();
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        editor.Replace(text);
        Show();
    }

    protected override void HookDisable()
    {
        EndEdit();
        base.HookDisable();
    }

    void ShowFocus()
    {
        if (focusSprite != null && TargetGraphic is Image image)
            image.OverrideSprite = IsFocused ? focusSprite : null;
    }

    int IndexAt(Vector2 point)
        => textControl is { IsDestroyed: false, Canvas: { } canvas }
            ? textControl.IndexAt(textControl.Node.PointToLocal(canvas.ScreenToWorld(point)).AsVector2()) : text.Length;

    /// <summary>The editor's text becomes the field's.</summary>
    void TakeText()
    {
        if (text != editor.Text)
        {
            text = editor.Text;
            onChanged.Invoke(text);
        }
        Show();
    }

    string Allowed(string typed, int room = int.MaxValue)
    {
        if (characterLimit > 0)
            room = Math.Min(room, characterLimit);
        return InputRules.Filter(typed, contentType, isSingleLine: lineMode == LineMode.Single, room);
    }
}
