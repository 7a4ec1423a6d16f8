namespace Mirevo.Client.UI;

/// <summary>Helps to find a place where a panel is in nobody's way.</summary>
static class CoveredControls
{
    const int Columns = 9, Rows = 3;

    static readonly List<HitResult> _hits = [];
    static readonly HashSet<RectNode> _found = [];

    /// <returns>
    /// How many controls the panel hides; of one that it only touches, the part below it. Each of some points of the panel that lies beyond
    /// the screen is as bad as a hidden control.
    /// </returns>
    public static float Below(RectNode panel)
    {
        if (panel.GetAbove<Canvas>() is not { } canvas)
            return 0;
        var (rect, area, hidden) = (panel.Rect, AreaOf(panel, canvas), 0f);
        for (var i = 0; i < Columns * Rows; i++)
        {
            var place = rect.Min + rect.Size * new Vector2(i % Columns / (Columns - 1f), i / Columns / (Rows - 1f));
            Vector2 point = canvas.WorldToScreen(panel.PointToWorld(new Vector3(place, 0)));
            EventSystem.RaycastAll(point, _hits);
            _hits.RemoveAll(hit => hit.Node?.IsSelfOrBelow(panel) != false);
            if (_hits is not [{ Node: RectNode hit }, ..])
                hidden += IsOnScreen(point) ? 0 : 1;
            else if (ControlOf(hit) is { } control && !IsGround(control, canvas) && _found.Add(control))
                hidden += ShareOf(AreaOf(control, control.GetAbove<Canvas>()!), area);
        }
        _found.Clear();
        return hidden;
    }

    static RectNode? ControlOf(RectNode hit) =>
        InputListenerManager.Instance.Hears(hit) ? hit : (hit.GetAbove<IPointerClick>() as Component)?.Node as RectNode;

    static float ShareOf(Rect control, Rect panel)
    {
        var common = Vector2.Min(control.Max, panel.Max) - Vector2.Max(control.Min, panel.Min);
        return Math.Max(0, common.X) * Math.Max(0, common.Y) / Math.Max(1, control.Width * control.Height);
    }

    /// <summary>In pixels.</summary>
    static Rect AreaOf(RectNode node, Canvas canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        node.GetWorldCorners(corners);
        return Rect.Between(canvas.WorldToScreen(corners[0]), canvas.WorldToScreen(corners[2]));
    }

    static bool IsOnScreen(Vector2 point) => point is { X: >= 0, Y: >= 0 } && point.X < Screen.Width && point.Y < Screen.Height;

    /// <summary>Some dialogs close with a press beside them. No button is half as high as the screen.</summary>
    static bool IsGround(RectNode control, Canvas canvas) => control.Rect.Height >= canvas.RectNode.Rect.Height / 2;
}
