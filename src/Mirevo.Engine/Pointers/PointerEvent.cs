namespace Mirevo.Engine;

/// <summary>A finger or the mouse as handlers see it. One object for the whole life of a touch: copy what you want to keep.</summary>
public sealed class PointerEvent
{
    /// <summary>What <see cref="Id"/> is while the mouse hovers.</summary>
    public const int Hovering = -1;

    /// <summary>The number of the touch, or <see cref="Hovering"/>.</summary>
    public int Id { get; internal set; }

    /// <summary>Pixels from the bottom left, as are all places here.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>Wheel steps; up and right are positive.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>What lies under the pointer now, topmost.</summary>
    public HitResult Hit { get; internal set; }

    /// <summary>What lay under it when it was pressed.</summary>
    public HitResult PressHit { get; internal set; }

    /// <summary>Who was told of the press.</summary>
    public Node? PressObject { get; internal set; }

    /// <summary>Who gets the click if nothing comes between.</summary>
    public Node? ClickObject { get; internal set; }

    /// <summary>Who is dragged, or would be.</summary>
    public Node? DragObject { get; internal set; }

    public bool Dragging { get; internal set; }

    /// <summary>Clicks in quick succession on the same object: 2 for a double click.</summary>
    public int Count { get; internal set; }

    /// <summary>Game-independent time of the last click, in seconds.</summary>
    internal double ClickTime { get; set; }

    /// <summary>Everything under the pointer that has been told of it, innermost first.</summary>
    internal List<Node> Entered { get; } = [];
}
