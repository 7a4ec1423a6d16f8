namespace Mirevo.Engine;

public enum ScrollMovement
{
    /// <summary>Never stops at an end.</summary>
    Free,
    /// <summary>Can be pulled beyond the ends and comes back.</summary>
    Elastic,
    Clamped,
}

/// <summary>A window onto something larger that the player drags about. Handlers are public: others pass their drags on to them.</summary>
public partial class ScrollView : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    const float Elasticity = .1f, KeptPerSecond = .135f, LeastMove = .01f;

    [Authored] RectNode? content;
    [Authored, Optional] RectNode? viewport;
    [Authored] bool horizontal = true, vertical = true, inertia = true;
    [Authored] ScrollMovement movement = ScrollMovement.Elastic;
    [Authored] float wheelStep = 60;
    [Authored, Optional] Scrollbar? horizontalBar, verticalBar;
    [Authored] UiEvent<Vector2> onChanged = new();

    Vector2 velocity, dragStart, contentStart, lastPosition;
    Rect lastBounds, lastView;
    bool isDragging, isShowingBars;

    /// <summary>What is moved.</summary>
    public RectNode? Content { get => content; set => content = value; }

    /// <summary>What the content is seen through; the view's own node without one.</summary>
    public RectNode Viewport { get => viewport is { IsDestroyed: false } ? viewport : RectNode; set => viewport = value; }

    public bool Horizontal { get => horizontal; set => horizontal = value; }
    public bool Vertical { get => vertical; set => vertical = value; }
    public ScrollMovement Movement { get => movement; set => movement = value; }

    /// <summary>Whether it runs on after the finger has let go.</summary>
    public bool Inertia { get => inertia; set => inertia = value; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get => velocity; set => velocity = value; }

    /// <summary>Units for each step of the wheel.</summary>
    public float WheelStep { get => wheelStep; set => wheelStep = value; }

    public Scrollbar? HorizontalBar { get => horizontalBar; set => SetBar(ref horizontalBar, value, ScrollHorizontally); }
    public Scrollbar? VerticalBar { get => verticalBar; set => SetBar(ref verticalBar, value, ScrollVertically); }

    /// <summary>Late in a frame in which the content moved, with <see cref="NormalizedPosition"/>.</summary>
    public UiEvent<Vector2> OnChanged { get => onChanged; set => onChanged = value; }

    /// <summary>(0, 0) shows the lower left end of the content, (1, 1) the upper right one.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (bounds, view) = (ContentBounds(), Viewport.Rect);
            return new Vector2(Share(view.X - bounds.X, bounds.Width - view.Width), Share(view.Y - bounds.Y, bounds.Height - view.Height));

            static float Share(float hidden, float whole) => whole > LeastMove ? hidden / whole : hidden > 0 ? 1 : 0;
        }
        set
        {
            SetNormalized(Axis.Horizontal, value.X);
            SetNormalized(Axis.Vertical, value.Y);
        }
    }

    public float HorizontalPosition { get => NormalizedPosition.X; set => SetNormalized(Axis.Horizontal, value); }
    public float VerticalPosition { get => NormalizedPosition.Y; set => SetNormalized(Axis.Vertical, value); }

    /// <summary>Ends all movement where it is.</summary>
    public void Stop() => velocity = Vector2.Zero;

    public virtual void OnPotentialDrag(PointerEvent pointer) => Stop();

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsActive || content == null)
            return;
        var way = pointer.Position - pointer.PressPosition;
        // The content neither jumps nor stays behind.
        var threshold = Math.Min(1, (EventSystem.Current?.DragThreshold ?? 0) / Math.Max(1, way.Length()));
        (isDragging, dragStart, contentStart) = (true, InView(pointer.PressPosition + way * threshold), content.AnchoredPosition);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!isDragging || !IsActive || content == null)
            return;
        var position = contentStart + InView(pointer.Position) - dragStart;
        var beyond = Overshoot(position - content.AnchoredPosition);
        position += beyond;
        if (movement == ScrollMovement.Elastic)
            position -= Stretched(beyond, Viewport.Size);
        MoveTo(position);
    }

    public virtual void OnEndDrag(PointerEvent pointer) => isDragging = false;

    public virtual void OnWheel(PointerEvent pointer)
    {
        if (!IsActive || content == null)
            return;
        var step = new Vector2(-pointer.Wheel.X, -pointer.Wheel.Y);
        if (!vertical)
            step = new Vector2(step.X != 0 ? step.X : -step.Y, 0); // the common wheel turns the other way only
        MoveTo(content.AnchoredPosition + step * wheelStep);
        if (movement != ScrollMovement.Free)
            MoveTo(content.AnchoredPosition + Overshoot(Vector2.Zero));
    }

    protected override void HookEnable()
    {
        horizontalBar?.OnChanged.Add(ScrollHorizontally);
        verticalBar?.OnChanged.Add(ScrollVertically);
    }

    protected override void HookDisable()
    {
        horizontalBar?.OnChanged.Remove(ScrollHorizontally);
        verticalBar?.OnChanged.Remove(ScrollVertically);
        (isDragging, velocity) = (false, Vector2.Zero);
    }

    /// <summary>What would be seen beyond an end after a move: that much must be taken back.</summary>
    Vector2 Overshoot(Vector2 move)
    {
        if (movement == ScrollMovement.Free)
            return Vector2.Zero;
        var (bounds, view) = (ContentBounds(), Viewport.Rect);
        return new Vector2(
            horizontal ? Back(bounds.X + move.X, bounds.Right + move.X, view.X, view.Right, atStart: true) : 0,
            vertical ? Back(bounds.Y + move.Y, bounds.Top + move.Y, view.Y, view.Top, atStart: false) : 0);

        // Content that is smaller than the view lies at the left and at the top.
        static float Back(float low, float high, float viewLow, float viewHigh, bool atStart)
        {
            var (before, after) = (viewLow - low, viewHigh - high);
            if (high - low <= viewHigh - viewLow)
                return atStart ? before : after;
            return before < 0 ? before : after > 0 ? after : 0;
        }
    }

    /// <summary>The farther one pulls beyond an end, the less it gives.</summary>
    static Vector2 Stretched(Vector2 beyond, Vector2 view)
    {
        return new Vector2(Along(beyond.X, view.X), Along(beyond.Y, view.Y));

        static float Along(float pulled, float length)
            => length <= 0 ? 0 : (1 - 1 / (MathF.Abs(pulled) * .55f / length + 1)) * length * MathF.Sign(pulled);
    }

    void MoveTo(Vector2 position)
    {
        if (!horizontal)
            position.X = content!.AnchoredPosition.X;
        if (!vertical)
            position.Y = content!.AnchoredPosition.Y;
        content!.AnchoredPosition = position;
    }

    void SetNormalized(Axis axis, float value)
    {
        if (content == null)
            return;
        Layout.Finish(content);
        var (bounds, view) = (ContentBounds(), Viewport.Rect);
        var hidden = (bounds.Size - view.Size).Along(axis);
        var move = view.Min.Along(axis) - value * Math.Max(0, hidden) - bounds.Min.Along(axis);
        if (hidden <= 0 && axis == Axis.Vertical)
            move = view.Top - bounds.Top;
        if (MathF.Abs(move) < LeastMove)
            return;
        content.AnchoredPosition = content.AnchoredPosition.With(axis, content.AnchoredPosition.Along(axis) + move);
        velocity = velocity.With(axis, 0);
    }

    Vector2 InView(Vector2 point) =>
        GetAbove<Canvas>() is { } canvas ? Viewport.PointToLocal(canvas.ScreenToWorld(point)).AsVector2() : point;

    /// <summary>The content in the space of the viewport.</summary>
    Rect ContentBounds()
    {
        if (content is not { IsDestroyed: false })
            return Viewport.Rect;
        var (place, rect, scale) = (Viewport.PointToLocal(content.Position).AsVector2(), content.Rect, content.LocalScale.AsVector2());
        return new Rect(place + rect.Min * scale, rect.Size * scale);
    }
}
