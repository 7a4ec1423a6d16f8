/*
 * Plays runs one after the other by turning its own time into theirs. Append and Wait lengthen
 * Duration, which fixes where the next part starts; Show turns a share into seconds and moves the
 * parts that this time has reached or gone back behind. Each part remembers the Turn of its run
 * and leaves the run alone once that differs, since runs are pooled.
 */
namespace Mirevo.Engine;

/// <summary>Tweens and pauses one after the other. It moves through them as through one tween, also backwards.</summary>
sealed class SequenceRun : TweenRun
{
    readonly List<Part> _parts = [];
    float _shown;
    int _shownRounds;

    public static Tween Start()
    {
        var run = TweenPool<SequenceRun>.Take();
        (run._shown, run._shownRounds) = (0, 0);
        run.Open(null, 0);
        run.Unbegin();
        // The parts bring their own eases, so the time they share must pass evenly.
        run.Ease = Ease.Linear;
        return new(run);
    }

    public override bool HasLostTarget => base.HasLostTarget || _parts.Exists(static part => part.IsAlive && part.Run.HasLostTarget);

    public override bool Concerns(object target) =>
        base.Concerns(target) || _parts.Exists(part => part.IsAlive && part.Run.Concerns(target));

    public void Wait(float seconds) => Duration += seconds;

    public void Append(TweenRun run)
    {
        if (run.Loops < 0)
            throw new InvalidOperationException("An endless tween can't be part of a sequence: loop the sequence.");
        run.Unbegin();
        run.IsOwned = true;
        // In a sequence of 2 seconds, a run with delay .5 and length 3 starts at 2.5, and Duration
        // becomes 5.5.
        _parts.Add(new Part(run, run.Turn, Duration + run.Delay));
        Duration += run.Delay + (float)run.Length;
    }

    public override void Kill()
    {
        base.Kill();
        foreach (var part in _parts)
            if (part.IsAlive)
                part.Run.Kill();
    }

    protected override void Begin() { }

    protected override void Show(float share, int rounds)
    {
        var time = share * Duration;
        // A new round counts as going back, because parts that had begun may lie ahead again.
        var isBack = time < _shown || rounds != _shownRounds;
        // Later parts first go back to their beginnings; then those that have their turn, or had it, have the last word.
        for (var i = _parts.Count - 1; i >= 0 && isBack; i--)
            if (_parts[i].Start > time && _parts[i].Run.HasBegun)
                _parts[i].Move(0, rounds);
        // Parts already passed are moved too: a step from .5 to 2.5 over parts of one second takes
        // the first two to their ends and the third to .5.
        foreach (var part in _parts)
            if (part.Start <= time)
                part.Move(time - part.Start, rounds);
        (_shown, _shownRounds) = (time, rounds);
    }

    protected override void GiveBack()
    {
        // Start does not empty the list, so it must be empty when the run goes back.
        _parts.Clear();
        TweenPool<SequenceRun>.Return(this);
    }

    sealed class Part(TweenRun run, int turn, float start)
    {
        /// <summary>
        /// Below any time that Move is given, so a first move to 0 is not taken for a repeat.
        /// </summary>
        double _time = -1;
        int _rounds;

        public TweenRun Run => run;
        public float Start => start;
        public bool IsAlive => run.Turn == turn;

        public void Move(float to, int outerRounds)
        {
            var next = Math.Min(to, run.Length);
            if (!IsAlive || next == _time && outerRounds == _rounds)
                return;
            var arrives = next == run.Length && (_time < next || outerRounds != _rounds);
            (_time, _rounds) = (next, outerRounds);
            run.Seek(next, outerRounds);
            run.Updated?.Invoke();
            // A listener of Updated may have ended the run, so its Turn is checked again.
            if (arrives && IsAlive)
                run.Completed?.Invoke();
        }
    }
}
