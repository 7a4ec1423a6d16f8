namespace Mirevo.Client.UI;

/// <summary>Callbacks for presses on a target.</summary>
public class InputCallback
{
    /// <summary>Called for a simple click.</summary>
    public Action? ClickCallBack;

    /// <summary>A mouse that rests here gets no explanation any more.</summary>
    public bool IsKnown;

    public Action? PressCallBack;
    public Action? LongPressCallBack;

    /// <summary>Called every frame during a drag.</summary>
    public Action? DragCallBack;

    public Action? PointEnterCallBack;
    public Action? PointExitCallBack;
    public Action? DoubleClickCallBack;

    /// <summary>Called at the end of a press with what it had become. Also called when a long press turns into a drag.</summary>
    public Action<InputListener.State>? CancelCallBack;
}
