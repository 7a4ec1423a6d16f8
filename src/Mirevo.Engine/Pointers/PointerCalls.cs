namespace Mirevo.Engine;

/// <summary>Finds and calls the handlers of nodes.</summary>
static class PointerCalls
{
    /// <summary>The nearest node upwards with an enabled handler.</summary>
    public static Node? FindHandler(Node? from, PointerKind kind)
    {
        for (var node = from; node is not null; node = node.Parent)
            if (Handles(node, kind))
                return node;
        return null;
    }

    public static bool Handles(Node node, PointerKind kind)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsActive && Handles(components[i], kind))
                return true;
        return false;
    }

    /// <summary>
    /// Calls all handlers of one node. A handler may end the node or its window: who is gone or hidden by then hears nothing more.
    /// </summary>
    public static void Send(Node? node, PointerKind kind, PointerEvent pointer)
    {
        if (node is null or { IsDestroyed: true } or { ActiveInTree: false })
            return;
        if (kind == PointerKind.Click)
            Send(node, kind, pointer, areHeralds: true);
        Send(node, kind, pointer, areHeralds: false);
    }

    static void Send(Node node, PointerKind kind, PointerEvent pointer, bool areHeralds)
    {
        foreach (var component in new SteadyWalk<Component>(node.Components))
        {
            if (!component.IsActive || component.IsLeaving || component is IClickHerald != areHeralds || !Handles(component, kind))
                continue;
            try { Call(component, kind, pointer); }
            catch (Exception exception) { Log.Exception(exception, $"{component.GetType().Name} of '{node.Path}', pointer {kind}"); }
        }
    }

    static bool Handles(Component component, PointerKind kind)
    {
        var handles = kind switch
        {
            PointerKind.Enter => component is IPointerEnter,
            PointerKind.Exit => component is IPointerExit,
            PointerKind.Down => component is IPointerDown,
            PointerKind.Up => component is IPointerUp,
            PointerKind.Click => component is IPointerClick,
            PointerKind.PotentialDrag => component is IPotentialDrag,
            PointerKind.BeginDrag => component is IBeginDrag,
            PointerKind.Drag => component is IDrag,
            PointerKind.EndDrag => component is IEndDrag,
            PointerKind.Drop => component is IDrop,
            PointerKind.Wheel => component is IWheel,
            PointerKind.Select => component is ISelect,
            _ => component is IDeselect,
        };
        return handles && (component is not IPointerChooser chooser || chooser.Takes(kind));
    }

    static void Call(Component component, PointerKind kind, PointerEvent pointer)
    {
        switch (kind)
        {
            case PointerKind.Enter: ((IPointerEnter)component).OnPointerEnter(pointer); break;
            case PointerKind.Exit: ((IPointerExit)component).OnPointerExit(pointer); break;
            case PointerKind.Down: ((IPointerDown)component).OnPointerDown(pointer); break;
            case PointerKind.Up: ((IPointerUp)component).OnPointerUp(pointer); break;
            case PointerKind.Click: ((IPointerClick)component).OnPointerClick(pointer); break;
            case PointerKind.PotentialDrag: ((IPotentialDrag)component).OnPotentialDrag(pointer); break;
            case PointerKind.BeginDrag: ((IBeginDrag)component).OnBeginDrag(pointer); break;
            case PointerKind.Drag: ((IDrag)component).OnDrag(pointer); break;
            case PointerKind.EndDrag: ((IEndDrag)component).OnEndDrag(pointer); break;
            case PointerKind.Drop: ((IDrop)component).OnDrop(pointer); break;
            case PointerKind.Wheel: ((IWheel)component).OnWheel(pointer); break;
            case PointerKind.Select: ((ISelect)component).OnSelect(); break;
            case PointerKind.Deselect: ((IDeselect)component).OnDeselect(); break;
        }
    }
}
