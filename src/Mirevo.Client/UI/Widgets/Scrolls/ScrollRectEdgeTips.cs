namespace Mirevo.Client.UI;

/// <summary>Shows arrows at the edges of a scroll view that has more content there.</summary>
public class ScrollRectEdgeTips : Component
{
    /// <summary>Defaults to the one on this node or the nearest parent.</summary>
    [Optional] public ScrollView? ScrollRect;

    [Optional] public Node? Left, Right, Top, Bottom;

    /// <summary>No arrow is shown if less than this is hidden.</summary>
    public float Thresh = 10;

    public void Refresh()
    {
        if (ScrollRect == null || ScrollRect.Content is not { } content)
            return;
        var view = ScrollRect.Viewport.Rect;
        var place = ScrollRect.Viewport.PointToLocal(content.Position).AsVector2();
        var (low, high) = (content.Rect.Min + place - view.Min, content.Rect.Max + place - view.Max);
        Left?.SetActive(ScrollRect.Horizontal && low.X < -Thresh);
        Right?.SetActive(ScrollRect.Horizontal && high.X > Thresh);
        Bottom?.SetActive(ScrollRect.Vertical && low.Y < -Thresh);
        Top?.SetActive(ScrollRect.Vertical && high.Y > Thresh);
    }

    protected override void HookWake()
    {
        if (ScrollRect == null)
            ScrollRect = GetAbove<ScrollView>();
        if (ScrollRect != null)
            When(ScrollRect.OnChanged, OnScroll);
    }

    protected override void HookEnable() => Refresh();

    void OnScroll(Vector2 place) => Refresh();
}
