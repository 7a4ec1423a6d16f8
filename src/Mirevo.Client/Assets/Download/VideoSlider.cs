namespace Mirevo.Client.Assets;

/// <summary>The progress bar of a film. Notifies the film's player when it is dragged.</summary>
public class VideoSlider : Slider
{
    [NotAuthored] public Action<PointerEvent>? PointerDownDlg, PointerUpDlg, DragDlg;

    /// <summary>Pauses the film before the handle jumps.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        PointerDownDlg?.Invoke(pointer);
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        PointerUpDlg?.Invoke(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        base.OnDrag(pointer);
        DragDlg?.Invoke(pointer);
    }
}
