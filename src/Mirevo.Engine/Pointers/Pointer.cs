namespace Mirevo.Engine;

/// <summary>The way of one finger or of the mouse over the controls, from press to release.</summary>
sealed class Pointer
{
    const float DoubleClickTime = .3f;

    bool _isDown;

    public PointerEvent Event { get; } = new();

    public bool IsOver { get; private set; }

    public void Take(Touch touch, EventSystem system)
    {
        Event.Id = touch.Id;
        Move(touch.Position);
        if (touch.Phase == TouchPhase.Began)
            Press(system);
        else if (_isDown)
            Drag(system.DragThreshold);
        if (touch.Phase == TouchPhase.Ended && _isDown)
            Release();
    }

    /// <summary>The mouse without a pressed button.</summary>
    public void Hover(Vector2 position)
    {
        Event.Id = PointerEvent.Hovering;
        Move(position);
    }

    public void Turn(Vector2 steps)
    {
        Event.Wheel = steps;
        PointerCalls.Send(PointerCalls.FindHandler(Event.Hit.Node, PointerKind.Wheel), PointerKind.Wheel, Event);
        Event.Wheel = default;
    }

    /// <summary>Lets go without a click.</summary>
    public void Cancel()
    {
        Event.ClickObject = null;
        if (_isDown)
            Release();
        else
            Enter(null);
        Event.Hit = default;
    }

    void Move(Vector2 position)
    {
        Event.Delta = _isDown || Event.Id == PointerEvent.Hovering ? position - Event.Position : default;
        Event.Position = position;
        Event.Hit = Hits.Find(position);
        Enter(Event.Hit.Node);
    }

    void Press(EventSystem system)
    {
        _isDown = true;
        (Event.PressPosition, Event.PressHit, Event.Dragging) = (Event.Position, Event.Hit, false);
        var hit = Event.Hit.Node;
        if (PointerCalls.FindHandler(hit, PointerKind.Select) is var selectable && !ReferenceEquals(selectable, system.Selected))
            system.Selected = selectable;

        var clicked = PointerCalls.FindHandler(hit, PointerKind.Click);
        var isQuick = ReferenceEquals(clicked, Event.ClickObject) && Time.UnscaledNow - Event.ClickTime < DoubleClickTime;
        Event.Count = isQuick ? Event.Count + 1 : 1;
        Event.ClickObject = clicked;
        Event.DragObject = PointerCalls.FindHandler(hit, PointerKind.Drag);
        Event.PressObject = PointerCalls.FindHandler(hit, PointerKind.Down) ?? clicked;
        PointerCalls.Send(Event.PressObject, PointerKind.Down, Event);
        PointerCalls.Send(Event.DragObject, PointerKind.PotentialDrag, Event);
    }

    void Drag(float threshold)
    {
        if (Event.DragObject == null)
            return;
        if (!Event.Dragging)
        {
            if (Vector2.DistanceSquared(Event.Position, Event.PressPosition) < threshold * threshold)
                return;
            Event.Dragging = true;
            Event.ClickObject = null;
            PointerCalls.Send(Event.DragObject, PointerKind.BeginDrag, Event);
            if (!ReferenceEquals(Event.PressObject, Event.DragObject))
                Lift();
        }
        PointerCalls.Send(Event.DragObject, PointerKind.Drag, Event);
    }

    void Release()
    {
        _isDown = false;
        Lift();
        var under = Event.Hit.Node;
        if (Event.ClickObject != null && ReferenceEquals(PointerCalls.FindHandler(under, PointerKind.Click), Event.ClickObject))
        {
            Event.ClickTime = Time.UnscaledNow;
            PointerCalls.Send(Event.ClickObject, PointerKind.Click, Event);
        }
        else
            Event.ClickObject = null;
        if (Event.Dragging)
        {
            PointerCalls.Send(PointerCalls.FindHandler(under, PointerKind.Drop), PointerKind.Drop, Event);
            PointerCalls.Send(Event.DragObject, PointerKind.EndDrag, Event);
        }
        (Event.Dragging, Event.DragObject) = (false, null);
        Enter(null);
        IsOver = true;
    }

    void Lift()
    {
        PointerCalls.Send(Event.PressObject, PointerKind.Up, Event);
        Event.PressObject = null;
    }

    /// <summary>Tells all that the pointer left, innermost first, then all that it came to.</summary>
    void Enter(Node? target)
    {
        var entered = Event.Entered;
        while (entered.Count > 0 && !Holds(entered[0], target))
        {
            var left = entered[0];
            entered.RemoveAt(0);
            PointerCalls.Send(left, PointerKind.Exit, Event);
        }
        var known = entered.Count > 0 ? entered[0] : null;
        var count = 0;
        for (var node = target; node is not null && !ReferenceEquals(node, known); node = node.Parent)
            entered.Insert(count++, node);
        for (var i = 0; i < count && i < entered.Count; i++)
            PointerCalls.Send(entered[i], PointerKind.Enter, Event);
    }

    static bool Holds(Node node, Node? target) => !node.IsDestroyed && target is not null && target.IsSelfOrBelow(node);
}
