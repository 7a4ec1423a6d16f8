namespace Mirevo.Client.Popups;

/// <summary>Tells panels that vanish when the player turns to something else.</summary>
static class PressOutside
{
    /// <summary>Whether anything is pressed while the pointer is not on the panel.</summary>
    public static bool Of(RectNode panel) => Input.AnythingHeld && !Covers(panel, Input.Pointer);

    /// <param name="point">Pixels from the bottom left.</param>
    public static bool Covers(RectNode panel, Vector2 point) =>
        panel.GetAbove<Canvas>() is { } canvas && panel.Rect.Contains(panel.PointToLocal(canvas.ScreenToWorld(point)).AsVector2());
}
