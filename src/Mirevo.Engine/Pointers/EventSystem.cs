namespace Mirevo.Engine;

/// <summary>Tells controls what fingers and the mouse do to them. Switched off, the whole interface is deaf.</summary>
public sealed class EventSystem : Component
{
    [Authored] float _dragThreshold = 10;

    readonly Pointer _mouse = new();
    readonly List<Pointer> _fingers = [];
    Node? _selected;

    static EventSystem() => Frame.On(FrameStep.Pointers, static () => Current?.Advance());

    public static EventSystem? Current { get; private set; }

    /// <summary>Pixels that a press may wander before it becomes a drag.</summary>
    public float DragThreshold { get => _dragThreshold; set => _dragThreshold = value; }

    /// <summary>What has the keyboard, or was touched last. Changing it tells the old one first.</summary>
    public Node? Selected
    {
        get => _selected == null ? null : _selected;
        set
        {
            if (ReferenceEquals(_selected, value))
                return;
            var old = _selected;
            _selected = value;
            PointerCalls.Send(old, PointerKind.Deselect, _mouse.Event);
            PointerCalls.Send(value, PointerKind.Select, _mouse.Event);
        }
    }

    /// <summary>Everything on all canvases under a point of the screen, topmost first.</summary>
    public static void RaycastAll(Vector2 point, List<HitResult> results) => Hits.FindAll(point, results);

    /// <summary>Whether a touch lies on a control; without an id, the mouse.</summary>
    public bool IsPointerOver(int id = PointerEvent.Hovering)
    {
        if (id is PointerEvent.Hovering or Touch.Mouse)
            return _mouse.Event.Hit.IsHit;
        foreach (var finger in _fingers)
            if (finger.Event.Id == id)
                return finger.Event.Hit.IsHit;
        return false;
    }

    protected override void HookEnable() => Current = this;

    protected override void HookDisable()
    {
        _mouse.Cancel();
        foreach (var finger in _fingers)
            finger.Cancel();
        _fingers.Clear();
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
            (touch.Id == Touch.Mouse ? _mouse : Finger(touch.Id)).Take(touch, this);
        }
        if (!IsActive)
            return; // a handler may switch everything off
        if (!mouseIsTouch)
            _mouse.Hover(Input.Pointer);
        if (Input.Wheel != default && !DebugGui.TakesPointer)
            _mouse.Turn(Input.Wheel);
        _fingers.RemoveAll(static finger => finger.IsOver);
    }

    Pointer Finger(int id)
    {
        foreach (var finger in _fingers)
            if (finger.Event.Id == id && !finger.IsOver)
                return finger;
        _fingers.Add(new Pointer());
        return _fingers[^1];
    }
}
