namespace Mirevo.Engine;

/// <summary>
/// Plays the states of a graph on its node and those below. Hiding and showing the node begins anew, with all parameters at
/// their first values.
/// </summary>
public sealed partial class Animator : Component
{
    static readonly List<Animator> _all = [];

    [Authored, Optional] AnimatorGraph? _graph;
    [Authored] float _speed = 1;

    Dictionary<string, Clip>? _swapped;
    Poser? _poser;
    Run _present, _previous;
    float _fade, _fadeLength;

    struct Run
    {
        public AnimatorState State;
        public Clip? Clip;

        /// <summary>In lengths of the clip.</summary>
        public double Time;
    }

    static Animator() => Frame.On(FrameStep.Animators, AdvanceAll);

    public AnimatorGraph? Graph
    {
        get => _graph;
        set
        {
            if (ReferenceEquals(_graph, value))
                return;
            _graph = value;
            Rebind();
        }
    }

    /// <summary>0 freezes.</summary>
    public float Speed { get => _speed; set => _speed = value; }

    public IReadOnlyList<Clip> Clips => _graph?.Clips ?? [];

    /// <summary>While fading the state that is left.</summary>
    public PlayState Present => StateOf(IsFading ? _previous : _present);

    /// <summary>Where a fade leads; without one the present state.</summary>
    public PlayState Next => StateOf(_present);

    public bool IsFading => _fade < _fadeLength;

    /// <summary>Methods that its clips call, and that no component on its node has.</summary>
    /// <param name="later">Components that will be added.</param>
    public IEnumerable<string> FindUnansweredCalls(params Type[] later)
    {
        Type[] components = [.. Node.Components.Select(static component => component.GetType()), .. later];
        return Clips.SelectMany(static clip => clip.Events).Select(static call => call.Method).Distinct()
            .Where(method => !Array.Exists(components, component => EventCalls.IsAnswered(component, method)));
    }

    /// <summary>After the bones got their places for this frame: the last chance to move some of them.</summary>
    public event Action? AfterPose;

    internal NameHash Playing => _present.State?.Hash ?? NameHash.None;

    /// <summary>A movement that does not loop is over.</summary>
    internal bool HasEnded => _present.Clip is { Loops: false } && Math.Abs(_present.Time) >= 1;

    /// <param name="state">0 is the first one. Unknown ones are logged.</param>
    /// <param name="start">In lengths of the clip.</param>
    public void Play(NameHash state, float start = 0) => Begin(state, start, 0);

    /// <param name="seconds">In which the present state becomes the other one.</param>
    public void CrossFade(NameHash state, float seconds, float start = 0) => Begin(state, start, seconds);

    public bool HasState(NameHash state) => _graph?.Find(state) != null;

    /// <summary>Plays another clip wherever this animator's graph names one. None gives the old one back.</summary>
    public void SwapClip(string name, Clip? clip)
    {
        _swapped ??= [];
        if (clip == null)
            _swapped.Remove(name);
        else
            _swapped[name] = clip;
        if (_present.State?.Clip == name)
            _present.Clip = ClipFor(_present.State);
    }

    /// <summary>Finds its nodes again and begins with the first state.</summary>
    public void Rebind()
    {
        _poser?.Leave();
        _poser = null;
        Restart();
    }

    /// <summary>Takes the pose of a moment at once, for pictures and previews.</summary>
    public void Advance(float seconds)
    {
        if (_graph == null || _present.State == null)
            return;
        Follow();
        Move(ref _present, seconds, fires: true);
        if (IsDestroyed || !Node.ActiveInTree)
            return;
        if (IsFading)
        {
            Move(ref _previous, seconds, fires: false);
            _fade += seconds;
        }
        Pose();
    }

    protected override void HookEnable()
    {
        _all.Add(this);
        Restart();
    }

    protected override void HookDisable() => _all.Remove(this);

    static void AdvanceAll()
    {
        for (var i = _all.Count - 1; i >= 0; i--)
        {
            if (i >= _all.Count)
                continue; // a clip's call may hide many figures
            var animator = _all[i];
            try { animator.Advance(Time.Delta); }
            catch (Exception exception) { Log.Exception(exception, $"Animator of '{animator.Node.Path}'"); }
        }
    }

    void Restart()
    {
        ResetParameters();
        (_previous, _fade, _fadeLength) = (default, 0, 0);
        _present = default;
        if (_graph?.Find(NameHash.First) is not { } first)
            return;
        _present = new Run { State = first, Clip = ClipFor(first) };
        if (Node is { ActiveInTree: true })
            Pose();
    }

    void Begin(NameHash name, float start, float seconds)
    {
        if (IsDestroyed || _graph == null || name == NameHash.None)
            return;
        if (_graph.Find(name) is not { } state)
        {
            Log.Warning($"Animator of '{Node.Path}' has no state with the number {name.Value}.");
            return;
        }
        (_previous, _fade, _fadeLength) = (_present, 0, _present.State == null ? 0 : seconds);
        _present = new Run { State = state, Clip = ClipFor(state), Time = start };
    }

    /// <summary>Goes where the graph leads; the moves that follow at once are taken in the next frames.</summary>
    void Follow()
    {
        if (_graph!.Next(this) is { } move)
            Begin(move.To, 0, move.Fade);
        ForgetChanges();
    }

    void Move(ref Run run, float seconds, bool fires)
    {
        if (run.Clip is not { Length: > 0 } clip)
            return;
        var (state, before) = (run.State, run.Time);
        if (state.Time is { } time)
            run.Time = GetFloat(time);
        else
            run.Time += seconds * SpeedOf(state) / clip.Length;
        if (fires)
            EventCalls.Fire(Node, clip, before, run.Time);
    }

    void Pose()
    {
        if (_present.Clip == null)
            return;
        _poser ??= new Poser(Node);
        if (IsFading && _previous.Clip != null)
            _poser.Take(_previous.Clip, _previous.Clip.TimeAt(_previous.Time), _present.Clip,
                _present.Clip.TimeAt(_present.Time), _fade / _fadeLength);
        else
            _poser.Take(_present.Clip, _present.Clip.TimeAt(_present.Time));
        _poser.Apply();
        AfterPose?.Invoke();
    }

    Clip? ClipFor(AnimatorState state) => _swapped?.GetValueOrDefault(state.Clip) ?? _graph!.ClipNamed(state.Clip);

    PlayState StateOf(in Run run)
    {
        if (run.State == null)
            return default;
        var length = (run.Clip?.Length ?? 0) / MathF.Max(MathF.Abs(SpeedOf(run.State)), 1e-4f);
        return new PlayState(run.State.Hash, (float)run.Time, length, run.Clip?.Loops ?? false);
    }

    float SpeedOf(AnimatorState state) => state.Speed is { } factor ? _speed * MathF.Max(state.LeastSpeed, GetFloat(factor, 1)) : _speed;
}
