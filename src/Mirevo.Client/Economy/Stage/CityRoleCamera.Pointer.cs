namespace Mirevo.Client.Economy;

/// <summary>Pressing figures, holding them, and turning them by dragging sideways.</summary>
public partial class CityRoleCamera
{
    /// <summary>Seconds.</summary>
    const float LongTimeTriggerIntervel = .1f;

    /// <summary>Degrees a figure turns per frame.</summary>
    const float offentSpeed = 10;

    /// <summary>Shorter drags, in pixels, are ignored.</summary>
    const float offentXMin = 2;

    const float Reach = 1_000_000;

    static readonly int _touchable = Layers.Mask("MainScene", "UIChess");

    readonly List<HitResult> _controls = [];

    bool _isOverUIDown, _isOverUIUp = true;
    bool _isLongPress;

    /// <summary>When the current press becomes a long one; −1 for none.</summary>
    double _timePressTrig = -1;

    Vector2 _startMousePosition;

    /// <summary>Raised while a figure is turned, with its <see cref="CBaseObject.InstanceID"/> and the angles.</summary>
    public static readonly Signal<int, Vector3> JoyStickDir = new();

    /// <summary>Whether the pointer is over a control of the interface.</summary>
    public bool IsPointerOverSceneObject() => UISystem.IsPointerOverSceneObject;

    public bool IsPointerOverUIObject(Vector2 screenPosition)
    {
        if (EventSystem.Current == null)
            return false;
        EventSystem.RaycastAll(screenPosition, _controls);
        return _controls.Count > 0;
    }

    /// <summary>Runs after everything else, because a press may just have opened a window over the figure.</summary>
    protected override void HookLateUpdate()
    {
        if (PointerNow() is not { } pointer)
            return;
        foreach (var child in Node.Children)
            if (child.ActiveInTree && child.Get<Camera>() is { } camera)
                Touch(camera, pointer);
    }

    /// <summary>The position to check for figures in this frame.</summary>
    Vector2? PointerNow()
    {
        var pointer = Input.Pointer;
        if (Input.WasPressed(MouseButton.Left))
        {
            (_isOverUIUp, _isLongPress) = (true, false);
            _startMousePosition = default;
            _isOverUIDown = IsOverControls(pointer);
            _timePressTrig = _isOverUIDown ? -1 : Time.Real + LongTimeTriggerIntervel;
            return _isOverUIDown ? null : pointer;
        }
        if (Input.WasReleased(MouseButton.Left))
        {
            _startMousePosition = default;
            _isOverUIUp = IsOverControls(pointer);
            _timePressTrig = -1;
            return pointer;
        }
        if (_timePressTrig < 0 || Time.Real <= _timePressTrig || _isOverUIDown)
            return null;
        _isLongPress = true;
        return pointer;
    }

    bool IsOverControls(Vector2 pointer) => IsPointerOverSceneObject() || IsPointerOverUIObject(pointer);

    void Touch(Camera camera, Vector2 pointer)
    {
        if (Collider.RayCast(camera.Ray(pointer), Reach, _touchable) is not { } hit)
            return;
        if (CBaseObjectDict.Get(hit.Node) is CRoleObjectIDrop { disposed: false } figure)
        {
            if (!_isOverUIUp && !_isOverUIDown)
                Click(figure);
            else if (_isLongPress)
                Turn(figure, _startMousePosition.X - pointer.X);
        }
        _startMousePosition = pointer;
    }

    /// <summary>Called if both press and release were on a figure and not on a control.</summary>
    void Click(CRoleObjectIDrop figure)
    {
        var wasLong = _isLongPress;
        (_isOverUIDown, _isLongPress) = (true, false);
        if (wasLong)
            figure.OnDragClick();
        else
            figure.OnClick();
    }

    static void Turn(CRoleObjectIDrop figure, float way)
    {
        if (MathF.Abs(way) <= offentXMin)
            return;
        var angles = new Vector3(0, way > 0 ? offentSpeed : -offentSpeed, 0);
        JoyStickDir.Invoke(figure.InstanceID, angles);
        figure.OnDrag(angles);
    }
}
