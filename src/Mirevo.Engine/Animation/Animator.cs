namespace Mirevo.Engine;

/// <summary>
/// Plays the states of a graph on its node and those below. Hiding and showing the node begins anew, with all parameters at
/// their first values.
/// </summary>
public sealed partial class Animator : Component
{
    static readonly List<Animator> all = [];

    [Authored, Optional] AnimatorGraph? graph;
    [Authored] float speed = 1;

    Dictionary<string, Clip>? swapped;
    Poser? poser;
    Run present, previous;
    float fade, fadeLength;

    struct Run
    {
        public AnimatorState State;
        public Clip? Clip;

        /// <summary>In lengths of the clip.</summary>
        public float Time;
    }

    static Animator() => Frame.On(FrameStep.Animators, AdvanceAll);

    public AnimatorGraph? Graph
    {
        get => graph;
        set
        {
            if (ReferenceEquals(graph, value))
                return;
            graph = value;
            Rebind();
        }
    }

    /// <summary>0 freezes.</summary>
    public float Speed { get => speed; set => speed = value; }

    public IReadOnlyList<Clip> Clips => graph?.Clips ?? [];

    /// <summary>While fading the state that is left.</summary>
    public PlayState Present => StateOf(IsFading ? previous : present);

    /// <summary>Where a fade leads; without one the present state.</summary>
    public PlayState Next => StateOf(present);

    public bool IsFading => fade < fadeLength;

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

    internal NameHash Playing => present.State?.Hash ?? NameHash.None;

    /// <summary>A movement that does not loop is over.</summary>
    internal bool HasEnded => present.Clip is { Loops: false } && MathF.Abs(present.Time) >= 1;

    /// <param name="state">0 is the first one. Unknown ones are logged.</param>
    /// <param name="start">In lengths of the clip.</param>
    public void Play(NameHash state, float start = 0) => Begin(state, start, 0);

    /// <param name="seconds">In which the present state becomes the other one.</param>
    public void CrossFade(NameHash state, float seconds, float start = 0) => Begin(state, start, seconds);

    public bool HasState(NameHash state) => graph?.Find(state) != null;

    /// <summary>Plays another clip wherever this animator's graph names one. None gives the old one back.</summary>
    public void SwapClip(string name, Clip? clip)
    {
        swapped ??= [];
        if (clip == null)
            swapped.Remove(name);
        else
            swapped[name] = clip;
        if (present.State?.Clip == name)
            present.Clip = ClipFor(present.State);
    }

    /// <summary>Finds its nodes again and begins with the first state.</summary>
    public void Rebind()
    {
        poser = null;
        Restart();
    }

    /// <summary>Takes the pose of a moment at once, for pictures and previews.</summary>
    public void Advance(float seconds)
    {
        if (graph == null || present.State == null)
            return;
        Follow();
        Move(ref present, seconds, fires: true);
        if (IsDestroyed || !Node.ActiveInTree)
            return;
        if (IsFading)
        {
            Move(ref previous, seconds, fires: false);
            fade += seconds;
        }
        Pose();
    }

    protected override void HookEnable()
    {
        all.Add(this);
        Restart();
    }

    protected override void HookDisable() => all.Remove(this);

    static void AdvanceAll()
    {
        for (var i = all.Count - 1; i >= 0; i--)
        {
            if (i >= all.Count)
                continue; // a clip's call may hide many figures
            var animator = all[i];
            try { animator.Advance(Time.Delta); }
            catch (Exception exception) { Log.Exception(exception, $"Animator of '{animator.Node.Path}'"); }
        }
    }

    void Restart()
    {
        ResetParameters();
        (previous, fade, fadeLength) = (default, 0, 0);
        present = default;
        if (graph?.Find(NameHash.First) is not { } first)
            return;
        present = new Run { State = first, Clip = ClipFor(first) };
        if (Node is { ActiveInTree: true })
            Pose();
    }

    void Begin(NameHash name, float start, float seconds)
    {
        if (IsDestroyed || graph == null || name == NameHash.None)
            return;
        if (graph.Find(name) is not { } state)
        {
            Log.Warning($"Animator of '{Node.Path}' has no state with the number {name.Value}.");
            return;
        }
        (previous, fade, fadeLength) = (present, 0, present.State == null ? 0 : seconds);
        present = new Run { State = state, Clip = ClipFor(state), Time = start };
    }

    /// <summary>Goes where the graph leads; the moves that follow at once are taken in the next frames.</summary>
    void Follow()
    {
        if (graph!.Next(this) is { } move)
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
        if (present.Clip == null)
            return;
        poser ??= new Poser(Node);
        if (IsFading && previous.Clip != null)
            poser.Take(previous.Clip, previous.Clip.TimeAt(previous.Time), present.Clip,
                present.Clip.TimeAt(present.Time), fade / fadeLength);
        else
            poser.Take(present.Clip, present.Clip.TimeAt(present.Time));
        poser.Apply();
        AfterPose?.Invoke();
    }

    Clip? ClipFor(AnimatorState state) => swapped?.GetValueOrDefault(state.Clip) ?? graph!.ClipNamed(state.Clip);

    PlayState StateOf(in Run run)
    {
        if (run.State == null)
            return default;
        var length = (run.Clip?.Length ?? 0) / MathF.Max(MathF.Abs(SpeedOf(run.State)), 1e-4f);
        return new PlayState(run.State.Hash, run.Time, length, run.Clip?.Loops ?? false);
    }

    float SpeedOf(AnimatorState state) => state.Speed is { } factor ? speed * MathF.Max(state.LeastSpeed, GetFloat(factor, 1)) : speed;
}
