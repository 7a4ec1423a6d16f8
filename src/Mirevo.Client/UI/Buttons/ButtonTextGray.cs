namespace Mirevo.Client.UI;

/// <summary>Changes the colours of a text when its button is enabled or disabled.</summary>
public class ButtonTextGray : Component
{
    /// <summary>Defaults to the one on this node or its parent.</summary>
    [Optional] public Button? Btn;

    public Color DisableCol = new(.75f, .75f, .75f);

    /// <summary>Colour of the shadow or outline.</summary>
    public Color OutDisCol = new(.5f, .5f, .5f);

    /// <summary>An image that turns from white to black.</summary>
    [Optional] public Image? Img;

    bool _enable = true;
    TextGraphic? _txt;
    Shadow? _out;
    Color _txtCol, _effectCol;

    /// <summary>Applies the colours again.</summary>
    public void Refrsh()
    {
        if (_txt != null)
            _txt.Color = _enable ? _txtCol : DisableCol;
        if (_out != null)
            _out.EffectColor = _enable ? _effectCol : OutDisCol;
        if (Img != null)
            Img.Color = _enable ? Color.White : Color.Black;
    }

    protected override void HookWake()
    {
        if (Btn == null)
            Btn = Get<Button>() ?? Node.Parent?.Get<Button>();
        if (Btn != null)
            _enable = Btn.Interactable;
        (_txt, _out) = (Get<TextGraphic>(), Get<Shadow>());
        _txtCol = _txt?.Color ?? default;
        _effectCol = _out?.EffectColor ?? default;
        Refrsh();
    }

    protected override void HookUpdate()
    {
        if (Btn == null || Btn.Interactable == _enable)
            return;
        _enable = Btn.Interactable;
        Refrsh();
    }
}
