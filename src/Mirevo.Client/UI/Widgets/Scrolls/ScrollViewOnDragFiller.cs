namespace Mirevo.Client.UI;

/// <summary>A scroll view that reports drags, so lists can load more when pulled beyond their end.</summary>
public class ScrollViewOnDragFiller : ScrollView
{
    public UiEvent onDrag = new(), onEndDrag = new(), onBeginDrag = new();

    /// <summary>Receives the distance of a drag and its end point, in pixels.</summary>
    public Action<Vector3, Vector3>? DragEndVector;

    Vector3 _startVec, _endVec;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        onBeginDrag.Invoke();
        _startVec = new Vector3(pointer.Position, 0);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        base.OnDrag(pointer);
        onDrag.Invoke();
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        onEndDrag.Invoke();
        _endVec = new Vector3(pointer.Position, 0);
        DragEndVector?.Invoke(_endVec - _startVec, _endVec);
    }
}
