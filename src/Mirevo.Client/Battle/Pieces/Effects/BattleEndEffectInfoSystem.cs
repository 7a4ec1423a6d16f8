/*
 * Starts the end effect of visible owners that already carry RemoveState. Load sends a buff's
 * effect to the binding system as a path, while for a skill object it takes a node from the pool
 * and queues it in _createAttachAction, whose Run leads to Begin. EndLoadComplete marks an owner
 * as served; an owner that leaves Load early stays in the query and is tried again on the next
 * update.
 */
namespace Mirevo.Client.Battle;

/// <summary>Shows how buffs and skill objects end, such as the hit of a shot.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleBindPerformerSystem))]
public sealed class BattleEndEffectInfoSystem : EntitySystem
{
    const float KeepTime = 5;

    Query _loadingGroup = null!;
    CreateSceneObjectExFromPool<Entity> _createAttachAction = null!;
    BattleBindPerformerSystem _binding = null!;
    BattleResControlEndOfFrame _commands = null!;

    struct EndLoadComplete : IEntityData;

    protected override void OnCreate()
    {
        _loadingGroup = Find().With<VisibleState, EffectInfoConfigIndex, RemoveState>().Without<EndLoadComplete>().Build();
        _createAttachAction = new(Entities, Begin);
        _binding = World.GetOrCreate<BattleBindPerformerSystem>();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        foreach (var owner in _loadingGroup.Each())
            Load(owner);
        // Has to follow the loop, which fills the queue that is worked off here.
        _createAttachAction.Run();
    }

    void Load(Entity owner)
    {
        if (!EffectInfoRow.TryGet(Entities.Get<EffectInfoConfigIndex>(owner).configIndex, out var row))
            return;
        // This kind loads no end effect here and goes straight to the mark.
        if (row.Data.EffectType != EET.EET_ChuanZhang)
        {
            if (string.IsNullOrEmpty(row.Files.ParticleTemplate_End))
                return;
            var path = SkinHelper.GetEffectSkinPathAutoCheck(row.Files.ParticleTemplate_End, owner);
            // A buff ends on the fighter that carries it. A skill object ends on the entity that
            // SourceOf gives, see Begin.
            if (Entities.Has<BuffPerformerType>(owner))
                _binding.PushEffectCreate(EffectOwners.CarrierOf(owner, Entities), row.Data.EndSocket, false, path, KeepTime);
            else if (Entities.Has<SkillObjectPerformerType>(owner)
                && PoolResProcessor.AllocateNodeAsync(path).asset is { node: not null } pooled)
                _createAttachAction.Add(pooled, owner);
            else
                return;
        }
        // Reached only when the effect was handed on or none is wanted. A pool that has no node
        // yet returns before this, so the owner asks again.
        _commands.AddComponent<EndLoadComplete>(owner, false);
    }

    void Begin(ref Entity effect, ref Entity owner)
    {
        if (!EffectInfoRow.TryGet(Entities.Get<EffectInfoConfigIndex>(owner).configIndex, out var row))
            return;
        // Ties the new effect to the skill object it came from, while its place is taken from
        // another entity, the source.
        _commands.AddComponentData(effect, new AreaPerformerData { attachEntity = owner }, false);
        _binding.PushEffectCreate(EffectOwners.SourceOf(owner, Entities), row.Data.EndSocket, false, effect, KeepTime);
    }
}
