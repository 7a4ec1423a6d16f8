namespace Mirevo.Client.Battle;

/// <summary>Pulls a part of the caster to its skill object, for as long as that is there.</summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleRefreshPerformerGroup))]
public sealed class GuiLingLuoLiSystem : EntitySystem
{
    const string OwnWeapon = "h068", PulledBone = "Bone_21";

    readonly Dictionary<Entity, BonePull?> _pulls = [];

    public static GuiLingLuoLiSystem? s_instance { get; private set; }

    /// <summary>Skill objects that have begun.</summary>
    public List<Entity> createEntities { get; } = [];

    /// <summary>Those that are over.</summary>
    public List<Entity> disposeEntites { get; } = [];

    /// <summary>The match is over.</summary>
    public void Clear()
    {
        foreach (var pull in _pulls.Values)
            pull?.End();
        _pulls.Clear();
        createEntities.Clear();
        disposeEntites.Clear();
    }

    protected override void OnCreate() => s_instance = this;

    protected override void OnUpdate()
    {
        foreach (var shot in createEntities)
            _pulls[shot] = null;
        createEntities.Clear();
        foreach (var shot in disposeEntites)
            if (_pulls.Remove(shot, out var pull))
                pull?.End();
        disposeEntites.Clear();
        foreach (var (shot, pull) in _pulls)
        {
            if (!Entities.Has<VisibleState>(shot) || Entities.Has<RemoveState>(shot))
                continue;
            var current = pull is { IsAlive: true } ? pull : _pulls[shot] = Begin(shot);
            if (current != null)
                current.Target = TargetOf(shot);
        }
    }

    protected override void OnDestroy()
    {
        Clear();
        s_instance = null;
    }

    /// <returns>Null while the caster has no figure.</returns>
    BonePull? Begin(Entity shot)
    {
        if (EffectOwners.FigureOf(EffectOwners.SourceOf(shot, Entities), Entities) is not { Anim: { } animator } binder)
            return null;
        var bone = animator.Node.Name.Contains(OwnWeapon)
            ? binder.WeaponEftNode1?.Parent : CommonHelper.FindRecurveChild(binder.Node, PulledBone);
        return bone == null ? null : new BonePull(animator, bone);
    }

    Vector3 TargetOf(Entity shot)
    {
        var place = BattleLogicHelper.GetAreaScenePosition(shot, Entities);
        return EffectOwners.FigureOf(BattleLogicHelper.GetSkillObjectEntityTargetEntity(shot, Entities), Entities) is { } binder
            ? place with { Y = BattleLogicHelper.GetBindTransform(EffectBindSocket.e_spine, binder).Position.Y }
            : place;
    }
}
