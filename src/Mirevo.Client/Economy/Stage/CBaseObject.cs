namespace Mirevo.Client.Economy;

/// <summary>A figure outside battles: in the lobby, on a podium or in a window. Owns its model.</summary>
public class CBaseObject : IDisposable
{
    protected const string SceneLayer = "MainScene";
    protected const string WindowLayer = "UIChess";

    const float DefaultHeight = 2.5f;

    /// <summary>Minimum height above the ground, so that the feet don't sink in.</summary>
    const float LowestStep = .06f;

    static int _lastId;

    public bool disposed;

    protected Node? MainObject;
    protected ActorModelBinder? actorModelBinder;
    protected RoleEntityPerformer? roleEntityPerformer;
    protected Renderer[] renderer = [];
    protected Vector3 defaultScalc = Vector3.One;
    protected uint audioHandle;

    protected CBaseObject() { }

    /// <param name="joinDic">Registers it, so that it can be pressed.</param>
    /// <param name="rolePath">Key of the model.</param>
    public CBaseObject(bool joinDic, string rolePath, Node parent) => OnModelLoadDone(joinDic, rolePath, parent);

    /// <summary>Key of its model; empty for none.</summary>
    public string RolePath { get; protected set; } = "";

    /// <summary>Unique for each model shown.</summary>
    public int InstanceID { get; private set; }

    public Animator? RoleAnimator { get; private set; }

    public Node? Transform => MainObject;

    public string Name
    {
        get => MainObject?.Name ?? "";
        set
        {
            if (MainObject != null)
                MainObject.Name = value;
        }
    }

    /// <summary>Shows a model. Does nothing if it is already shown.</summary>
    public virtual void OnModelLoadDone(bool joinDic, string rolePath, Node parent)
    {
        if (string.IsNullOrEmpty(rolePath) || rolePath == RolePath)
            return;
        if (EngineResLoader.LoadAsset(rolePath, parent) is not { } model)
        {
            TellMissing(rolePath);
            return;
        }
        Take(model, rolePath);
        InitializeComponent();
        if (joinDic)
            CBaseObjectDict.Add(model, this);
    }

    /// <summary>Sets the model's pose and makes it respond to presses.</summary>
    public virtual void InitializeComponent()
    {
        disposed = false;
        if (MainObject is not { IsDestroyed: false } model)
            return;
        actorModelBinder = model.GetOrAdd<ActorModelBinder>();
        roleEntityPerformer = model.Get<RoleEntityPerformer>();
        OnBonePicLoadDone();
        var collider = model.GetOrAdd<CapsuleCollider>();
        (collider.Center, collider.Radius, collider.Height) = (new Vector3(0, .5f, 0), .5f, ColliderHeight());
        renderer = [.. model.GetAllBelow<Renderer>(includeInactive: true)];
        RoleAnimator = model.GetBelow<Animator>(includeInactive: true);
        InstanceID = ++_lastId;
    }

    /// <summary>Applies the pose for presentation.</summary>
    public virtual void OnBonePicLoadDone()
    {
        if (MainObject is not { IsDestroyed: false } model)
            return;
        if (roleEntityPerformer?.Config is { } config)
        {
            if (config.ShowInPicSet)
                model.LocalScale = config.GetPicShowLvlConfig(roleEntityPerformer.TemplateLvl);
            model.Angles = config.ShowInPicSet ? config.Vector3Rat : new Vector3(0, -180, 0);
            model.LocalPosition += config.OffXYZ with { Y = Math.Max(config.OffXYZ.Y, LowestStep) };
        }
        model.SetLayer(SceneLayer);
    }

    public virtual void DestroyComponent() { }

    public virtual void StopAudioHandle()
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.StopSound(audioHandle);
    }

    public void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        if (MainObject != null)
            CBaseObjectDict.Remove(MainObject);
        StopAudioHandle();
        DestroyComponent();
        MainObject.DestroyNow();
        MainObject = null;
        GC.SuppressFinalize(this);
    }

    public void SetLayer(string layer) => MainObject.SetLayer(layer);

    public void SetColliderLayer(int layer)
    {
        if (MainObject != null)
            MainObject.Layer = layer;
    }

    public void OnRotateY(float y)
    {
        if (MainObject != null)
            MainObject.Angles = new Vector3(0, y, 0);
    }

    /// <summary>Ignores implausible values.</summary>
    /// <inheritdoc cref="SetTrueScale"/>
    public void SetScale(float scale, float scaleX = 0, float scaleY = 0, float scaleZ = 0)
    {
        if (scale is >= .001f and <= 10)
            SetTrueScale(scale, scaleX, scaleY, scaleZ);
    }

    /// <param name="scale">Scale for all axes without a value of their own.</param>
    public void SetTrueScale(float scale, float scaleX = 0, float scaleY = 0, float scaleZ = 0)
    {
        if (MainObject != null)
            MainObject.LocalScale = defaultScalc * (scaleX == 0 ? new Vector3(scale) : new Vector3(scaleX, scaleY, scaleZ));
    }

    /// <summary>Height of the name plate above the feet.</summary>
    public float? HeightOfHud() =>
        MainObject is { } model && actorModelBinder?.HudNode is { } hud ? Vector3.Distance(model.Position, hud.Position) : null;

    protected virtual float ColliderHeight() => HeightOfHud() ?? DefaultHeight;

    protected void Take(Node model, string rolePath)
    {
        (MainObject, RolePath) = (model, rolePath);
        model.Angles = new Vector3(0, 180, 0);
    }

    protected static void TellMissing(string rolePath) => Log.Error("加载模型出错 模型路径：  " + rolePath);
}
