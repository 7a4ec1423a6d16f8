namespace Mirevo.Client.UI;

/// <summary>Detects presses outside a panel, for panels that close then.</summary>
static class PressOutside
{
    /// <summary>Whether something is being pressed outside the panel.</summary>
    public static bool Of(RectNode panel) => Input.AnythingHeld && !Covers(panel, Input.Pointer);

    /// <param name="point">Pixels from the bottom left.</param>
    public static bool Covers(RectNode panel, Vector2 point) =>
        panel.GetAbove<Canvas>() is { } canvas && panel.Rect.Contains(panel.PointToLocal(canvas.ScreenToWorld(point)).AsVector2());
}
