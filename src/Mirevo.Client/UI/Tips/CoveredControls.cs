namespace Mirevo.Client.UI;

/// <summary>Helps to find a place where a panel is in nobody's way.</summary>
static class CoveredControls
{
    const int Columns = 9, Rows = 3;

    static readonly List<HitResult> _hits = [];

    /// <returns>On how many of some points of the panel the player could press something else.</returns>
    public static int Below(RectNode panel)
    {
        if (panel.GetAbove<Canvas>() is not { } canvas)
            return 0;
        var (rect, count) = (panel.Rect, 0);
        for (var i = 0; i < Columns * Rows; i++)
        {
            var place = rect.Min + rect.Size * new Vector2((i % Columns + .5f) / Columns, (i / Columns + .5f) / Rows);
            EventSystem.RaycastAll(canvas.WorldToScreen(panel.PointToWorld(new Vector3(place, 0))), _hits);
            if (_hits is [{ Node: RectNode hit }, ..] && hit.GetAbove<IPointerClick>() != null && !IsGround(hit, canvas))
                count++;
        }
        return count;
    }

    /// <summary>Some dialogs close with a press beside them. No button is half as high as the screen.</summary>
    static bool IsGround(RectNode hit, Canvas canvas) => hit.Rect.Height >= canvas.RectNode.Rect.Height / 2;
}
