namespace Mirevo.Client.App;

/// <summary>Makes room for the notch on a whole page, as set by the player. Updates while the setting changes.</summary>
public class UINotchRootAdjust : Component
{
    public bool DelayRefresh;

    [Optional] public RectNode? Rect_Self;

    bool _isWaiting;

    public void AdjustNotch(float value)
    {
        if (Rect_Self != null)
            Rect_Self.SizeDelta = new Vector2(-value, 0);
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
        if (!_isWaiting)
            return;
        _isWaiting = false;
        AdjustNotch(GameSettings.Instance.BattleNotchAdjust);
    }
}
