/*
 * Switches between the normal and the close view, and steers the close one through the animator's
 * float. OnDoubleClick toggles by way of Set, which also locks piece handling and fades the
 * windows. Drag only moves _aim; Update eases the camera towards it until LetGo resets the drag.
 */
namespace Mirevo.Client.Battle;

/// <summary>A double click on the ground brings the camera close to the board, and hides everything around it.</summary>
sealed class BoardZoom(UIBattleMirevoPresenter hand)
{
    const float FadeTime = .5f, FirstAngle = .3f, FollowSpeed = 5;
    const string Around = "Around";

    float _aim;
    Vector2 _lastWay;
    bool _isDragged;
    Tween _fading;

    public bool IsIn { get; private set; }

    static Animator? Camera => BattleCamera.Instance?.CameraAnimator;

    public void OnDoubleClick()
    {
        // IsOpenZoomIn is needed only for going in; the way out stays open without it.
        if ((hand.IsOpenZoomIn || IsIn) && hand.CheckVailEmpleClick())
            Set(!IsIn);
    }

    /// <summary>Up and down leads the camera around the board.</summary>
    public void Drag(Vector2 way)
    {
        if (!IsIn || !hand.CheckVailEmpleClick())
            return;
        _isDragged = true;
        // A drag that turns round drops the aim, which is then read afresh from the camera, so the
        // new direction works at once.
        if (way.Y * _lastWay.Y < 0)
            _aim = 0;
        _lastWay = way;
        if (_aim == 0)
            _aim = Camera?.GetFloat(Around) ?? 0;
        _aim -= way.Y * Time.Delta * UIBattleMirevoPresenter.CAMERA_MOVE_SPEED;
    }

    public void LetGo() => (_isDragged, _aim, _lastWay) = (false, 0, default);

    public void Update()
    {
        // At 0.02 s a frame, each step covers 0.1 of the remaining way; _aim itself is unbounded,
        // so the result is clamped.
        if (_isDragged && Camera is { } camera)
            camera.SetFloat(Around, Math.Clamp(float.Lerp(camera.GetFloat(Around), _aim, Time.Delta * FollowSpeed), 0, 1));
    }

    public void End()
    {
        _fading.Kill();
        if (IsIn && UIBattleMirevoMode.Instance is { CanvasGroup: var windows })
            (windows.Alpha, windows.BlocksHits) = (1, true);
    }

    void Set(bool isIn)
    {
        IsIn = isIn;
        hand.IsOperationChessmanInBattle = hand.IsOperationPressChessman = !isIn;
        UIBattlePlayerPanel.Instance?.PlayerListWindow.SetActive(!isIn);
        UIHeroSelectPanel.Instance?.SetViewActive(!isIn);
        if (Camera is { } camera)
        {
            camera.SetTrigger(isIn ? "IsRoomIn" : "IsRoomOut");
            if (isIn)
                camera.SetFloat(Around, FirstAngle);
        }
        if (UIBattleMirevoMode.Instance is not { CanvasGroup: var windows })
            return;
        // The earlier fade is stopped first, so that two never pull at the same alpha.
        _fading.Kill();
        _fading = Tween.Fade(windows, isIn ? 0 : 1, FadeTime).OnComplete(() => windows.BlocksHits = !isIn);
    }
}
