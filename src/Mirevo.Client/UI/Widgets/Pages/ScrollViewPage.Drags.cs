/*
 * Lets a finger move the looping pages and picks the one to settle on. OnBeginDrag sets _dragging,
 * which the other handlers require and which pauses snapping and automatic turns in HookUpdate.
 * OnEndDrag passes the remaining way to SetOut, and HookUpdate covers it in steps.
 */
namespace Mirevo.Client.UI;

public partial class ScrollViewPage : IBeginDrag, IDrag, IEndDrag
{
    bool _dragging;

    /// <summary>Last position of the finger, in the space of the view.</summary>
    Vector2 _prePos;

    /// <summary>Name of the page where the drag began. Even short drags end on another page.</summary>
    string? _temp_index;

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (!mDrag || !_contentCheckCache || !IsActive)
            return;
        (_temp_index, _dragging, _prePos) = ($"{_index}", true, Here(pointer));
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!_dragging)
            return;
        // Cancels a snap in progress, whose stored distance no longer fits once the finger moves
        // the pages.
        Rest();
        var place = Here(pointer);
        // Direction removes movement across the axis.
        SetContentPosition((place - _prePos) * Direction);
        _prePos = place;
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (!_dragging)
            return;
        _dragging = false;
        SetOut(CalcCorrectDeltaPos());
    }

    protected override void HookDisable() => _dragging = false;

    /// <summary>Position of the page closest to the centre.</summary>
    Vector2 CalcCorrectDeltaPos()
    {
        var (nearest, distance) = (Vector2.Zero, float.PositiveInfinity);
        for (var i = 0; i < CellCount; i++)
        {
            var page = Node.Child(i);
            // With pages at -300, 20 and 340 and the drag begun on the middle one, the result is
            // -300. The name is cleared so that a later MoveToIndex can measure from this page.
            if (CellCount >= 2 && page.Name == _temp_index)
            {
                _temp_index = null;
                continue;
            }
            var place = page.LocalPosition.AsVector2();
            var length = MathF.Abs(place.X) + MathF.Abs(place.Y);
            // Children are in order along the axis, so once the distance grows, later pages are
            // farther away.
            if (length > distance)
                break;
            (nearest, distance) = (place, length);
        }
        return nearest;
    }

    Vector2 Here(PointerEvent pointer) =>
        GetAbove<Canvas>() is { } canvas ? Node.PointToLocal(canvas.ScreenToWorld(pointer.Position)).AsVector2() : pointer.Position;
}
