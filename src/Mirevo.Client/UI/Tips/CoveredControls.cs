namespace Mirevo.Client.UI;

/// <summary>Helps to find a place where a panel is in nobody's way.</summary>
static class CoveredControls
{
    const int Columns = 9, Rows = 3;

    static readonly List<HitResult> _hits = [];

    /// <returns>On how many of some points of the panel the player could press something else, or doesn't see it.</returns>
    public static int Below(RectNode panel)
    {
        if (panel.GetAbove<Canvas>() is not { } canvas)
            return 0;
        var (rect, count) = (panel.Rect, 0);
        for (var i = 0; i < Columns * Rows; i++)
        {
            var place = rect.Min + rect.Size * new Vector2(i % Columns / (Columns - 1f), i / Columns / (Rows - 1f));
            Vector2 point = canvas.WorldToScreen(panel.PointToWorld(new Vector3(place, 0)));
            EventSystem.RaycastAll(point, _hits);
            _hits.RemoveAll(hit => hit.Node?.IsSelfOrBelow(panel) != false);
            if (_hits is [{ Node: RectNode hit }, ..] ? IsPressable(hit) && !IsGround(hit, canvas) : !IsOnScreen(point))
                count++;
        }
        return count;
    }

    static bool IsPressable(Node hit) => hit.GetAbove<IPointerClick>() != null || InputListenerManager.Instance.Hears(hit);

    static bool IsOnScreen(Vector2 point) => point is { X: >= 0, Y: >= 0 } && point.X < Screen.Width && point.Y < Screen.Height;

    /// <summary>Some dialogs close with a press beside them. No button is half as high as the screen.</summary>
    static bool IsGround(RectNode hit, Canvas canvas) => hit.Rect.Height >= canvas.RectNode.Rect.Height / 2;
}
