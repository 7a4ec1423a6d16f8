namespace Mirevo.Client.UI;

/// <summary>A title that is shortened with dots, but scrolls in full while its owner has the focus.</summary>
public abstract class FocusedText : Component
{
    const string Dots = "...";

    /// <summary>Gap between the end of the text and its repetition.</summary>
    public int scrollGap = 50;

    /// <summary>Units per second.</summary>
    public float speed = 50;

    [Optional] public TextGraphic? txtMain, txtSub;

    /// <summary>Maximum weight before the text is cut. See <see cref="TextWeight"/>.</summary>
    public int maxCount = 14;

    TextBelt _belt;
    string _text = "";
    float _defaultHeight;
    bool _initFlag;

    public float PreferredWidth => RectNode.Rect.Width;

    protected bool IsFocused { get; private set; }

    /// <summary>The text is too long for its space.</summary>
    protected bool Overstep { get; set; }

    /// <summary>Right-to-left texts scroll to the right.</summary>
    protected virtual bool ToRight => false;

    public void SetText(string? _text)
    {
        if (!Init())
            return;
        this._text = _text?.Replace("\n", "") ?? "";
        UpdateText(_reset: false);
    }

    public void Focus(bool _focus)
    {
        if (IsFocused == _focus)
            return;
        IsFocused = _focus;
        if (!Overstep)
            return;
        if (_focus)
            InitScrollText();
        else
            UpdateText(_reset: true);
    }

    /// <summary>Sets the width for the scrolling text.</summary>
    public void SetFocusSize(float _size)
    {
        if (IsFocused && Overstep)
            RectNode.SetSize(Axis.Horizontal, FocusWidth(_size));
    }

    public void SetColor(Color _color)
    {
        if (Init())
            (txtMain!.Color, txtSub!.Color) = (_color, _color);
    }

    protected override void HookWake() => Init();

    protected override void HookUpdate()
    {
        if (IsFocused && Overstep && _initFlag)
            _belt.Move(speed * Time.Delta, ToRight);
    }

    protected virtual float FocusWidth(float size) => size;

    /// <summary>Returns the visible width for a text of this width.</summary>
    protected virtual float WindowWidth(float textWidth) => textWidth;

    /// <summary>Shortens the text to its beginning, in reading direction.</summary>
    protected virtual string Cut(string text, int count) => text[..count] + Dots;

    protected static string CutFromRight(string text, int count) => Dots + text[^Math.Min(text.Length, count + 1)..];

    /// <summary>Returns false if one of the two copies is missing. The control then ignores its texts.</summary>
    bool Init()
    {
        if (_initFlag || txtMain == null || txtSub == null)
            return _initFlag;
        _initFlag = true;
        _defaultHeight = RectNode.Rect.Height;
        _belt = new TextBelt(txtMain.RectNode, txtSub.RectNode);
        txtSub.Node.SetActive(false);
        return true;
    }

    void UpdateText(bool _reset)
    {
        txtSub!.Node.SetActive(false);
        txtMain!.Content = RepackageText();
        txtMain.FitWidth();
        txtMain.RectNode.AnchoredPosition = Vector2.Zero;
        RectNode.SetSize(new Vector2(WindowWidth(txtMain.PreferredWidth), _defaultHeight));
        if (!_reset && IsFocused && Overstep)
            InitScrollText();
    }

    string RepackageText()
    {
        Overstep = TextWeight.Of(_text) > maxCount;
        return Overstep && !_text.Contains("color") ? Cut(_text, TextWeight.CountFor(_text, maxCount - 2)) : _text;
    }

    void InitScrollText()
    {
        txtSub!.Node.SetActive(true);
        (txtMain!.Content, txtSub.Content) = (_text, _text);
        txtMain.FitWidth();
        txtSub.FitWidth();
        _belt.Begin(txtMain.PreferredWidth + scrollGap, ToRight);
    }
}
