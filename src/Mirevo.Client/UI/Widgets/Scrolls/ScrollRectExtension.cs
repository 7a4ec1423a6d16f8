namespace Mirevo.Client.UI;

public static class ScrollRectExtension
{
    /// <summary>Scrolls just far enough to make an item completely visible.</summary>
    /// <param name="action">Called when the movement has finished. Not called if nothing has to move or the list jumps.</param>
    /// <param name="speed">List lengths per second. 0 jumps.</param>
    public static void DragTargetToViewPort(ScrollView? scrollRect, RectNode target, Action? action, float speed)
    {
        if (scrollRect == null || scrollRect.Content == null || !scrollRect.Horizontal && !scrollRect.Vertical)
            return;
        var view = scrollRect.Viewport.Rect;
        var (lower, upper) = BoundsIn(scrollRect.Viewport, target);
        var offset = ConstrainRect(lower, upper, view.Min, view.Max);
        var hidden = scrollRect.Content.Rect.Size - view.Size;
        if (hidden is { X: <= 0, Y: <= 0 })
            return; // everything is visible
        var way = new Vector2(hidden.X > 0 ? -offset.X / hidden.X : 0, hidden.Y > 0 ? -offset.Y / hidden.Y : 0);
        var end = Vector2.Clamp(scrollRect.NormalizedPosition + way, Vector2.Zero, Vector2.One);
        var time = speed > 0 ? way.Length() / speed : 0;
        if (time > 0)
        {
            UITweenScrollRect.Begin(scrollRect, end, time, action);
            return;
        }
        UITweenScrollRect.Stop(scrollRect);
        scrollRect.NormalizedPosition = end;
    }

    /// <summary>Returns the offset that moves a rectangle into an area. If it is too large, it will cover the area.</summary>
    public static Vector2 ConstrainRect(Vector2 minRect, Vector2 maxRect, Vector2 minArea, Vector2 maxArea)
    {
        var surplus = Vector2.Max(Vector2.Zero, maxRect - minRect - (maxArea - minArea));
        return Vector2.Max(Vector2.Zero, minArea - surplus - minRect) - Vector2.Max(Vector2.Zero, maxRect - (maxArea + surplus));
    }

    static (Vector2 Lower, Vector2 Upper) BoundsIn(Node space, RectNode target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        var (lower, upper) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var point = space.PointToLocal(corner).AsVector2();
            (lower, upper) = (Vector2.Min(lower, point), Vector2.Max(upper, point));
        }
        return (lower, upper);
    }
}
