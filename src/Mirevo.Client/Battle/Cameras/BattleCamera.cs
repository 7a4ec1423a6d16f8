namespace Mirevo.Client.Battle;

/// <summary>Shows the board of the player being watched.</summary>
[ResourceConfig("Common/Templates/BattleCamera")]
[AutoCreateSingleton]
public class BattleCamera : TemplateSingleton<BattleCamera>, IHudCamera, IEventHandler<PlayerSwitchEvent>
{
    /// <summary>Height by width of a usual screen.</summary>
    const float UsualShape = .5625f;

    static readonly NameHash _idle = "Idle", _isReady = "IsReady";

    public Camera Cam;

    /// <summary>Between the board, over which this node stands, and the camera.</summary>
    public Node ShakePoint;

    /// <summary>Comes closer while the player builds.</summary>
    [NotAuthored] public Animator? CameraAnimator;

    /// <summary>Degrees from top to bottom on a usual screen.</summary>
    [Authored] float _cameraFieldViewSize = 30;

    /// <summary>How much more higher screens see; 0 keeps the width of what is seen.</summary>
    [Authored] float _orthograghicSizeRatio = 1;

    bool _isOpenAutoZoomIn;
    object? _playerSwitchHanlder;
    uint _seenPlace;

    public Node CameraTrans => Cam.Node;

    /// <summary>Begins to follow the player being watched.</summary>
    public void Install() => _playerSwitchHanlder ??= BattleLogicHelper.AddMonitor(this);

    /// <summary>The ground under a pixel, counted from the bottom left.</summary>
    public Vector3 GroundAt(Vector2 pixel)
    {
        var ray = Cam.Ray(pixel);
        return ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y);
    }

    public void SetCameraOrthograghicSize()
    {
        var shape = Math.Max(1, (float)Screen.Height / Screen.Width / UsualShape);
        Cam.ViewAngle = (shape + (shape - 1) * _orthograghicSizeRatio) * _cameraFieldViewSize;
    }

    /// <param name="value">The player wants the camera to stay where it is.</param>
    public void OnSetOpenAutoZoomIn(bool value) => _isOpenAutoZoomIn = !value;

    public void SetAutoZoomInState()
    {
        if (CameraAnimator is { Node.ActiveInTree: true } animator)
            animator.SetBool(_isReady,
                _isOpenAutoZoomIn && BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION });
    }

    public void OnProcess(ref PlayerSwitchEvent e)
    {
        if (e.IsLock && BattleLogicHelper.LockPlayer?.battleAreaLogic is { } area)
            Node.Position = area.AreaOffsetPos;
    }

    protected override void Initialize()
    {
        base.Initialize();
        Cam.Get<CustomPostProcess>()?.Enabled = false; // costs a picture as long as it is on
        CameraAnimator = Get<Animator>();
        Utility.ResetTransfrom(Node, Node.Parent);
        CameraAnimator?.Play(_idle);
        HudManager.CameraNode = CameraTrans;
        _isOpenAutoZoomIn = !GameSettings.Instance.AutoScreenZoomIn;
        When(GameSettings.Instance.AutoScreenZoomInChangeCallback, OnSetOpenAutoZoomIn);
        Follow(ScreenOrientationMonitor.Instance.OrientationChangeCallback, SetCameraOrthograghicSize);
    }

    protected override void Uninitialize()
    {
        HudManager.CameraNode = null;
        BattleLogicHelper.RemoveMonitor(_playerSwitchHanlder);
        _playerSwitchHanlder = null;
        base.Uninitialize();
    }

    protected override void HookLateUpdate()
    {
        if (BattleWorld.instance == null)
            return;
        if (CameraTrans.Version != _seenPlace)
        {
            _seenPlace = CameraTrans.Version;
            HudManager.RefreshHudDir();
        }
        SetAutoZoomInState();
        SetCameraOrthograghicSize();
    }
}
