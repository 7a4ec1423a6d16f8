namespace Mirevo.Engine;

/// <summary>Tweens and pauses one after the other. It moves through them as through one tween, also backwards.</summary>
sealed class SequenceRun : TweenRun
{
    readonly List<Part> parts = [];
    float shown;
    int shownRounds;

    public static Tween Start()
    {
        var run = TweenPool<SequenceRun>.Take();
        (run.shown, run.shownRounds) = (0, 0);
        run.Open(null, 0);
        run.Unbegin();
        run.Ease = Ease.Linear;
        return new(run);
    }

    public override bool HasLostTarget => base.HasLostTarget || parts.Exists(static part => part.IsAlive && part.Run.HasLostTarget);

    public override bool Concerns(object target) =>
        base.Concerns(target) || parts.Exists(part => part.IsAlive && part.Run.Concerns(target));

    public void Wait(float seconds) => Duration += seconds;

    public void Append(TweenRun run)
    {
        if (run.Loops < 0)
            throw new InvalidOperationException("An endless tween can't be part of a sequence: loop the sequence.");
        run.Unbegin();
        run.IsOwned = true;
        parts.Add(new Part(run, run.Turn, Duration + run.Delay));
        Duration += run.Delay + (float)run.Length;
    }

    public override void Kill()
    {
        base.Kill();
        foreach (var part in parts)
            if (part.IsAlive)
                part.Run.Kill();
    }

    protected override void Begin() { }

    protected override void Show(float share, int rounds)
    {
        var time = share * Duration;
        var isBack = time < shown || rounds != shownRounds;
        // Later parts first go back to their beginnings; then those that have their turn, or had it, have the last word.
        for (var i = parts.Count - 1; i >= 0 && isBack; i--)
            if (parts[i].Start > time && parts[i].Run.HasBegun)
                parts[i].Move(0, rounds);
        foreach (var part in parts)
            if (part.Start <= time)
                part.Move(time - part.Start, rounds);
        (shown, shownRounds) = (time, rounds);
    }

    protected override void GiveBack()
    {
        parts.Clear();
        TweenPool<SequenceRun>.Return(this);
    }

    sealed class Part(TweenRun run, int turn, float start)
    {
        double time = -1;
        int rounds;

        public TweenRun Run => run;
        public float Start => start;
        public bool IsAlive => run.Turn == turn;

        public void Move(float to, int outerRounds)
        {
            var next = Math.Min(to, run.Length);
            if (!IsAlive || next == time && outerRounds == rounds)
                return;
            var arrives = next == run.Length && (time < next || outerRounds != rounds);
            (time, rounds) = (next, outerRounds);
            run.Seek(next, outerRounds);
            run.Updated?.Invoke();
            if (arrives && IsAlive)
                run.Completed?.Invoke();
        }
    }
}
