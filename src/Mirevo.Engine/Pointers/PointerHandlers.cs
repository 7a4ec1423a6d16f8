namespace Mirevo.Engine;

// What a component implements to hear of pointers. A press goes to the nearest object upwards that handles it;
// there all enabled components that do are called, in their order.

public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }

/// <summary>Also follows a click, in the same frame, when the finger has left the screen.</summary>
public interface IPointerExit { void OnPointerExit(PointerEvent pointer); }

public interface IPointerDown { void OnPointerDown(PointerEvent pointer); }

/// <summary>Told to the object that was pressed, wherever the finger is now.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent pointer); }

/// <summary>Pressed and released on the same object without a drag between.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent pointer); }

/// <summary>Hears a click before the others do, one of whom may close the window.</summary>
public interface IClickHerald : IPointerClick;

/// <summary>A press that may become a drag: the time to stop what still moves.</summary>
public interface IPotentialDrag { void OnPotentialDrag(PointerEvent pointer); }

public interface IBeginDrag { void OnBeginDrag(PointerEvent pointer); }

/// <summary>Only objects with this handler are dragged.</summary>
public interface IDrag { void OnDrag(PointerEvent pointer); }

public interface IEndDrag { void OnEndDrag(PointerEvent pointer); }

/// <summary>Something was dragged here and let go.</summary>
public interface IDrop { void OnDrop(PointerEvent pointer); }

public interface IWheel { void OnWheel(PointerEvent pointer); }

public interface ISelect { void OnSelect(); }

public interface IDeselect { void OnDeselect(); }

/// <summary>For a component that implements more handlers than it wants to hear at a time.</summary>
public interface IPointerChooser { bool Takes(PointerKind kind); }

/// <summary>Decides about presses on its node and everything below.</summary>
public interface IHitFilter
{
    /// <param name="point">Pixels from the bottom left of the screen.</param>
    /// <param name="camera">None for canvases that lie over all cameras.</param>
    bool Accepts(Vector2 point, Camera? camera);
}
