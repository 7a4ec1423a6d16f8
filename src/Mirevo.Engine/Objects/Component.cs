using System.Collections;

namespace Mirevo.Engine;

/// <summary>
/// Part of a node. What a class does at which moment stands in the hooks it overrides; only those cost anything.
/// A failing hook is logged and stops nothing else.
/// </summary>
public abstract class Component : EngineObject
{
    bool _enabled = true;

    public Node Node { get; internal set; } = null!;

    /// <summary>The node as a rectangle, for everything that lives on a canvas.</summary>
    public RectNode RectNode => (RectNode)Node;

    public override string Name { get => Node.Name; set => Node.Name = value; }

    /// <summary>The component's own switch; it also sleeps while its node is inactive.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            Life.EnabledChanged(this);
        }
    }

    /// <summary>Enabled on a node that is active in the tree.</summary>
    public bool IsActive => _enabled && Node.ActiveInTree && !IsDestroyed;

    /// <summary>Marked to end: no longer found, never starting.</summary>
    internal bool IsLeaving { get; private set; }

    internal LifeState State { get; } = new();

    public T? Get<T>() where T : class => Node.Get<T>();
    public T? GetAbove<T>(bool includeSelf = true) where T : class => Node.GetAbove<T>(includeSelf);
    public T? GetBelow<T>(bool includeInactive = false) where T : class => Node.GetBelow<T>(includeInactive);

    /// <summary>Runs at once up to its first wait. None when the node is inactive.</summary>
    public Routine? StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Calls it after a time of the game; also while the component sleeps, but never once it is destroyed.</summary>
    public void CallLater(Action action, float delay) => DelayedCalls.Add(this, action, delay, 0);

    public void CallRepeating(Action action, float first, float interval) => DelayedCalls.Add(this, action, first, interval);

    public void CancelCalls(Action? action = null) => DelayedCalls.Cancel(this, action);

    /// <summary><see cref="CallRepeating"/> until <see cref="AtEnd"/>: for what only has to go on while it can be seen.</summary>
    protected void Repeat(Action action, float first, float interval)
    {
        CallRepeating(action, first, interval);
        AtEnd(() => CancelCalls(action));
    }

    /// <summary>Calls <paramref name="listener"/> at each <paramref name="signal"/>, until <see cref="AtEnd"/>.</summary>
    protected void When<TListener>(SignalBase<TListener> signal, TListener listener) where TListener : Delegate =>
        AtEnd(signal.Begin(listener));

    /// <summary>
    /// Runs <paramref name="show"/> now, and again before the next picture whenever <paramref name="signal"/> was raised: once a frame,
    /// until <see cref="AtEnd"/>. For what has to happen at once there is <see cref="When"/>.
    /// </summary>
    protected void Follow(Signal signal, Action show) => Follow(show, signal);

    /// <inheritdoc cref="Follow(Signal, Action)"/>
    protected void Follow(Action show, params ReadOnlySpan<Signal> signals)
    {
        var redraw = new Redraw(show);
        foreach (var signal in signals)
            When(signal, redraw.Ask);
        AtEnd(redraw.Forget);
        show();
    }

    /// <summary>
    /// Ends what begins now: in <see cref="HookEnable"/> or later, when the component is no longer active; in hooks that run only once,
    /// when it is destroyed.
    /// </summary>
    protected void AtEnd(Action end) => State.AtEnd(end);

    /// <summary>Ends what begins now when the component is destroyed. It goes on while nobody can see it.</summary>
    protected void AtDestroy(Action end) => State.AtDestroy(end);

    /// <summary>Once, when the node is active for the first time, even if the component is switched off.</summary>
    protected virtual void HookWake() { }

    /// <summary>Each time it begins to be active; <see cref="HookDisable"/> always follows.</summary>
    protected virtual void HookEnable() { }

    /// <summary>Once, before its first update and before it is first drawn.</summary>
    protected virtual void HookStart() { }

    protected virtual void HookUpdate() { }

    protected virtual void HookLateUpdate() { }

    /// <summary>After everything else of the frame, before layouts are solved and the picture is drawn.</summary>
    protected virtual void HookBeforeDraw() { }

    protected virtual void HookDisable() { }

    /// <summary>Only if it ever woke.</summary>
    protected virtual void HookDestroy() { }

    /// <summary>Always, as the last thing: for what was taken before waking.</summary>
    protected virtual void HookFreed() { }

    /// <summary>The node's rectangle has another size, at once.</summary>
    protected virtual void HookRectChanged() { }

    /// <summary>The node has another parent, or an ancestor has.</summary>
    protected virtual void HookParentChanged() { }

    /// <summary>The game's window has or lost the keyboard.</summary>
    protected virtual void HookFocus(bool focused) { }

    /// <summary>The program was hidden or shown again.</summary>
    protected virtual void HookPause(bool paused) { }

    internal override void DestroySoon()
    {
        if (IsDestroyed || IsLeaving)
            return;
        IsLeaving = true;
        Life.DestroyInQuiet(this);
    }

    internal override void DestroyAtOnce()
    {
        if (IsDestroyed)
            return;
        IsLeaving = true;
        Life.End(this);
        Node.Forget(this);
        MarkDead();
    }

    internal void MarkDead()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Life.Call(this, Hooks.Freed, "freed");
        Free();
    }

    /// <summary>For those who call hooks: classes override them as protected members.</summary>
    internal static class Hooks
    {
        public static readonly Action<Component> Wake = static component => component.HookWake();
        public static readonly Action<Component> Enable = static component => component.HookEnable();
        public static readonly Action<Component> Start = static component => component.HookStart();
        public static readonly Action<Component> Update = static component => component.HookUpdate();
        public static readonly Action<Component> LateUpdate = static component => component.HookLateUpdate();
        public static readonly Action<Component> BeforeDraw = static component => component.HookBeforeDraw();
        public static readonly Action<Component> Disable = static component => component.HookDisable();
        public static readonly Action<Component> Destroy = static component => component.HookDestroy();
        public static readonly Action<Component> Freed = static component => component.HookFreed();
        public static readonly Action<Component> RectChanged = static component => component.HookRectChanged();
        public static readonly Action<Component> ParentChanged = static component => component.HookParentChanged();
        public static readonly Action<Component> Focused = static component => component.HookFocus(true);
        public static readonly Action<Component> Unfocused = static component => component.HookFocus(false);
        public static readonly Action<Component> Paused = static component => component.HookPause(true);
        public static readonly Action<Component> Resumed = static component => component.HookPause(false);
    }
}
