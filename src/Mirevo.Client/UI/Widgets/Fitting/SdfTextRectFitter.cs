namespace Mirevo.Client.UI;

/// <summary>Resizes its rectangle to fit a text in the scene.</summary>
public class SdfTextRectFitter : Component
{
    /// <summary>Defaults to the one on this node.</summary>
    [Authored, Optional] SdfText3D? _text;

    string? _lastTxt;

    protected override void HookWake()
    {
        if (_text == null)
            _text = Get<SdfText3D>();
        Fit();
    }

    protected override void HookLateUpdate() => Fit();

    void Fit()
    {
        if (_text == null || _text.Content == _lastTxt)
            return;
        _lastTxt = _text.Content;
        RectNode.SetSize(new Vector2(_text.PreferredWidth, _text.PreferredHeight));
    }
}
