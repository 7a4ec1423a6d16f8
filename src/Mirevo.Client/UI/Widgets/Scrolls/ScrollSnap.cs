namespace Mirevo.Client.UI;

/// <summary>After a drag, centres the nearest item of a horizontal list. All items must have the same width.</summary>
public class ScrollSnap : Component, IBeginDrag, IEndDrag
{
    const float SnapTime = .2f, CentreTime = .1f;

    /// <summary>Share of an item that must be scrolled past to move on to the next.</summary>
    const float Reluctance = .125f;

    /// <summary>Receives the number of the item the list moves to, starting at 1. Called for all lists.</summary>
    public static Action<int>? DragEndAction;

    public RectNode content;
    public ScrollView scorllRect;

    /// <summary>Includes the space to the next item.</summary>
    public float itemWidth;

    /// <summary>Shifts the centre.</summary>
    public float offset;

    /// <summary>Index of the last item, so one less than the number of items.</summary>
    public int childCount;

    float _startPosX;

    /// <summary>Distance between the left edge of the view and a centred item.</summary>
    float Centring => scorllRect.Viewport.Rect.Width is var width && width > itemWidth ? (width - itemWidth) / 2 - 1.5f * offset : 0;

    float X => content.AnchoredPosition.X;

    /// <summary>Centres the item at the left edge.</summary>
    public void MoveContentRectTF()
    {
        var x = X;
        MoveTo(x, CentreTime);
        DragEndAction?.Invoke((int)(MathF.Abs(x) / itemWidth) + (x + Centring < 0 ? 1 : 0));
    }

    public void OnBeginDrag(PointerEvent pointer) => _startPosX = X;

    public void OnEndDrag(PointerEvent pointer)
    {
        if (itemWidth <= 0)
            return;
        scorllRect.Stop();
        var item = ItemAfterDrag();
        var isBeyondEnds = X > itemWidth / 2 || X < -itemWidth * (childCount + .5f);
        if (!isBeyondEnds)
            DragEndAction?.Invoke(item + 1);
        MoveTo(-itemWidth * item, SnapTime);
    }

    protected override void HookWake()
    {
        if (itemWidth <= 0)
            Log.Error($"请设置Item的宽度: '{Node.Name}' has no itemWidth");
    }

    int ItemAfterDrag()
    {
        var passed = Math.Max(0, -X / itemWidth);
        var item = (int)passed;
        if (passed > item + Reluctance && X <= _startPosX)
            item++;
        return Math.Min(item, childCount);
    }

    void MoveTo(float x, float seconds) => Tween.MoveAnchoredX(content, x + Centring, seconds);
}
