namespace Mirevo.Client.UI;

public partial class ScrollViewPage : IBeginDrag, IDrag, IEndDrag
{
    bool m_Dragging;

    /// <summary>Last position of the finger, in the space of the view.</summary>
    Vector2 m_PrePos;

    /// <summary>Name of the page where the drag began. Even short drags end on another page.</summary>
    string? temp_index;

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (!mDrag || !contentCheckCache || !IsActive)
            return;
        (temp_index, m_Dragging, m_PrePos) = ($"{m_index}", true, Here(pointer));
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!m_Dragging)
            return;
        Rest();
        var place = Here(pointer);
        SetContentPosition((place - m_PrePos) * Direction);
        m_PrePos = place;
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (!m_Dragging)
            return;
        m_Dragging = false;
        SetOut(CalcCorrectDeltaPos());
    }

    protected override void HookDisable() => m_Dragging = false;

    /// <summary>Position of the page closest to the centre.</summary>
    Vector2 CalcCorrectDeltaPos()
    {
        var (nearest, distance) = (Vector2.Zero, float.PositiveInfinity);
        for (var i = 0; i < CellCount; i++)
        {
            var page = Node.Child(i);
            if (CellCount >= 2 && page.Name == temp_index)
            {
                temp_index = null;
                continue;
            }
            var place = page.LocalPosition.AsVector2();
            var length = MathF.Abs(place.X) + MathF.Abs(place.Y);
            if (length > distance)
                break;
            (nearest, distance) = (place, length);
        }
        return nearest;
    }

    Vector2 Here(PointerEvent pointer) =>
        GetAbove<Canvas>() is { } canvas ? Node.PointToLocal(canvas.ScreenToWorld(pointer.Position)).AsVector2() : pointer.Position;
}
