namespace Mirevo.Client.Assets;

/// <summary>The progress of a film: whoever plays it hears when the player takes it in hand.</summary>
public class VideoSlider : Slider
{
    [NotAuthored] public Action<PointerEvent>? PointerDownDlg, PointerUpDlg, DragDlg;

    /// <summary>The film stops before it jumps.</summary>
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
