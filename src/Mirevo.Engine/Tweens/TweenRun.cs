namespace Mirevo.Engine;

/// <summary>
/// The clock of one tween: delay, rounds, direction, end. What it moves is up to the derived class.
/// Used again after its end; <see cref="Turn"/> tells handles whether it is still theirs.
/// </summary>
abstract class TweenRun
{
    bool _isBackwards, _isAtEnd;
    double _elapsed;
    float _waited;
    int _madeIn;

    public int Turn { get; private set; } = 1;

    public object? Target, Id;
    public Action? Completed, Updated;
    public float Delay, Duration, Overshoot;
    public int Loops;
    public LoopKind LoopKind;
    public Ease Ease;
    public Curve? Curve;
    public bool RealTime, Keep;

    /// <summary>Part of a sequence, which moves it from then on.</summary>
    public bool IsOwned;

    public bool IsPlaying { get; private set; }

    public bool HasBegun { get; private set; }

    public bool IsDead { get; private set; }

    /// <summary>All rounds, without the delay. An endless tween has no end.</summary>
    public double Length => Loops < 0 ? double.PositiveInfinity : (double)Duration * Loops;

    public virtual bool HasLostTarget => Target is EngineObject { IsDestroyed: true };

    public void Open(object? target, float duration)
    {
        (Target, Duration) = (target, Math.Max(0, duration));
        (Loops, LoopKind, Ease, Overshoot) = (1, LoopKind.Restart, Ease.Unset, Easing.Overshoot);
        (IsPlaying, IsDead, _madeIn) = (true, false, Time.Frame);
        TweenList.Add(this);
        if (Duration == 0)
            Seek(0);
    }

    public virtual bool Concerns(object target) => Equals(Target, target);

    /// <summary>The next step of the frame. A tween that was made in this frame begins at its beginning.</summary>
    public void Advance()
    {
        if (HasLostTarget)
            Kill();
        if (!IsPlaying)
            return;
        double step = _madeIn == Time.Frame ? 0 : RealTime ? Time.UnscaledDelta : Time.Delta;
        if (_isBackwards)
            step = -step;
        else if (_waited < Delay)
        {
            _waited += (float)step;
            if (_waited < Delay)
                return;
            step = _waited - Delay;
        }
        var turn = Turn;
        Seek(Math.Clamp(_elapsed + step, 0, Length));
        Updated?.Invoke();
        if (turn == Turn && _elapsed == (_isBackwards ? 0 : Length))
            Finish();
    }

    /// <summary>Shows the state at a time of its own, whatever came before.</summary>
    /// <param name="outerRounds">Rounds of an incremental sequence around it.</param>
    public void Seek(double time, int outerRounds = 0)
    {
        if (!HasBegun)
        {
            HasBegun = true;
            Begin();
        }
        _elapsed = time;
        var round = Duration > 0 ? (int)(time / Duration) : Math.Max(0, Loops - 1);
        var share = Duration > 0 ? (float)(time / Duration - round) : 1;
        if (Loops > 0 && round >= Loops)
            (round, share) = (Loops - 1, 1);
        if (LoopKind == LoopKind.Yoyo && round % 2 == 1)
            share = 1 - share;
        Show(Eased(share), outerRounds + (LoopKind == LoopKind.Incremental ? round : 0));
    }

    /// <summary>Takes back what it did before its time: it was told later that it has to wait.</summary>
    public void Unbegin()
    {
        if (!HasBegun)
            return;
        Show(0, 0);
        HasBegun = false;
    }

    public void Play(bool backwards)
    {
        _isBackwards = backwards;
        if (backwards)
            _isAtEnd = false;
        IsPlaying = !_isAtEnd;
    }

    public void Pause() => IsPlaying = false;

    public void Restart(bool withDelay)
    {
        (_elapsed, _isBackwards, _isAtEnd) = (0, false, false);
        (IsPlaying, _madeIn) = (true, Time.Frame);
        _waited = withDelay ? 0 : Delay;
        if (HasBegun && (Duration > 0 || _waited >= Delay))
            Seek(0);
    }

    /// <summary>To the end, with all that follows from it. An endless tween has none.</summary>
    public void Complete()
    {
        if (Loops < 0 || _isAtEnd)
            return;
        _isBackwards = false;
        _waited = Delay;
        var turn = Turn;
        Seek(Length);
        if (turn == Turn)
            Finish();
    }

    /// <summary>Its handles end at once; the object itself is given back when nobody walks over it.</summary>
    public virtual void Kill()
    {
        if (IsDead)
            return;
        (IsDead, IsPlaying) = (true, false);
        Turn++;
    }

    /// <summary>Forgets everything and waits for its next use.</summary>
    public void Clear()
    {
        (Target, Id, Completed, Updated, Curve) = (null, null, null, null, null);
        (RealTime, Keep, IsOwned, HasBegun, _isBackwards, _isAtEnd) = (false, false, false, false, false, false);
        (Delay, _waited, _elapsed) = (0, 0, 0);
        GiveBack();
    }

    /// <summary>Its time has come: the start is as it is now.</summary>
    protected abstract void Begin();

    /// <param name="share">0 is the start and 1 the end; some eases go beyond.</param>
    /// <param name="rounds">Whole ways to go on top of that.</param>
    protected abstract void Show(float share, int rounds);

    protected abstract void GiveBack();

    float Eased(float share)
        => Curve is not null ? Curve.At(share) : Easing.At(Ease == Ease.Unset ? Tween.DefaultEase : Ease, share, Overshoot);

    void Finish()
    {
        (IsPlaying, _isAtEnd) = (false, !_isBackwards);
        var turn = Turn;
        Completed?.Invoke();
        if (turn == Turn && !Keep && !IsPlaying)
            Kill();
    }
}
