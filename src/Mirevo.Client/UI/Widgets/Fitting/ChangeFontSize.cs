namespace Mirevo.Client.UI;

/// <summary>Reduces the font size until the text fits its height. Only happens once, not for later texts.</summary>
public class ChangeFontSize : Component
{
    const int Smallest = 14;

    float _height;
    TextGraphic? _text;

    protected override void HookWake() => (_height, _text) = (RectNode.Rect.Height, Get<TextGraphic>());

    protected override void HookStart()
    {
        while (_text is { FontSize: > Smallest } && _text.PreferredHeight > _height)
            _text.FontSize--;
    }
}
