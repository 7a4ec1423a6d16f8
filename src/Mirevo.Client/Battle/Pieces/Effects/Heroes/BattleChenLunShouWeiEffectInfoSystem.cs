/*
 * Loads one effect for a buff and leaves its placing to BattleNormalEffectInfoSystem. OnUpdate
 * looks up the row and asks the pool for a node; Begin attaches it and sets EffectLoadComplete,
 * which takes the buff out of the query. ChenLunShouWeiEffectInfo removes that mark to start over.
 */
namespace Mirevo.Client.Battle;

/// <summary>An effect on whoever has the buff, turned to where the blow came from.</summary>
public sealed class BattleChenLunShouWeiEffectInfoSystem : EntitySystem
{
    Query _loading = null!;
    CreateSceneObjectExFromPool<(Entity Buff, ChenLunShouWeiInfo Info)> _create = null!;

    // They belong to battles, and this system is there before the first one.
    BattleNormalEffectInfoSystem Normal => field ??= World.GetOrCreate<BattleNormalEffectInfoSystem>();

    BattleResControlEndOfFrame Commands => field ??= World.GetOrCreate<BattleResControlEndOfFrame>();

    protected override void OnCreate()
    {
        // RemoveState is not excluded here, because a row with ParticleFadeOut still gets its
        // effect while the buff is being removed.
        _loading = Find().With<VisibleState, ChenLunShouWeiInfo>().Without<EffectLoadComplete>().Build();
        _create = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        foreach (var buff in _loading.Each())
        {
            var info = Entities.Get<ChenLunShouWeiInfo>(buff);
            // Nothing to show, so the buff is marked as done instead of being checked again in
            // each update.
            if (!EffectInfoRow.TryGet(info.configIndex, out var row) || string.IsNullOrEmpty(row.TemplateOf(info.index)))
                Commands.AddComponent<EffectLoadComplete>(buff, false);
            else if ((!Entities.Has<RemoveState>(buff) || row.Data.ParticleFadeOut)
                && PoolResProcessor.AllocateNodeAsync(SkinHelper.GetEffectSkinPathAutoCheck(row.TemplateOf(info.index),
                    buff)).asset is { node: not null } pooled)
                _create.Add(pooled, (buff, info));
        }
        _create.Run();
    }

    void Begin(ref Entity effect, ref (Entity Buff, ChenLunShouWeiInfo Info) made)
    {
        var (buff, info) = made;
        if (!EffectInfoRow.TryGet(info.configIndex, out var row))
            return;
        Commands.AddComponentData(effect, new AreaPerformerData { attachEntity = buff }, false);
        // The data is made up just for this call and not stored on the buff. The carrier is looked
        // up here and is none if the buff's data has gone.
        Normal.Attach(effect, buff, row, new NormalEffectInfoData { configIndex = info.configIndex, index = info.index,
            targetEntity = EffectOwners.CarrierOf(buff, Entities) });
        // Set once a node has come; until then the buff stays in the query and asks the pool
        // again.
        Commands.AddComponent<EffectLoadComplete>(buff, false);
    }
}
