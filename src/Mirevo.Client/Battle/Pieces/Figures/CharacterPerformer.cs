namespace Mirevo.Client.Battle;

/// <summary>Moves and colours the figure of a piece as the fight asks for it.</summary>
public class CharacterPerformer : Component
{
    const string LandingSound = "Sound/UI:chessmove", LandingKey = "jump_down";

    public static readonly NameHash IDLE_ANIM_ID = "idle", JUMP_ANIM_ID = "jump", RUN_ANIM_ID = "run", DEATH_ANIM_ID = "death",
        VICTORY_ANIM_ID = "victory", DIZZY_ANIM_ID = "dizzy", CATCH_ANIM_ID = "catch", EXCITE_ANIM_ID = "excite", BORN_ANIM_ID = "born",
        ATTACK0_SPEED_ID = "attack01_speed", ATTACK1_SPEED_ID = "attack02_speed";

    public static readonly NameHash[] SKILL_ANIM_ID_ARRAY = ["skill01", "skill02", "skill03", "skill04", "skill05"],
        ATTACK_ANIM_ID_ARRAY = ["attack01", "attack02", "attack03", "attack04", "attack05"];

    /// <summary>All that can be seen now.</summary>
    internal static readonly List<CharacterPerformer> Standing = [];

    /// <summary>What of the piece has been applied.</summary>
    [NotAuthored] public byte actionVersion, shaderIdVersion, showStateVersion, animPauseVersion, attackCDVersion;

    public Action? deadAction;

    Animator? _animator;
    Node? _body;
    AnimationId.Action _currentAction;
    float _attackClipLength;
    RmmChangeShader? _changedShader;
    RendererMaterialCtrl? _renderCtrl;

    public enum ShaderUsedType { SCENE, ALPHA, UI }

    public Animator? animator => _animator;

    public void SetAction(AnimationId.Action action)
    {
        if (_animator == null || !Leave(action))
            return;
        if (action == AnimationId.Action.BORN && PoolResProcessor.s_currentResKeyIndex != 0)
            action = AnimationId.Action.IDLE;
        _currentAction = action;
        switch (action)
        {
            case AnimationId.Action.MOVE: _animator.SetBool(RUN_ANIM_ID, true); break;
            case AnimationId.Action.JUMP: Hold(JUMP_ANIM_ID); break;
            case AnimationId.Action.SKILL_1: Play(SKILL_ANIM_ID_ARRAY[0]); break;
            case AnimationId.Action.SKILL_2: Hold(SKILL_ANIM_ID_ARRAY[1]); break;
            case AnimationId.Action.SKILL_3: Play(SKILL_ANIM_ID_ARRAY[2]); break;
            case AnimationId.Action.ATTACK_1: Play(ATTACK_ANIM_ID_ARRAY[0]); break;
            case AnimationId.Action.ATTACK_2: Play(ATTACK_ANIM_ID_ARRAY[1]); break;
            case AnimationId.Action.DIZZY: Hold(DIZZY_ANIM_ID); break;
            case AnimationId.Action.VICTORY: Hold(VICTORY_ANIM_ID); break;
            case AnimationId.Action.BORN: Play(BORN_ANIM_ID); break;
            case AnimationId.Action.DEAD:
                Play(DEATH_ANIM_ID);
                deadAction?.Invoke();
                break;
        }
    }

    /// <param name="atkcd">Seconds between two strikes: a strike lasts as long, unless its movement has a least speed.</param>
    public void SetAttackCD(float atkcd)
    {
        if (_animator == null || !(atkcd > 0))
            return;
        _animator.SetFloat(ATTACK0_SPEED_ID, _attackClipLength / atkcd);
        _animator.SetFloat(ATTACK1_SPEED_ID, _attackClipLength / atkcd);
    }

    /// <summary>Turns only what one sees: what the fight sends off from the figure keeps its true direction.</summary>
    public void Show(Quaternion turn)
    {
        if (_body is { IsDestroyed: false })
            _body.Rotation = turn;
    }

    public void SetShader(string shaderName)
    {
        ResetShader();
        _changedShader = ObjectPool<RmmChangeShader>.DefaultAlloc();
        (_changedShader.ShaderName, _changedShader.ShaderSuffix) = (shaderName, "");
        GetMaterialContrl()?.AddModify(_changedShader);
    }

    public void ResetShader()
    {
        if (_changedShader == null)
            return;
        GetMaterialContrl()?.RmvModify(_changedShader);
        ObjectPool<RmmChangeShader>.DefaultRecycle(_changedShader);
        _changedShader = null;
    }

    public RendererMaterialCtrl? GetMaterialContrl() => _renderCtrl ??= Get<RoleEntityPerformer>()?.Rmc;

    /// <summary>Called by the animations of the figure.</summary>
    public void OnAnimationAction(string key)
    {
        if (Node.Layer == Layers.UI)
            return;
        var isLanding = key == LandingKey;
        if (isLanding)
            AudioManager.Instance?.PlaySound(LandingSound, 1, AudioGroupType.Effect);
        World.Default?.Get<PerformerAnimationKeySystem>()?.keyAnims.Add(new(isLanding ? 1 : 0, Node.Position));
    }

    protected override void HookWake()
    {
        _animator = Get<Animator>();
        _body = Node.GetBelow<SkinRenderer>(includeInactive: true)?.Node;
        _attackClipLength = _animator?.Clips.FirstOrDefault(clip => clip.Name.Contains("attack"))?.Length ?? 0;
    }

    /// <summary>Also each time the figure comes out of its pool.</summary>
    protected override void HookEnable()
    {
        Standing.Add(this);
        ResetShader();
        GetMaterialContrl()?.CheckTmpModify();
        GetMaterialContrl()?.ClearModify();
        if (_body != null)
            _body.LocalRotation = Quaternion.Identity;
        if (_body?.Get<SkinRenderer>() is { } figure)
            figure.OutlineColor = null; // of the side for which it fought before
        _currentAction = AnimationId.Action.IDLE;
        actionVersion = shaderIdVersion = showStateVersion = animPauseVersion = attackCDVersion = 0;
        if (_animator != null)
            _animator.Speed = 1;
    }

    protected override void HookDisable() => Standing.Remove(this);

    /// <summary>False if the present action goes on. The second skill can be cast while walking.</summary>
    bool Leave(AnimationId.Action next)
    {
        switch (_currentAction)
        {
            case AnimationId.Action.MOVE: Clear(RUN_ANIM_ID); break;
            case AnimationId.Action.JUMP: Clear(JUMP_ANIM_ID); break;
            case AnimationId.Action.DIZZY: Clear(DIZZY_ANIM_ID); break;
            case AnimationId.Action.CATCH: Clear(CATCH_ANIM_ID); break;
            case AnimationId.Action.VICTORY: Clear(VICTORY_ANIM_ID); break;
            case AnimationId.Action.EXCITE: Clear(EXCITE_ANIM_ID); break;
            case AnimationId.Action.SKILL_2 when next == AnimationId.Action.JUMP: return false;
            case AnimationId.Action.SKILL_2 when next != AnimationId.Action.MOVE: Clear(SKILL_ANIM_ID_ARRAY[1]); break;
        }
        return true;
    }

    void Clear(NameHash flag) => _animator!.SetBool(flag, false);

    void Play(NameHash state)
    {
        if (_animator!.HasState(state))
            _animator.Play(state);
    }

    void Hold(NameHash state)
    {
        _animator!.SetBool(state, true);
        Play(state);
    }
}
