namespace Mirevo.Client.UI;

/// <summary>Detects presses outside a panel, for panels that close then.</summary>
static class PressOutside
{
    /// <summary>Whether anything is being pressed, for tips that close then. If it is the back key, that is all it does.</summary>
    public static bool Anywhere
    {
        get
        {
            if (Input.AnythingHeld)
                Input.UseUpBack();
            return Input.AnythingHeld;
        }
    }

    /// <summary>The same outside the panel; the back key counts wherever the pointer is.</summary>
    /// <param name="opener">Closes the panel by itself when it is pressed.</param>
    public static bool Of(RectNode panel, RectNode? opener = null) =>
        (Input.BackPressed || !Covers(panel, Input.Pointer) && (opener is null || !Covers(opener, Input.Pointer))) && Anywhere;

    /// <param name="point">Pixels from the bottom left.</param>
    public static bool Covers(RectNode panel, Vector2 point) =>
        panel.GetAbove<Canvas>() is { } canvas && panel.Rect.Contains(panel.PointToLocal(canvas.ScreenToWorld(point)).AsVector2());
}
