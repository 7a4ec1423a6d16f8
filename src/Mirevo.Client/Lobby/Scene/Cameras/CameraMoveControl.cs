namespace Mirevo.Client.Lobby;

/// <summary>Lets a finger on a figure tilt the camera around the middle of the world, and two of them or the wheel come closer.</summary>
public class CameraMoveControl : Component
{
    const float TiltPerPixel = .4f, ZoomScale = 2;

    /// <summary>Degrees that the camera may tilt from where it stood.</summary>
    public int maxAngle = 12, minAnale = 5;

    public float minDistance = 2.35f;

    readonly InputInfo _first = new(), _second = new();
    Vector3 _startPlace;
    Quaternion _startRotation;
    float _startTilt, _startDistance, _distance;

    public void ResetCameraInfo()
    {
        (_startPlace, _startRotation, _startTilt) = (Node.Position, Node.Rotation, Node.Angles.X);
        _distance = _startDistance = _startPlace.Length();
    }

    protected override void HookStart() => ResetCameraInfo();

    /// <summary>A camera may be switched off again before it has started.</summary>
    protected override void HookDisable()
    {
        if (_startDistance > 0)
            (Node.Position, Node.Rotation, _distance) = (_startPlace, _startRotation, _startDistance);
    }

    protected override void HookUpdate()
    {
        Tilt();
        Zoom();
    }

    void Tilt()
    {
        Follow(_first, 0);
        if (_first.changePosition == default)
            return;
        var (place, rotation) = (Node.Position, Node.Rotation);
        Node.RotateAround(Vector3.Zero, Node.Right, TiltPerPixel * _first.changePosition.Y);
        var tilt = Node.Angles.X;
        if (tilt < _startTilt - minAnale || tilt > _startTilt + maxAngle)
            (Node.Position, Node.Rotation) = (place, rotation);
    }

    void Zoom()
    {
        var amount = Input.Wheel.Y;
        if (amount != 0 && InputInfo.IsOverControl(Input.Pointer))
            amount = 0; // the wheel moves the list under the pointer
        if (Input.Touches.Count > 1)
        {
            Follow(_second, 1);
            amount = _first.GetDistanceChange(_second);
        }
        if (amount == 0)
            return;
        var distance = Math.Max(minDistance, Math.Min(_startDistance, _distance - amount * ZoomScale));
        Node.Position += Node.Forward * (_distance - distance);
        _distance = distance;
    }

    void Follow(InputInfo finger, int index)
    {
        if (Input.Touches.Count <= index)
        {
            finger.changePosition = default;
            return;
        }
        var touch = Input.Touches[index];
        if (touch.Phase == TouchPhase.Began)
            finger.InputStart(touch.Position);
        finger.InputChange(Get<Camera>(), touch.Position);
        if (touch.Phase == TouchPhase.Ended)
            finger.InputEnd();
    }
}
