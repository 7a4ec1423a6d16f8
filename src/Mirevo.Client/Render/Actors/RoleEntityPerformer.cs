/*
 * Ties a figure's node to its config, attachment points, materials and animator, and decides which
 * movement plays. DoInit gathers these parts at waking and again in OnInitialize, which then
 * resets the figure and starts its idle movement. PlayAnim looks a movement up in AnimInfo, weighs
 * its priority against the current one through TryStopCurAnim, and records id, priority and
 * looping in fields that the stopping methods read or reset. Scales come from the config of a star
 * level, or from the default one.
 */
namespace Mirevo.Client.Render;

/// <summary>A figure of a piece or a player: what belongs to it, its attachment points and its movements.</summary>
public class RoleEntityPerformer : EntityPerformer
{
    const string BodyShaders = "Character/Character_", PlainShader = "Unlit/Texture";
    const int NoAnim = -1;
    const float FadeTime = .2f;

    public static readonly NameHash RUN_ANIM_ID = "run", JUMP_ANIM_ID = "jump", DEATH_ANIM_ID = "death", VICTORY_ANIM_ID = "victory";

    public ActorConfigData? Config;
    public ActorModelBinder? Actor;
    public Animator? RoleAnimator;

    ActorLvlConfig? _lvlConfig;
    /// <summary>
    /// While this is NoAnim, the priority below is not consulted and any known movement may start.
    /// </summary>
    NameHash _curAnimId = NoAnim;
    bool _curAnimLoop;
    int _curAnimPriority;

    public RoleAnimInfo AnimInfo { get; private set; } = RoleAnimInfo.Get((AnimatorGraph?)null);

    /// <summary>Changes how the figure is drawn.</summary>
    public RendererMaterialCtrl Rmc { get; } = new();

    /// <summary>The star level that the model was made for; 0 if its name tells none.</summary>
    public int TemplateLvl => ActorConfigData.GetLvlBySceneObjectName(Node.Name);

    /// <summary>
    /// Chosen on first reading by the level in the model's name, unless OnInitialize has already
    /// stored the config for level 0, which is the last entry.
    /// </summary>
    public ActorLvlConfig LvlConfig => _lvlConfig ??= Config?.GetLvlConfig(TemplateLvl) ?? ActorLvlConfig.Default;

    public override float SceneScale => LvlConfig.SceneScale;

    /// <summary>
    /// Takes the first star level whatever the model is; a missing config, an empty array or an
    /// empty first entry gives the default scale.
    /// </summary>
    public override float BaseSceneScale => Config is { LvlConfig: [{ } first, ..] } ? first.SceneScale : ActorLvlConfig.Default.SceneScale;

    /// <summary>Null if the figure lacks the point.</summary>
    public static Node? GetAttachNode(Node? node, EffectAttachPos attachPos)
    {
        if (node == null || attachPos == EffectAttachPos.Foot)
            return node;
        var binder = node.Get<ActorModelBinder>();
        return attachPos switch
        {
            EffectAttachPos.Body => Find(binder?.BodyNode, ActorModelBinder.BodyNodePath),
            EffectAttachPos.Hud => Find(binder?.HudNode, ActorModelBinder.HudNodePath),
            EffectAttachPos.Head => Find(binder?.HeadNode, ActorModelBinder.HeadNodePath),
            EffectAttachPos.Hand1 => Find(binder?.HandNode1, ActorModelBinder.HandNode1Path),
            EffectAttachPos.Hand2 => Find(binder?.HandNode2, ActorModelBinder.HandNode2Path),
            EffectAttachPos.Weapon1 => Find(binder?.WeaponNode1, ActorModelBinder.WeaponAttachNode1Path),
            EffectAttachPos.Weapon2 => Find(binder?.WeaponNode2, ActorModelBinder.WeaponAttachNode2Path),
            EffectAttachPos.WeaponEft1 => Find(binder?.WeaponEftNode1, ActorModelBinder.WeaponEftNode1Path),
            EffectAttachPos.WeaponEft2 => Find(binder?.WeaponEftNode2, ActorModelBinder.WeaponEftNode2Path),
            _ => null,
        };

        // With a binder its field is final, even when null; without one the tree is searched for
        // the same name.
        Node? Find(Node? bound, string name) => binder != null ? bound : ActorModelBinder.RecursivelyFindNode(node, name);
    }

    /// <summary>Sizes the figure for a star level.</summary>
    public void ComputeCurrentScale(int level) =>
        Node.LocalScale = new Vector3((Config?.GetLvlConfig(level) ?? ActorLvlConfig.Default).SceneScale);

    public void SetQulityLevel(int level) => QualityLevel = level;

