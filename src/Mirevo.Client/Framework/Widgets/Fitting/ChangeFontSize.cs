namespace Mirevo.Client.Framework;

/// <summary>Makes the letters of a text smaller until it fits its height. Only once: later texts are not looked at.</summary>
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
