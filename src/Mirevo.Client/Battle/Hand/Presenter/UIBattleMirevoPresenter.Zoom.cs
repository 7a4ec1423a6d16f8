/*
 * Switches between the normal view and a close one, and lets drags swing the close camera. A
 * double click reaches SetZoom, which triggers the animator, switches piece handling and fades the
 * windows. Drags only shift the target in _aroundSetValue; MoveZoom then eases the animator's
 * value toward it.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    /// <summary>How far the camera goes around for each pixel and second.</summary>
    public const float CAMERA_MOVE_SPEED = .15f;

    const float FadeTime = .5f, FirstAngle = .3f, FollowSpeed = 5;
    const string Around = "Around";

    /// <summary>A double click on the ground brings the camera closer.</summary>
    [NotAuthored] public bool IsOpenZoomIn = true;

    float _aroundSetValue;
    Vector2 _lastMoveDelta;
    bool _isDragCamera;
    Tween _hideUITween;

    /// <summary>The camera is close to the board, and everything around it hidden.</summary>
    public bool IsZoomIn { get; private set; }

    public void SetZoomActive(bool value) => IsOpenZoomIn = value;

    public void OnDoubleClick()
    {
        AutoMoveChessman();
        // IsZoomIn is asked too, so that the way out stays open when the setting is switched off
        // meanwhile.
        if ((IsOpenZoomIn || IsZoomIn) && CheckVailEmpleClick())
            SetZoom(!IsZoomIn);
    }

    /// <summary>Up and down leads the camera around the board.</summary>
    public void OnTouchDrag(Vector2 moveDelta)
    {
        if (!IsZoomIn || !CheckVailEmpleClick())
            return;
        _isDragCamera = true;
        // Turning back drops the target, and zero makes the next step read it from the camera. A
        // target that ran on to 1.4 while the camera stopped at 1 would otherwise delay the
        // return.
        if (moveDelta.Y * _lastMoveDelta.Y < 0)
            _aroundSetValue = 0;
        _lastMoveDelta = moveDelta;
        if (_aroundSetValue == 0)
            _aroundSetValue = BattleCamera.Instance?.CameraAnimator?.GetFloat(Around) ?? 0;
        // 100 pixels in a frame of 0.02 s shift the target by 100 * 0.02 * 0.15 = 0.3.
        _aroundSetValue -= moveDelta.Y * Time.Delta * CAMERA_MOVE_SPEED;
    }

    void MoveZoom()
    {
        if (!_isDragCamera || BattleCamera.Instance?.CameraAnimator is not { } camera)
            return;
        // A frame of 0.02 s covers a tenth of the gap. Only the result is clamped, not the target.
        var around = float.Lerp(camera.GetFloat(Around), _aroundSetValue, Time.Delta * FollowSpeed);
        camera.SetFloat(Around, Math.Clamp(around, 0, 1));
    }

    void SetZoom(bool isIn)
    {
        IsZoomIn = isIn;
        IsOperationChessmanInBattle = IsOperationPressChessman = !isIn;
        UIBattlePlayerPanel.Instance?.PlayerListWindow.SetActive(!isIn);
        UIHeroSelectPanel.Instance?.SetViewActive(!isIn);
        if (BattleCamera.Instance?.CameraAnimator is { } camera)
        {
            camera.SetTrigger(isIn ? "IsRoomIn" : "IsRoomOut");
            if (isIn)
                camera.SetFloat(Around, FirstAngle);
        }
        if (UIBattleMirevoMode.Instance is not { CanvasGroup: var windows })
            return;
        // Otherwise a quick second switch would leave two fades pulling at the same alpha.
        _hideUITween.Kill();
        // Hits change when the fade ends: vanishing windows still block presses, returning ones
        // don't until fully visible.
        _hideUITween = Tween.Fade(windows, isIn ? 0 : 1, FadeTime).OnComplete(() => windows.BlocksHits = !isIn);
    }

    void LeaveZoom()
    {
        // Restores the windows at once; the camera and IsZoomIn stay as they are.
        _hideUITween.Kill();
        if (IsZoomIn && UIBattleMirevoMode.Instance is { CanvasGroup: var windows })
            (windows.Alpha, windows.BlocksHits) = (1, true);
    }
}
