namespace Mirevo.Client.UI;

/// <summary>A player name in a narrow space. Long names get a smaller font, even longer ones scroll.</summary>
public class ScrollRoleText : Component
{
    public enum TextState { Normal, Narrow, Scroll }

    /// <summary>Maximum width. No limit if below 1.</summary>
    public int MaxSizeX = 150;

    /// <summary>Maximum weight of a name at normal size. See <see cref="TextWeight"/>.</summary>
    public int defaultCount = 16;

    /// <summary>Additional weight allowed with a smaller font.</summary>
    public int maxOverCount = 10;

    /// <inheritdoc cref="FocusedText.scrollGap"/>
    public int scrollGap = 50;

    /// <inheritdoc cref="FocusedText.speed"/>
    public int speed = 30;

    public int defaultFontSize = 20, minFontSize = 18;

    /// <summary>Additional width for italic letters, relative to the font size.</summary>
    public float italicAddWidPercent = .25f;

    /// <summary>Default to the links "txt_main" and "txt_sub".</summary>
    [Optional] public TextGraphic? txtMain, txtSub;

    LayoutElement? _layout;
    TextBelt _belt;
    TextState _textState;
    string _text = "";
    float _defaultHeight;
    bool _isInit;

    /// <summary>Null when there is none.</summary>
    public string? Text => _text == "" ? null : _text;

    public int FontSize
    {
        get => (int)(txtMain?.FontSize ?? 0);
        set => SetTextStyle(text => text.FontSize = value);
    }

    public Color Color
    {
        get => txtMain?.Color ?? default;
        set => SetTextStyle(text => text.Color = value);
    }

    public FontStyle FontStyle
    {
        get => Init() ? txtMain!.FontStyle : default;
        set => SetTextStyle(text => text.FontStyle = value);
    }

    /// <summary>Ignores empty names.</summary>
    public void SetText(string? text)
    {
        text = text?.Replace("\n", "").Trim();
        if (string.IsNullOrEmpty(text) || text == _text || !Init())
            return;
        _text = text;
        UpdateText();
    }

    /// <summary>Applies the change to both copies of the name.</summary>
    public void SetTextStyle(Action<TextGraphic>? change)
    {
        if (change is null || !Init())
            return;
        change(txtMain!);
        change(txtSub!);
    }

    /// <summary>Adds a moving light to the names of special players.</summary>
    public void SetTextFlowLightColor(Color color)
    {
        if (Init())
            FlowLightEx.SetTextFlowLightColor(txtMain!, color);
    }

    protected override void HookWake() => Init();

    protected override void HookUpdate()
    {
        if (_textState == TextState.Scroll)
            _belt.Move(speed * Time.Delta, toRight: false);
    }

    bool Init()
    {
        if (_isInit && txtMain != null)
            return true;
        if ((txtMain == null || txtSub == null) && Get<UILink>() is { } link)
            (txtMain, txtSub) = (link.Get("txt_main")?.Get<TextGraphic>(), link.Get("txt_sub")?.Get<TextGraphic>());
        if (txtMain == null || txtSub == null)
            return false;
        _isInit = true;
        _layout = Get<LayoutElement>();
        _defaultHeight = RectNode.Rect.Height;
        _belt = new TextBelt(txtMain.RectNode, txtSub.RectNode);
        txtSub.Node.SetActive(false);
        return true;
    }

    void UpdateText()
    {
        txtSub!.Node.SetActive(false);
        (txtMain!.FontSize, txtSub.FontSize) = (defaultFontSize, defaultFontSize);
        txtMain.Content = _text;
        txtMain.FitWidth();
        txtMain.RectNode.AnchoredPosition = Vector2.Zero;
        FrenshMaskSize();
        _textState = JudgeTextState();
        if (_textState == TextState.Narrow)
            SetNarrowText();
        if (_textState == TextState.Scroll)
            InitScrollText();
    }

    TextState JudgeTextState()
    {
        if (MaxSizeX >= 1 && txtMain!.PreferredWidth > MaxSizeX)
            return TextState.Narrow;
        var over = TextWeight.Of(_text) - defaultCount;
        return over <= 0 ? TextState.Normal : over > maxOverCount ? TextState.Scroll : TextState.Narrow;
    }

    void SetNarrowText()
    {
        (txtMain!.FontSize, txtSub!.FontSize) = (minFontSize, minFontSize);
        txtMain.FitWidth();
        if (txtMain.PreferredWidth > RectNode.Rect.Width)
            _textState = TextState.Scroll;
        else
            FrenshMaskSize();
    }

    void InitScrollText()
    {
        txtSub!.Node.SetActive(true);
        txtSub.Content = _text;
        (txtMain!.FontSize, txtSub.FontSize) = (defaultFontSize, defaultFontSize);
        txtMain.FitWidth();
        txtSub.FitWidth();
        _belt.Begin(txtMain.PreferredWidth + scrollGap, toRight: false);
    }

    /// <summary>Sets the visible width to what the name needs, up to the maximum.</summary>
    void FrenshMaskSize()
    {
        var width = txtMain!.PreferredWidth;
        if (MaxSizeX >= 1)
            width = Math.Min(width, MaxSizeX);
        width += GetItalicAddWidth();
        RectNode.SetSize(new Vector2(width, _defaultHeight));
        if (_layout != null)
            (_layout.PreferredWidth, _layout.PreferredHeight) = (width, _defaultHeight);
    }

    int GetItalicAddWidth() => (txtMain!.FontStyle & FontStyle.Italic) != 0 ? (int)(italicAddWidPercent * txtMain.FontSize) : 0;
}
