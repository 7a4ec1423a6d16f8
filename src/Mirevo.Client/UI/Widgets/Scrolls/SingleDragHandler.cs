namespace Mirevo.Client.UI;

/// <summary>Reports drags. Only one of these components can be dragged at a time, so that two fingers can't move two banners.</summary>
public class SingleDragHandler : Component, IDrag, IBeginDrag, IEndDrag, IPointerDown, IPointerUp
{
    public Action<PointerEvent>? eventDragData, eventBeginDragData, eventEndDragData, eventDownData, eventUpData;

    static SingleDragHandler? _focus;

    PointerEvent? _currtEventData;

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!ReferenceEquals(_focus, this))
            return;
        _currtEventData = pointer;
        eventDragData?.Invoke(pointer);
        OnDraged(pointer);
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (_focus != null)
            return;
        _currtEventData = pointer;
        eventBeginDragData?.Invoke(pointer);
        OnDragBegan(pointer);
        _focus = this;
    }

    /// <summary>Also called if another component is being dragged.</summary>
    public virtual void OnEndDrag(PointerEvent pointer)
    {
        _currtEventData = pointer;
        eventEndDragData?.Invoke(pointer);
        TriggerEndDrag(pointer);
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        _currtEventData = pointer;
        eventDownData?.Invoke(pointer);
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        _currtEventData = pointer;
        eventUpData?.Invoke(pointer);
    }

    public void TriggerEndDrag(PointerEvent pointer)
    {
        if (!ReferenceEquals(_focus, this))
            return;
        OnDragEnded(pointer);
        _focus = null;
    }

    protected virtual void OnDragBegan(PointerEvent pointer) { }

    protected virtual void OnDraged(PointerEvent pointer) { }

    protected virtual void OnDragEnded(PointerEvent pointer) { }

    protected override void HookFocus(bool focused)
    {
        if (!focused && _currtEventData is { } last)
            OnEndDrag(last);
    }

    /// <summary>Ends the drag here, because there won't be an end event.</summary>
    protected override void HookDisable()
    {
        if (ReferenceEquals(_focus, this))
            _focus = null;
    }
}
