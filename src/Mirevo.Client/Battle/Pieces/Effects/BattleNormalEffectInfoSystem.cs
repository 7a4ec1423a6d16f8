/*
 * Turns each NormalEffectInfoData on a visible entity into an effect from the pool. Load checks
 * the config row, picks a template and queues the node; Run then leads to Begin, which chooses one
 * of the ways of placing by the kind of owner and effect. EffectLoadComplete keeps an owner from
 * loading twice and is removed once the owner is no longer visible, so the effect is loaded again
 * when it reappears. Fighters lose the request itself instead.
 */
namespace Mirevo.Client.Battle;

/// <summary>Loads the usual effects of skills, buffs and skill objects, and hands them on to be placed.</summary>
[BattleSystem]
public sealed partial class BattleNormalEffectInfoSystem : EffectSystem
{
    const float FadeTime = 5;
    /// <summary>
    /// All follow flags except size, for effects that keep a scale of their own.
    /// </summary>
    const int FollowButSize = AttachBonePositionComponent.FollowAll & ~(int)AttachBonePositionComponent.AttachFlag.SCALE_SHIFT;

    Query _loadingGroup = null!, _visibleRemoveGroup = null!;
    CreateSceneObjectExFromPool<(Entity Owner, NormalEffectInfoData Info)> _createAction = null!;
    EndOfFrameFreePoolSystem _freeSystem = null!;

    protected override void OnCreate()
    {
        _loadingGroup = Find().With<VisibleState, NormalEffectInfoData>().Without<EffectLoadComplete>().Build();
        _visibleRemoveGroup = Find().With<EffectLoadComplete>().Without<VisibleState>().Build();
        _createAction = new(Entities, Begin);
        _freeSystem = World.GetOrCreate<EndOfFrameFreePoolSystem>();
    }

    protected override void OnUpdate()
    {
        // Passed by reference because Load may change the index, and the change has to stay in the
        // component.
        foreach (var owner in _loadingGroup.Each())
            Load(owner, ref Entities.Write<NormalEffectInfoData>(owner));
        _createAction.Run();
        if (!_visibleRemoveGroup.IsEmpty)
            Entities.Remove<EffectLoadComplete>(_visibleRemoveGroup);
    }

    void Load(Entity owner, ref NormalEffectInfoData info)
    {
        var isKnown = EffectInfoRow.TryGet(info.configIndex, out var row);
        // Falls back to the other template: an empty 0 becomes 1, and an empty 1 becomes 0. Begin
        // later takes the socket by this same index.
        if (isKnown && string.IsNullOrEmpty(row.TemplateOf(info.index)))
            info.index = info.index == 0 ? 1 : 0;
        if (!isKnown || string.IsNullOrEmpty(row.TemplateOf(info.index)))
        {
            // Nothing can be shown for this owner, so it is marked as done and not checked on each
            // update.
            Commands.AddComponent<EffectLoadComplete>(owner, false);
            return;
        }
        // An owner that is on its way out still gets an effect that fades by itself, but no other.
        if (Entities.Has<RemoveState>(owner) && !row.Data.ParticleFadeOut)
            return;
        var pooled = PoolResProcessor.AllocateNodeAsync(SkinHelper.GetEffectSkinPathAutoCheck(row.TemplateOf(info.index), owner)).asset;
        // Without a node the owner stays unmarked and asks the pool again on the next update.
        if (pooled.node != null)
            _createAction.Add(pooled, (owner, info));
    }

    void Begin(ref Entity effect, ref (Entity Owner, NormalEffectInfoData Info) made)
    {
        var (owner, info) = made;
        if (!EffectInfoRow.TryGet(info.configIndex, out var row))
            return;
        // The order counts: a skill object is placed at its source before any buff rule is looked
        // at, and Attach takes whatever is left.
        if (info.isSkillObject)
            PlaceOnce(effect, EffectOwners.SourceOf(owner, Entities), row, info);
        else if (Entities.Has<JuYaEffectInfoData>(owner) || Entities.Has<ChaoXiBlowUpEffectInfoData>(owner))
            PlaceOnce(effect, EffectOwners.CarrierOf(owner, Entities), row, info);
        else if (row.Data.EffectType == EET.EET_ShuShi && Entities.Has<BuffPerformerType>(owner))
        {
            // Returns at once because SendToCarrier marks the buff itself, and the flying effect
            // gets no AreaPerformerData that would tie it to the buff.
            SendToCarrier(effect, owner, row);
            return;
        }
        else
            Attach(effect, owner, row, info);

        if (info.isSkillObject && row.Data.EffectType == EET.EET_BianFu)
            StartAtLaunch(effect, owner);
        Commands.AddComponentData(effect, new AreaPerformerData { attachEntity = owner }, false);
        // A fighter can show one skill after another, so its request is used up. Others keep
        // theirs, for loading again after they were hidden.
        if (Entities.Has<CharacterPerformerType>(owner))
            Commands.RemoveComponent<NormalEffectInfoData>(owner, false);
        else
            Commands.AddComponent<EffectLoadComplete>(owner, false);
    }
}