    /// <summary>Does nothing while something more important is playing.</summary>
    /// <param name="duration">Seconds that it should take; 0 for its own length.</param>
    /// <param name="curTime">Seconds after its beginning.</param>
    public void PlayAnim(NameHash animId, int priority, float duration, float curTime)
    {
        // A movement that the graph lacks is ignored, and the current one goes on.
        if (RoleAnimator == null || AnimInfo[animId] is not { } state)
            return;
        if (animId == _curAnimId)
        {
            // Repeating a movement can raise its priority but not lower it, so a weaker request
            // doesn't make it easier to interrupt.
            _curAnimPriority = Math.Max(_curAnimPriority, priority);
            if (_curAnimLoop)
                return;
            SetLength(state, duration);
            RoleAnimator.CrossFade(animId, FadeTime, state.ClipLength > 0 ? curTime / state.ClipLength : 0);
            return;
        }
        if (!TryStopCurAnim(priority))
            return;
        (_curAnimId, _curAnimPriority, _curAnimLoop) = (animId, priority, state.IsLoop);
        // A loop takes neither duration nor start time. It is held by a bool parameter named like
        // the state, which ForgetCurAnim switches off again.
        if (state.IsLoop)
        {
            RoleAnimator.Play(animId);
            RoleAnimator.SetBool(animId, true);
            return;
        }
        SetLength(state, duration);
        // The start is a share of the time the movement will really take: a clip of 1 second
        // stretched to 2, entered at 0.5 seconds, begins at 0.25.
        var length = duration > 0 ? duration : state.ClipLength;
        RoleAnimator.Play(animId, length > 0 ? curTime / length : 0);
    }

    /// <summary>Does nothing if something else is playing by now.</summary>
    public void StopAnim(NameHash animId)
    {
        if (animId == _curAnimId)
            StopCurAnim();
    }

    public void StopCurAnim()
    {
        ForgetCurAnim();
        RoleAnimator?.Play(NameHash.First);
    }

    /// <summary>How much of an animation has been played; 0 if it is not playing.</summary>
    public float GetAnimNormalizedTime(string animName) =>
        RoleAnimator?.Present is { } present && present.Name == (NameHash)animName ? present.Time : 0;

    public void RefreshAreaResultState() { }

    public void RefreshHudState() { }

    public override void OnInitialize()
    {
        // Has to come first, since the animator and AnimInfo that PlayAnim needs are set there.
        DoInit();
        Rmc.ClearModify();
        if (Config != null)
            _lvlConfig = Config.GetLvlConfig(0);
        // Called directly because the setter of QualityLevel reacts to changes alone, and a figure
        // initialized again may have the same level as before.
        OnQualityLevelChange();
        // Without this, an idle movement remembered from earlier would count as a repetition, and
        // PlayAnim would return without starting the loop.
        _curAnimId = NoAnim;
        if (RoleAnimator == null)
            return;
        // Puts the animator into its first state, where it stays if the graph has no idle
        // movement.
        RoleAnimator.Play(NameHash.First);
        RoleAnimator.Speed = 1;
        PlayAnim(BattleConfig.Instance.ChessmanAnimCfg.IdleAnimName, 0, 0, 0);
    }

    public override void OnUninitialize()
    {
        if (RoleAnimator != null)
            RoleAnimator.Speed = 1;
        Rmc.ClearModify();
        Rmc.Uninit();
        PlayAnim("idle", 0, 0, 0);
    }

    protected override void HookWake() => DoInit();

    /// <summary>
    /// Runs more than once for a figure, so it must bear repetition: an existing binder is reused,
    /// an animator already assigned is kept, and AnimInfo comes from the shared table of its graph.
    /// </summary>
    void DoInit()
    {
        Actor = Node.GetOrAdd<ActorModelBinder>();
        if (RoleAnimator == null)
            RoleAnimator = Get<Animator>();
        AnimInfo = RoleAnimInfo.Get(RoleAnimator);
        Rmc.Init(Node, BodyShaders, PlainShader);
    }

    bool TryStopCurAnim(int newPriority)
    {
        if (_curAnimId == NoAnim)
            return true;
        // Priority protects a movement just while the animator is still in it; once it has gone on
        // to another state, anything may follow. Equal priority is enough: against a current 2, a
        // new 2 plays and a new 1 is refused.
        if (RoleAnimator!.Present.Name == _curAnimId && newPriority < _curAnimPriority)
            return false;
        ForgetCurAnim();
        return true;
    }

    void ForgetCurAnim()
    {
        // The parameter is named by the old id, so it must be cleared before the fields are reset.
        if (_curAnimLoop && _curAnimId != NoAnim)
            RoleAnimator?.SetBool(_curAnimId, false);
        (_curAnimId, _curAnimLoop) = (NoAnim, false);
    }

    void SetLength(RoleAnimStateInfo state, float duration)
    {
        // The parameter multiplies the speed: a clip of 1 second that should take 2 gets 0.5. With
        // no duration given, nothing is set, which also rules out a division by zero.
        if (duration > 0)
            RoleAnimator!.SetFloat(state.speedParamId, state.ClipLength / duration);
    }
}
