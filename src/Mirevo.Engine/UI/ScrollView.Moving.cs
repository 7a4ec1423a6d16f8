namespace Mirevo.Engine;

/// <summary>What happens to the content while nobody touches it, and who is told.</summary>
public partial class ScrollView
{
    protected override void HookLateUpdate()
    {
        if (_content is not { IsDestroyed: false })
            return;
        var delta = Math.Min(Time.UnscaledDelta, Time.LongestStep);
        if (!_isDragging)
            Glide(delta);
        else if (_inertia && delta > 0)
            _velocity = Vector2.Lerp(_velocity, (_content.AnchoredPosition - _lastPosition) / delta, Math.Min(1, delta * 10));
        _lastPosition = _content.AnchoredPosition;
        Tell();
    }

    void Glide(float delta)
    {
        if (delta <= 0)
            return;
        var beyond = Overshoot(Vector2.Zero);
        if (_velocity == Vector2.Zero && beyond == Vector2.Zero)
            return;
        var position = _content!.AnchoredPosition;
        position.X = Glide(position.X, beyond.X, ref _velocity.X, delta);
        position.Y = Glide(position.Y, beyond.Y, ref _velocity.Y, delta);
        if (_movement == ScrollMovement.Clamped)
            position += Overshoot(position - _content.AnchoredPosition);
        MoveTo(position);
    }

    float Glide(float position, float beyond, ref float speed, float delta)
    {
        if (_movement == ScrollMovement.Elastic && MathF.Abs(beyond) > LeastMove / 10)
        {
            var next = Smoothing.Damp(position, position + beyond, ref speed, Elasticity, delta);
            if (MathF.Abs(speed) < 1)
                speed = 0;
            return MathF.Abs(position + beyond - next) < LeastMove ? position + beyond : next;
        }
        speed = _inertia ? speed * MathF.Pow(KeptPerSecond, delta) : 0;
        if (MathF.Abs(speed) < 1)
            speed = 0;
        return position + speed * delta;
    }

    /// <summary>Content may also be moved or refilled by others.</summary>
    void Tell()
    {
        var (bounds, view) = (ContentBounds(), Viewport.Rect);
        if (IsNear(bounds, _lastBounds) && IsNear(view, _lastView))
            return;
        (_lastBounds, _lastView) = (bounds, view);
        ShowBars(bounds, view);
        _onChanged.Invoke(NormalizedPosition);

        static bool IsNear(Rect a, Rect b)
            => Vector2.DistanceSquared(a.Min, b.Min) < LeastMove * LeastMove
            && Vector2.DistanceSquared(a.Max, b.Max) < LeastMove * LeastMove;
    }

    void ShowBars(Rect bounds, Rect view)
    {
        if (_horizontalBar == null && _verticalBar == null)
            return;
        _isShowingBars = true;
        var position = NormalizedPosition;
        Show(_horizontalBar, view.Width, bounds.Width, position.X);
        Show(_verticalBar, view.Height, bounds.Height, position.Y);
        _isShowingBars = false;

        static void Show(Scrollbar? bar, float seen, float whole, float position)
        {
            if (bar is not { IsDestroyed: false })
                return;
            bar.Size = whole > 0 ? seen / whole : 1;
            bar.SetValue(position);
        }
    }

    void ScrollHorizontally(float value)
    {
        if (!_isShowingBars)
            HorizontalPosition = value;
    }

    void ScrollVertically(float value)
    {
        if (!_isShowingBars)
            VerticalPosition = value;
    }

    void SetBar(ref Scrollbar? field, Scrollbar? bar, Action<float> listener)
    {
        if (IsActive)
        {
            field?.OnChanged.Remove(listener);
            bar?.OnChanged.Add(listener);
        }
        field = bar;
    }
}
