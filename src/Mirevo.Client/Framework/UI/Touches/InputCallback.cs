namespace Mirevo.Client.Framework;

/// <summary>What a caller wants to hear of presses on its target.</summary>
public class InputCallback
{
    /// <summary>Released without having become anything else.</summary>
    public Action? ClickCallBack;

    public Action? PressCallBack;
    public Action? LongPressCallBack;

    /// <summary>In each frame of a drag.</summary>
    public Action? DragCallBack;

    public Action? PointEnterCallBack;
    public Action? PointExitCallBack;
    public Action? DoubleClickCallBack;

    /// <summary>The press is over; gets what had become of it. Also when a drag follows a long press.</summary>
    public Action<InputListener.State>? CancelCallBack;
}
