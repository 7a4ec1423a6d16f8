namespace Mirevo.Client.UI;

/// <summary>
/// Sends each press to a single target, chosen by priority from all controls and scene objects under the finger. Works
/// independently of the engine's own events, which drive buttons and lists. Several fingers count as one press.
/// </summary>
[AutoCreateSingleton]
public partial class InputListenerManager : ComponentSingleton<InputListenerManager>
{
    /// <summary>Game seconds.</summary>
    public static readonly float LongPressTime = .4f;

    /// <summary>Real seconds from the first press to the second release.</summary>
    public static readonly float DoubleTime = .4f;

    /// <summary>Maximum distance between two clicks, as a multiple of the drag threshold.</summary>
    const int DoubleReach = 4;

    public static readonly Signal TouchLongPressCallback = new();
    public static readonly Signal TouchDoubleCallback = new();

    /// <summary>Receives the movement since the last frame, in pixels.</summary>
    public static readonly Signal<Vector2> TouchDragCallback = new();

    public bool IsDrag, IsPress, IsLongPress;

    /// <summary>The component type that got the current press, if it was registered by type.</summary>
    public Type? CurSelectObjectType;

    /// <summary>The object that got the current press.</summary>
    public Node? CurSelectObject;

    /// <summary>The topmost object under the last press, no matter who got it.</summary>
    public Node? CurTopClickObj;

    public bool IsOpenAllInput = true, IsOpenDrag = true, IsOpenLongPress = true, IsOpenDouble = true;

    /// <summary>Every press, no matter who gets it.</summary>
    public readonly Signal TouchDownEvents = new TouchSignal();
    public readonly Signal TouchUpEvents = new TouchSignal();

    float _thresholdLenth = 20;
    Vector2? _lastMousePosition;

    /// <summary>Total distance moved since the press began, in pixels.</summary>
    float _detalLenth;

    float _curPressTime;
    bool _isTouched;

    // the first press of a possible double click
    double _pressDownTimeRecord;
    int _clickCount;
    Vector2 _doubleClickPos;
    Node? _doubleTop;

    public bool IsPressing => IsPress;

    public override void Initialize()
    {
        if (UISystem.Instance is { } system)
            _thresholdLenth = system.DragThresh;
        RegisterInputEvent(typeof(UIInputBlock), new InputCallback(), PriorityType.UI);
    }

    protected override void HookLateUpdate()
    {
        if (!IsOpenAllInput)
        {
            if (IsPress)
                Release(isCancelled: true);
            if (_isExplaining)
                EndExplaining();
            return;
        }
        var isDown = Input.TouchCount > 0;
        if (!isDown && !IsPress)
            FollowMouse();
        if (isDown != _isTouched)
        {
            _isTouched = isDown;
            (_restsSince, _mouse) = (null, Input.Pointer); // whoever presses it needs no explanation
            if (isDown && _isExplaining)
                EndExplaining();
            if (IsPress || !isDown)
                Release(isCancelled: false);
            if (isDown)
                Press();
        }
        if (IsPress)
        {
            CheckLongPress();
            TellSelected(isPressed: true);
            CheckDrag();
        }
        if (_hasNewObjects)
            ForgetDestroyed();
    }

    void Press()
    {
        var place = CurrentPressPos;
        IsPress = true;
        _lastMousePosition = place;
        _curPressTime = -Time.Delta; // this frame's step was over before the press
        (CurSelectObjectType, CurSelectObject) = GetSelectObject();
        CurTopClickObj = GetCurSelectObject() is [var top, ..] ? top : null;
        TouchDownEvents.Invoke();
        CountClick(place);
        Tell(static listener => listener.OnPointerDown());
    }

    /// <param name="isCancelled">All input has been disabled.</param>
    void Release(bool isCancelled)
    {
        if (!isCancelled)
            CheckDoubleClick();
        (IsDrag, IsPress, IsLongPress) = (false, false, false);
        Tell(static listener => listener.OnPointerUp());
        if (!isCancelled)
            TouchUpEvents.Invoke();
        (_lastMousePosition, _detalLenth, _curPressTime) = (null, 0, 0);
        (CurSelectObjectType, CurSelectObject) = (null, null);
        TellSelected(isPressed: false);
    }

    void CheckLongPress()
    {
        if (!IsOpenLongPress || IsLongPress || IsDrag)
            return;
        _curPressTime += Time.Delta;
        if (_curPressTime <= LongPressTime)
            return;
        IsLongPress = true;
        Tell(static listener => listener.OnLongPress());
        TouchLongPressCallback.Invoke();
    }

    void CheckDrag()
    {
        var place = CurrentPressPos;
        var way = place - (_lastMousePosition ?? place);
        _lastMousePosition = place;
        if (!IsDrag)
        {
            _detalLenth += way.Length();
            if (_detalLenth <= _thresholdLenth)
                return;
            IsDrag = true;
        }
        if (!IsOpenDrag)
            return;
        Tell(static listener => listener.OnDrag());
        TouchDragCallback.Invoke(way);
    }

    void CountClick(Vector2 place)
    {
        if (IsSameClick(place) && ReferenceEquals(CurTopClickObj, _doubleTop))
            _clickCount++;
        else
            (_clickCount, _pressDownTimeRecord, _doubleClickPos) = (1, Time.UnscaledNow, place);
        _doubleTop = CurTopClickObj;
    }

    void CheckDoubleClick()
    {
        if (!IsOpenDouble || _clickCount < 2 || !IsSameClick(CurrentPressPos))
            return;
        _clickCount = 0;
        Tell(static listener => listener.OnDoubleClick());
        TouchDoubleCallback.Invoke();
    }

    bool IsSameClick(Vector2 place) =>
        Time.UnscaledNow - _pressDownTimeRecord <= DoubleTime && Vector2.Distance(place, _doubleClickPos) <= DoubleReach * _thresholdLenth;

    static void Guard(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
        }
    }

    /// <summary>A press can close others who listen: they don't hear of it any more.</summary>
    sealed class TouchSignal : Signal
    {
        public override void Invoke()
        {
            foreach (var listener in Listeners)
                if (IsHeardBy(listener))
                    Guard(listener);
        }
    }
}
