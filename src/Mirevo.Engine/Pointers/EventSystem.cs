namespace Mirevo.Engine;

/// <summary>Tells controls what fingers and the mouse do to them. Switched off, the whole interface is deaf.</summary>
public sealed class EventSystem : Component
{
    [Authored] float dragThreshold = 10;

    readonly Pointer mouse = new();
    readonly List<Pointer> fingers = [];
    Node? selected;

    static EventSystem() => Frame.On(FrameStep.Pointers, static () => Current?.Advance());

    public static EventSystem? Current { get; private set; }

    /// <summary>Pixels that a press may wander before it becomes a drag.</summary>
    public float DragThreshold { get => dragThreshold; set => dragThreshold = value; }

    /// <summary>What has the keyboard, or was touched last. Changing it tells the old one first.</summary>
    public Node? Selected
    {
        get => selected == null ? null : selected;
        set
        {
            if (ReferenceEquals(selected, value))
                return;
            var old = selected;
            selected = value;
            PointerCalls.Send(old, PointerKind.Deselect, mouse.Event);
            PointerCalls.Send(value, PointerKind.Select, mouse.Event);
        }
    }

    /// <summary>Everything on all canvases under a point of the screen, topmost first.</summary>
    public static void RaycastAll(Vector2 point, List<HitResult> results) => Hits.FindAll(point, results);

    /// <summary>Whether a touch lies on a control; without an id, the mouse.</summary>
    public bool IsPointerOver(int id = PointerEvent.Hovering)
    {
        if (id is PointerEvent.Hovering or Touch.Mouse)
            return mouse.Event.Hit.IsHit;
        foreach (var finger in fingers)
            if (finger.Event.Id == id)
                return finger.Event.Hit.IsHit;
        return false;
    }

    protected override void HookEnable() => Current = this;

    protected override void HookDisable()
    {
        mouse.Cancel();
        foreach (var finger in fingers)
            finger.Cancel();
        fingers.Clear();
        if (ReferenceEquals(Current, this))
            Current = null;
    }

    void Advance()
    {
        var touches = Input.Touches;
        var mouseIsTouch = false;
        for (var i = 0; i < touches.Count && IsActive; i++)
        {
            var touch = touches[i];
            mouseIsTouch |= touch.Id == Touch.Mouse;
            (touch.Id == Touch.Mouse ? mouse : Finger(touch.Id)).Take(touch, this);
        }
        if (!IsActive)
            return; // a handler may switch everything off
        if (!mouseIsTouch)
            mouse.Hover(Input.Pointer);
        if (Input.Wheel != default && !DebugGui.TakesPointer)
            mouse.Turn(Input.Wheel);
        fingers.RemoveAll(static finger => finger.IsOver);
    }

    Pointer Finger(int id)
    {
        foreach (var finger in fingers)
            if (finger.Event.Id == id && !finger.IsOver)
                return finger;
        fingers.Add(new Pointer());
        return fingers[^1];
    }
}
