namespace Mirevo.Client.UI;

/// <summary>Camera and event system of all windows.</summary>
[ResourceConfig("UI/Templates/Common/UISystem"), AutoCreateSingleton]
public class UISystem : TemplateSingleton<UISystem>
{
    const int DragThreshPerStep = 10, StepHeight = 640;

    public EventSystem EventSystem_ = null!;
    public Camera Camera_ = null!;

    int _dragThresh;

    /// <summary>Distance in pixels before a press becomes a drag. Larger on high-resolution screens.</summary>
    public int DragThresh => _dragThresh;

    /// <summary>Whether the mouse, or a finger that has just come down, is on a control.</summary>
    public static bool IsPointerOverSceneObject
    {
        get
        {
            if (EventSystem.Current is not { } events)
                return false;
            return events.IsPointerOver()
                || Input.Touches is [{ Phase: TouchPhase.Began } first, ..] && events.IsPointerOver(first.Id);
        }
    }

    protected override void Initialize()
    {
        Camera_.Background = Color.Black;
        _dragThresh = DragThreshPerStep * Math.Max(1, (int)MathF.Round(Screen.Height / (float)StepHeight));
        EventSystem_.DragThreshold = _dragThresh;
        InputListenerManager.CreateInstance(); // explains what the mouse rests on, on all screens
    }

    /// <summary>The UI camera clears the screen if no other camera draws on it.</summary>
    protected override void HookLateUpdate()
    {
        var onScreen = 0;
        for (var i = 0; i < Camera.All.Count; i++)
            if (Camera.All[i].Target is null)
                onScreen++;
        Camera_.Clear = onScreen > 1 ? CameraClear.DepthOnly : CameraClear.Color;
    }
}
