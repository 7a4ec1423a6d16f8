namespace Mirevo.Client.Framework;

/// <summary>Spreads a row on wide screens.</summary>
public class LayoutAdapter : Component
{
    /// <summary>Shapes of the screen, width by height, from which and up to which the row spreads.</summary>
    public float excursionMin = 1.78f, excursionMax = 2.22f;

    /// <summary>Distance of the children on the widest.</summary>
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
