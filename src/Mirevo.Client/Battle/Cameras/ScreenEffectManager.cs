namespace Mirevo.Client.Battle;

/// <summary>
/// Full-screen effects during battles: effects in front of a camera, post effects, and screen shake. The player can
/// turn off effects and shake.
/// </summary>
[AutoCreateSingleton]
public partial class ScreenEffectManager : ComponentSingleton<ScreenEffectManager>
{
    /// <summary>Height divided by width of the screens the effects were made for.</summary>
    const float DesignShape = .5625f;

    public readonly float SceneToUIRatio = 1;

    readonly Dictionary<string, ScreenEffectInfo> _screenEffectDict = [];

    /// <summary>Effects that end on their own.</summary>
    readonly List<ScreenEffectInfo> _waitScreenEffects = [];

    bool _isOpenScreenShake = true;
    Tween _shakeTween;

    /// <summary>They follow the two cameras and are the parents of the effects.</summary>
    public Node ScreenFxPoint_UI { get; private set; } = null!;
    public Node ScreenFxPoint_Scene { get; private set; } = null!;

    public override void Initialize()
    {
        ScreenFxPoint_UI = new Node(nameof(ScreenFxPoint_UI), Node);
        ScreenFxPoint_Scene = new Node(nameof(ScreenFxPoint_Scene), Node);
        var settings = GameSettings.Instance;
        SetScreenShakeActive(settings.ScreenShakeClickOn);
        SetScreenEffectActive(settings.ScreenEffectClickOn);
        When(settings.ScreenShakeChangeCallback, SetScreenShakeActive);
        When(settings.ScreenEffectChangeCallback, SetScreenEffectActive);
    }

    public override void Uninitialize()
    {
        ClearScreenEffect();
    }

    /// <summary>Does nothing if the effect is already shown.</summary>
    /// <param name="path">Resource key of a template.</param>
    /// <param name="duration">In seconds. 0 keeps it until it is removed.</param>
    public void AddScreenEffect(string path, EScreenCameraType cameraTp, float duration)
    {
        if (CheckScreenEffect(path))
            return;
        var (point, layer) = cameraTp == EScreenCameraType.UI ? (ScreenFxPoint_UI, Layers.UI) : (ScreenFxPoint_Scene, Layers.Default);
        var effect = SceneObjectPoolMgr.Alloc(path, point);
        effect?.SetLayer(layer, withDescendants: true);
        if (cameraTp == EScreenCameraType.UI && UISystem.HasInstance && effect?.Get<Canvas>() is { } page)
            page.Camera = UISystem.Instance.Camera_; // as of any window
        var info = new ScreenEffectInfo { EffectObj = effect, CameraType = cameraTp, Duration = duration, Path = path };
        _screenEffectDict.Add(path, info);
        if (duration > 0)
            _waitScreenEffects.Add(info);
    }

    public void RemoveScreenEffect(string path)
    {
        if (!_screenEffectDict.Remove(path, out var info))
            return;
        _waitScreenEffects.Remove(info);
        SceneObjectPoolMgr.Recycle(info.EffectObj);
    }

    public bool CheckScreenEffect(string path) => _screenEffectDict.ContainsKey(path);

    public void ClearScreenEffect()
    {
        foreach (var info in _screenEffectDict.Values)
            SceneObjectPoolMgr.Recycle(info.EffectObj);
        _screenEffectDict.Clear();
        _waitScreenEffects.Clear();
    }

    public void ClearAll()
    {
        ClearPostTreatmentEffect();
        ClearScreenEffect();
    }

    /// <summary>Shakes the battle's camera.</summary>
    /// <param name="strength">Distance in world units.</param>
    /// <param name="vibrato">Swings per second.</param>
    /// <param name="randomness">Degrees, 0 to 180.</param>
    public void DoShakeScreen(float duration, float strength, int vibrato, float randomness)
    {
        if (!_isOpenScreenShake || !BattleCamera.HasInstance)
            return;
        StopShaking();
        _shakeTween = Tween.Shake(BattleCamera.Instance.ShakePoint, duration, new Vector3(strength), vibrato, randomness);
    }

    public void SetScreenShakeActive(bool value)
    {
        StopShaking();
        _isOpenScreenShake = value;
    }

    public void SetScreenEffectActive(bool value)
    {
        ScreenFxPoint_UI.SetActive(value);
        ScreenFxPoint_Scene.SetActive(value);
    }

    protected override void HookLateUpdate()
    {
        if (BattleCamera.HasInstance)
            Follow(ScreenFxPoint_Scene, BattleCamera.Instance.Cam, 1);
        if (UISystem.HasInstance)
            Follow(ScreenFxPoint_UI, UISystem.Instance.Camera_, SceneToUIRatio);
        for (var i = _waitScreenEffects.Count - 1; i >= 0; i--)
            if ((_waitScreenEffects[i].CurTime += Time.Delta) > _waitScreenEffects[i].Duration)
                RemoveScreenEffect(_waitScreenEffects[i].Path);
    }

    /// <summary>Enlarges effects on screens that are taller or wider than they were made for.</summary>
    static void Follow(Node point, Camera camera, float size)
    {
        (point.Position, point.Rotation) = (camera.Node.Position, camera.Node.Rotation);
        var shape = Screen.Height / (float)Screen.Width / DesignShape;
        point.LocalScale = new Vector3(shape > 1 ? size : size / shape, shape > 1 ? shape * size : size, size);
    }

    /// <summary>Completes the tween, so the camera ends up in its normal position.</summary>
    void StopShaking() => _shakeTween.Kill(complete: true);
}
