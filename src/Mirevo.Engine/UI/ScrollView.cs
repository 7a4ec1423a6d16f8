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

    [Authored] RectNode? _content;
    [Authored, Optional] RectNode? _viewport;
    [Authored] bool _horizontal = true, _vertical = true, _inertia = true;
    [Authored] ScrollMovement _movement = ScrollMovement.Elastic;
    [Authored] float _wheelStep = 60;
    [Authored, Optional] Scrollbar? _horizontalBar, _verticalBar;
    [Authored] UiEvent<Vector2> _onChanged = new();

    Vector2 _velocity, _dragStart, _contentStart, _lastPosition;
    Rect _lastBounds, _lastView;
    bool _isDragging, _isShowingBars;

    /// <summary>What is moved.</summary>
    public RectNode? Content { get => _content; set => _content = value; }

    /// <summary>What the content is seen through; the view's own node without one.</summary>
    public RectNode Viewport { get => _viewport is { IsDestroyed: false } ? _viewport : RectNode; set => _viewport = value; }

    public bool Horizontal { get => _horizontal; set => _horizontal = value; }
    public bool Vertical { get => _vertical; set => _vertical = value; }
    public ScrollMovement Movement { get => _movement; set => _movement = value; }

    /// <summary>Whether it runs on after the finger has let go.</summary>
    public bool Inertia { get => _inertia; set => _inertia = value; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get => _velocity; set => _velocity = value; }

    /// <summary>Units for each step of the wheel.</summary>
    public float WheelStep { get => _wheelStep; set => _wheelStep = value; }

    public Scrollbar? HorizontalBar { get => _horizontalBar; set => SetBar(ref _horizontalBar, value, ScrollHorizontally); }
    public Scrollbar? VerticalBar { get => _verticalBar; set => SetBar(ref _verticalBar, value, ScrollVertically); }

    /// <summary>Late in a frame in which the content moved, with <see cref="NormalizedPosition"/>.</summary>
    public UiEvent<Vector2> OnChanged { get => _onChanged; set => _onChanged = value; }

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
    public void Stop() => _velocity = Vector2.Zero;

    public virtual void OnPotentialDrag(PointerEvent pointer) => Stop();

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsActive || _content == null)
            return;
        var way = pointer.Position - pointer.PressPosition;
        // The content neither jumps nor stays behind.
        var threshold = Math.Min(1, (EventSystem.Current?.DragThreshold ?? 0) / Math.Max(1, way.Length()));
        (_isDragging, _dragStart, _contentStart) = (true, InView(pointer.PressPosition + way * threshold), _content.AnchoredPosition);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!_isDragging || !IsActive || _content == null)
            return;
        var position = _contentStart + InView(pointer.Position) - _dragStart;
        var beyond = Overshoot(position - _content.AnchoredPosition);
        position += beyond;
        if (_movement == ScrollMovement.Elastic)
            position -= Stretched(beyond, Viewport.Size);
        MoveTo(position);
    }

    public virtual void OnEndDrag(PointerEvent pointer) => _isDragging = false;

    public virtual void OnWheel(PointerEvent pointer)
    {
        if (!IsActive || _content == null)
            return;
        var step = new Vector2(-pointer.Wheel.X, -pointer.Wheel.Y);
        if (!_vertical)
            step = new Vector2(step.X != 0 ? step.X : -step.Y, 0); // the common wheel turns the other way only
        MoveTo(_content.AnchoredPosition + step * _wheelStep);
        if (_movement != ScrollMovement.Free)
            MoveTo(_content.AnchoredPosition + Overshoot(Vector2.Zero));
    }

    protected override void HookEnable()
    {
        _horizontalBar?.OnChanged.Add(ScrollHorizontally);
        _verticalBar?.OnChanged.Add(ScrollVertically);
    }

    protected override void HookDisable()
    {
        _horizontalBar?.OnChanged.Remove(ScrollHorizontally);
        _verticalBar?.OnChanged.Remove(ScrollVertically);
        (_isDragging, _velocity) = (false, Vector2.Zero);
    }

    /// <summary>What would be seen beyond an end after a move: that much must be taken back.</summary>
    Vector2 Overshoot(Vector2 move)
    {
        if (_movement == ScrollMovement.Free)
            return Vector2.Zero;
        var (bounds, view) = (ContentBounds(), Viewport.Rect);
        return new Vector2(
            _horizontal ? Back(bounds.X + move.X, bounds.Right + move.X, view.X, view.Right, atStart: true) : 0,
            _vertical ? Back(bounds.Y + move.Y, bounds.Top + move.Y, view.Y, view.Top, atStart: false) : 0);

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
        if (!_horizontal)
            position.X = _content!.AnchoredPosition.X;
        if (!_vertical)
            position.Y = _content!.AnchoredPosition.Y;
        _content!.AnchoredPosition = position;
    }

    void SetNormalized(Axis axis, float value)
    {
        if (_content == null)
            return;
        Layout.Finish(_content);
        var (bounds, view) = (ContentBounds(), Viewport.Rect);
        var hidden = (bounds.Size - view.Size).Along(axis);
        var move = view.Min.Along(axis) - value * Math.Max(0, hidden) - bounds.Min.Along(axis);
        if (hidden <= 0 && axis == Axis.Vertical)
            move = view.Top - bounds.Top;
        if (MathF.Abs(move) < LeastMove)
            return;
        _content.AnchoredPosition = _content.AnchoredPosition.With(axis, _content.AnchoredPosition.Along(axis) + move);
        _velocity = _velocity.With(axis, 0);
    }

    Vector2 InView(Vector2 point) =>
        GetAbove<Canvas>() is { } canvas ? Viewport.PointToLocal(canvas.ScreenToWorld(point)).AsVector2() : point;

    /// <summary>The content in the space of the viewport.</summary>
    Rect ContentBounds()
    {
        if (_content is not { IsDestroyed: false })
            return Viewport.Rect;
        var (place, rect, scale) = (Viewport.PointToLocal(_content.Position).AsVector2(), _content.Rect, _content.LocalScale.AsVector2());
        return new Rect(place + rect.Min * scale, rect.Size * scale);
    }
}
