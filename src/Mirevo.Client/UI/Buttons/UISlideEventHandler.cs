namespace Mirevo.Client.UI;

/// <summary>Detects swipes on a control and their direction.</summary>
public class UISlideEventHandler : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Share of a swipe that may go back again.</summary>
    const float Wavering = .1f;

    /// <summary>Length of a swipe in pixels.</summary>
    public float SlideThresh = 20;

    public UiEvent<Direction> EventHandler = new();

    /// <summary>The farthest the finger has moved from where it touched down.</summary>
    Vector2 _min, _max;

    public void OnBeginDrag(PointerEvent pointer) => _min = _max = Vector2.Zero;

    public void OnDrag(PointerEvent pointer)
    {
        var offset = pointer.Position - pointer.PressPosition;
        (_min, _max) = (Vector2.Min(_min, offset), Vector2.Max(_max, offset));
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        OnDrag(pointer);
        var direction = (Direction)(Way(_min.X, _max.X) + 3 * Way(_min.Y, _max.Y));
        if (direction != Direction.None)
            EventHandler.Invoke(direction);
    }

    int Way(float min, float max) =>
        min < -SlideThresh && max < -min * Wavering ? -1 :
        max > SlideThresh && -min < max * Wavering ? 1 : 0;
}
