namespace Mirevo.Client.App;

/// <summary>Makes room for the notch on a whole page, as set by the player. Updates while the setting changes.</summary>
public class UINotchRootAdjust : Component
{
    /// <summary>In units. With less, the parts of a full page would lie over each other.</summary>
    const float FullWidth = 1334;

    public bool DelayRefresh;

    /// <summary>The page gets smaller where it has no room to become narrower.</summary>
    public bool Shrinks;

    [Optional] public RectNode? Rect_Self;

    Vector2 _screen;
    bool _isWaiting;

    public void AdjustNotch(float value)
    {
        if (Rect_Self == null)
            return;
        Rect_Self.SizeDelta = new Vector2(-value, 0);
        if (!Shrinks || Rect_Self.Parent is not RectNode { Size: { X: > 0 } screen })
            return;
        _screen = screen;
        var scale = Math.Min(1, (screen.X - value) / Math.Min(screen.X, FullWidth));
        Rect_Self.LocalScale = new Vector3(scale);
        Rect_Self.SizeDelta = new Vector2(screen.X - value, screen.Y) / scale - screen;
    }

    protected override void HookWake() => Rect_Self = RectNode;

    protected override void HookStart() => When(GameSettings.Instance.BattleNotchAdjustCallback, AdjustNotch);

    protected override void HookEnable()
    {
        _isWaiting = DelayRefresh;
        if (!_isWaiting)
            AdjustNotch(GameSettings.Instance.BattleNotchAdjust);
    }

    protected override void HookBeforeDraw()
    {
        if (!_isWaiting && !(Shrinks && Rect_Self?.Parent is RectNode { Size: var screen } && screen != _screen))
            return;
        _isWaiting = false;
        AdjustNotch(GameSettings.Instance.BattleNotchAdjust);
    }
}
