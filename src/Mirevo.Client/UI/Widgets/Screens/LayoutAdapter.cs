namespace Mirevo.Client.UI;

/// <summary>Increases the spacing of a row on wide screens.</summary>
public class LayoutAdapter : Component
{
    /// <summary>The spacing increases between these aspect ratios (width divided by height).</summary>
    public float excursionMin = 1.78f, excursionMax = 2.22f;

    /// <summary>Spacing on the widest screens.</summary>
    public float spacingMax = 185.1f;

    RowLayout? _layout;
    float _startSpacing;

    protected override void HookWake()
    {
        _layout = Get<RowLayout>();
        _startSpacing = _layout?.Spacing ?? 0;
    }

    protected override void HookUpdate()
    {
        if (_layout == null)
            return;
        var share = ((float)Screen.Width / Screen.Height - excursionMin) / (excursionMax - excursionMin);
        _layout.Spacing = float.Lerp(_startSpacing, spacingMax, Math.Clamp(share, 0, 1));
    }
}
