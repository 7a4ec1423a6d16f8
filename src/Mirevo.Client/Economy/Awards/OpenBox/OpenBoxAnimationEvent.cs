namespace Mirevo.Client.Economy;

/// <summary>
/// Effects and sounds of a chest that opens on the stage. Its clips call the methods; other kinds of chest derive from it.
/// </summary>
public class OpenBoxAnimationEvent : Component
{
    const string Effects = "Effect/Templates/UI:ui_fx_baoxiang_", Sounds = "Sound/UI:";

    /// <summary>The effects are made for windows, where a unit is a hundred times smaller.</summary>
    const float EffectScale = .01f, Middle = .35f;

    static readonly NameHash _openBox = "OpenBox";

    /// <summary>The chest is open, and what comes next can be shown.</summary>
    public static readonly Signal PlaySwitchoverEffectAct = new();

    /// <summary>The chest is about to burst.</summary>
    public static readonly Signal<OpenBoxAnimationEvent> PlayOpenBoxWobbleCameraAct = new();

    /// <summary>Of the best thing inside, which colours the light.</summary>
    public static int Qulity { get; set; }

    Node? _downEffect;

    /// <summary>Effect and sound of its arrival.</summary>
    protected virtual (string Effect, string Sound) Arrival => ("luoxia_cheng", "XY_Born");

    /// <summary>Effect and sound of its end. The quality follows.</summary>
    protected virtual (string Effect, string Sound) Burst => ("niao_zha_", "XY_Exposure_1");

    public virtual void AddDownBoxEffect()
    {
        _downEffect = Add(Arrival.Effect);
        Play(Arrival.Sound);
    }

    /// <summary>It shakes: something wants to come out.</summary>
    public virtual void AddWobbleEffect()
    {
        Add("niao_huang_Bone001_" + Qulity, "Bone001");
        Add("niao_huang_Bone002_cheng", "Bone002");
        Play("XY_Shake");
        Play("XY_Star_Shake");
    }

    /// <summary>Its lock glitters.</summary>
    public void AddTwinkleEffect()
    {
        Add("niao_huang_Bone003_cheng", "Bone003");
        Play("XY_Star_Blink");
    }

    public void CameraMove() => PlayOpenBoxWobbleCameraAct.Invoke(this);

    public void PlayOpenBoxEffect()
    {
        Remove(ref _downEffect);
        Add(Burst.Effect + Qulity);
        Play(Burst.Sound);
    }

    public void PlaySwitchoverEffect()
    {
        Get<Animator>()?.SetBool(_openBox, false);
        PlaySwitchoverEffectAct.Invoke();
    }

    /// <summary>Whoever takes the chest away gives back its effects, too.</summary>
    protected override void HookDisable() => _downEffect = null;

    protected static void Play(string sound) => AudioManager.PlayEffect(Sounds + sound);

    protected static void Remove(ref Node? effect) => SceneObjectPoolMgr.Recycle(ref effect);

    /// <param name="bone">Empty for the whole chest.</param>
    protected Node? Add(string effect, string bone = "")
    {
        var place = bone == "" ? Node : ActorModelBinder.RecursivelyFindNode(Node, bone) ?? Node;
        if (SceneObjectPoolMgr.Alloc(Effects + effect, place) is not { } light)
            return null;
        var lifted = Math.Max(place.Position.Y, Node.Position.Y + Middle); // some bones lie on the floor
        (light.Position, light.LocalScale) = (place.Position with { Y = lifted }, new Vector3(EffectScale));
        light.SetLayer(Node.Layer);
        return light;
    }
}
