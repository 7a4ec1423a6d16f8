/*
 * Drives components through waking, beginning, starting, pausing and ending; the flags in each
 * LifeState decide which step may still run. Node calls Activate and Deactivate when it goes on or
 * off in the tree, and Wake and Begin when a component is added. Begin enters the component in the
 * frame lists and the start queue, and Settle empties that queue along with those of destroyed
 * objects. Hooks called here go through Call, so one that throws does not stop the others.
 */
namespace Mirevo.Engine;

/// <summary>Calls the hooks of components in their fixed order. Main thread only.</summary>
static class Life
{
    static readonly HookList _updates = new(Component.Hooks.Update, "update", 1);
    static readonly HookList _lateUpdates = new(Component.Hooks.LateUpdate, "late update", 2);
    static readonly HookList _drawing = new(Component.Hooks.BeforeDraw, "before drawing", 4);

    static readonly List<Component> _starting = [];
    static readonly List<EngineObject> _leaving = [];
    static readonly List<(double Time, EngineObject Target)> _leavingLater = [];

    public static void Update() => _updates.Run(fromNextFrame: true);
    public static void LateUpdate() => _lateUpdates.Run(fromNextFrame: false);
    public static void BeforeDraw() => _drawing.Run(fromNextFrame: false);

    public static void DestroyInQuiet(EngineObject target) => _leaving.Add(target);

    public static void DestroyLater(EngineObject target, double time) => _leavingLater.Add((time, target));

    /// <summary>
    /// Ends what was destroyed, then starts what is new. In this order, because a part that replaces another one
    /// must find the place as the old one left it.
    /// </summary>
    public static void Settle()
    {
        // Backwards, because RemoveAt shifts later entries: removing index 1 of 3 still leaves
        // index 0 to visit.
        for (var i = _leavingLater.Count - 1; i >= 0; i--)
        {
            if (_leavingLater[i].Time > Time.Now)
                continue;
            // A living node only queues itself in _leaving here, so the loop below ends it within
            // the same call.
            _leavingLater[i].Target.DestroySoon();
            _leavingLater.RemoveAt(i);
        }
        for (var i = 0; i < _leaving.Count; i++)
            _leaving[i].DestroyAtOnce(); // grows while teardowns end further objects
        _leaving.Clear();

        for (var i = 0; i < _starting.Count; i++) // grows while starts bring in new parts
        {
            var component = _starting[i];
            // A component paused since it was queued is dropped, and Begin queues it again because
            // Started is still false. One queued twice, by a pause and a new beginning, starts
            // once.
            if (!component.State.Running || component.State.Started || component.IsLeaving)
                continue;
            // Set before the call, so a Start that throws is not tried again. While Starting is
            // true, AtEnd ties its actions to the component's whole life, not to its current
            // activity.
            component.State.Started = component.State.Starting = true;
            Call(component, Component.Hooks.Start, "start");
            component.State.Starting = false;
        }
        _starting.Clear();
    }

    /// <summary>
    /// The node became active in the tree: its components wake, then begin; then its children. What a hook switches off again is skipped.
    /// </summary>
    public static void Activate(Node node)
    {
        // A separate pass, so that waking has been tried on the node's components before the first
        // of them begins.
        foreach (var component in new SteadyWalk<Component>(node.Components))
            if (node.ActiveInTree)
                Wake(component);
        foreach (var component in new SteadyWalk<Component>(node.Components))
            if (node.ActiveInTree)
                Begin(component);
        foreach (var child in new SteadyWalk<Node>(node.Children))
            if (child.ActiveInTree)
                Activate(child);
    }

    public static void Deactivate(Node node)
    {
        foreach (var component in new SteadyWalk<Component>(node.Components))
            Pause(component);
        Routines.StopAll(node);
        // Node clears the ActiveInTree flags before it calls this, so the test picks children that
        // are off only because of an ancestor.
        foreach (var child in new SteadyWalk<Node>(node.Children))
            if (child is { ActiveSelf: true, ActiveInTree: false })
                Deactivate(child);
    }

    public static void WakeBelow(Node node)
    {
        foreach (var child in new SteadyWalk<Node>(node.Children))
        {
            if (!child.ActiveInTree)
                continue;
            foreach (var component in new SteadyWalk<Component>(child.Components))
                Wake(component);
            WakeBelow(child);
        }
    }

    public static void EnabledChanged(Component component)
    {
        if (component.Node is null || !component.Node.ActiveInTree)
            return;
        if (component.Enabled)
            Begin(component);
        else
            Pause(component);
    }

    public static void Wake(Component component)
    {
        var state = component.State;
        if (state.Woken || component.IsLeaving)
            return;
        state.Woken = true;
        state.WokenIn = Time.Frame;
        // Begin refuses a component whose Wake threw for as long as Enabled stays false.
        if (!Call(component, Component.Hooks.Wake, "wake"))
            component.Enabled = false;
    }

    public static void Begin(Component component)
    {
        var state = component.State;
        if (state.Running || !component.Enabled || component.IsLeaving || !state.Woken || !component.Node.ActiveInTree)
            return;
        // Set before the Enable hook, so a hook that switches its own component off gets a full
        // Pause. AtEnd then sees Enabling without Running and runs its action at once.
        state.Running = true;
        if (!state.Started)
            _starting.Add(component);
        var hooks = HookSet.Of(component);
        if (hooks.Update)
            _updates.Add(component, hooks.Order);
        if (hooks.LateUpdate)
            _lateUpdates.Add(component, hooks.Order);
        if (hooks.BeforeDraw)
            _drawing.Add(component, hooks.Order);
        state.Enabling = true;
        Call(component, Component.Hooks.Enable, "enable");
        state.Enabling = false;
    }

    /// <summary>Once, also when its own teardown asks for its end.</summary>
    public static void End(Component component)
    {
        if (component.State.Ended)
            return;
        // Set first, so a teardown that ends the component again returns above. The activity
        // closes before the life, and Destroy comes last, only if the component ever woke.
        component.State.Ended = true;
        Pause(component);
        Routines.StopAll(component);
        DelayedCalls.Cancel(component, null);
        component.State.Life.Run();
        if (component.State.Woken)
            Call(component, Component.Hooks.Destroy, "destroy");
    }

    /// <summary>False when the hook failed; the failure is logged with the component's place.</summary>
    public static bool Call(Component component, Action<Component> hook, string name)
    {
        try
        {
            hook(component);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{component.GetType().Name} of '{component.Node?.Path}', {name}");
            return false;
        }
    }

    public static void TellFocus(bool focused) => TellAll(focused ? Component.Hooks.Focused : Component.Hooks.Unfocused, "focus");

    public static void TellPause(bool paused) => TellAll(paused ? Component.Hooks.Paused : Component.Hooks.Resumed, "pause");

    static void TellAll(Action<Component> hook, string name)
    {
        // Gathered before the first call, because a hook may change the tree during the walk.
        var listeners = new List<Component>();
        foreach (var root in Scenes.Roots)
            root.GetAllBelow(listeners);
        foreach (var component in listeners)
            if (component.IsActive)
                Call(component, hook, name);
    }

    static void Pause(Component component)
    {
        if (!component.State.Running)
            return;
        // Cleared first, so a hook that leads to another Pause finds nothing left to do.
        component.State.Running = false;
        component.State.Activity.Run();
        Call(component, Component.Hooks.Disable, "disable");
    }
}
