/*
 * Prepares line effects between the source of an owner and its target. Load takes a node from the
 * pool once the row and template are known, and Run leads to Begin, which hides the effect and
 * gives it LineEffectData. BattleLineEffectBindSystem reads that data, sets the two ends and shows
 * the effect, so this class never places it itself.
 */
namespace Mirevo.Client.Battle;

/// <summary>Loads effects that lead from one figure to another. They stay hidden until both are there.</summary>
[BattleSystem]
public sealed class BattleWithSourceEffectInfoSystem : EffectSystem
{
    const float FadeTime = 3;

    Query _loadingGroup = null!;
    CreateSceneObjectExFromPool<(Entity Owner, WithSourceEffectInfoData Info)> _createAction = null!;

    struct LoadComplete : IEntityData;

    protected override void OnCreate()
    {
        // Nothing here takes LoadComplete off again, so an owner that is hidden and shown keeps
        // its mark and loads no second line.
        _loadingGroup = Find().With<VisibleState, WithSourceEffectInfoData>().Without<LoadComplete>().Build();
        _createAction = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        foreach (var owner in _loadingGroup.Each())
            Load(owner, Entities.Get<WithSourceEffectInfoData>(owner));
        _createAction.Run();
    }

    void Load(Entity owner, in WithSourceEffectInfoData info)
    {
        // The && binds first: an owner with RemoveState is refused only if its effect does not
        // fade out. Refused owners stay unmarked and are checked again on the next update.
        if (!EffectInfoRow.TryGet(info.configIndex, out var row) || string.IsNullOrEmpty(row.TemplateOf(info.index))
            || Entities.Has<RemoveState>(owner) && !row.Data.ParticleFadeOut)
            return;
        var pooled = PoolResProcessor.AllocateNodeAsync(SkinHelper.GetEffectSkinPathAutoCheck(row.TemplateOf(info.index), owner)).asset;
        if (pooled.node is not { } node)
            return;
        // A node from the pool may still have its binder from an earlier use, which is then kept.
        node.GetOrAdd<LineRendererBinder>();
        _createAction.Add(pooled, (owner, info));
    }

    void Begin(ref Entity effect, ref (Entity Owner, WithSourceEffectInfoData Info) made)
    {
        var (owner, info) = made;
        if (!EffectInfoRow.TryGet(info.configIndex, out var row))
            return;
        // One socket serves both ends. A row that names none gets e_spine, so the binding system
        // does not see None from here.
        var socket = row.SocketOf(info.index) is not EffectBindSocket.None and var named ? named : EffectBindSocket.e_spine;
        // The effect belongs to attachEntity while that exists, and otherwise to the owner of the
        // request.
        Commands.AddComponentData(effect,
            new AreaPerformerData { attachEntity = Entities.Exists(info.attachEntity) ? info.attachEntity : owner }, false);
        // Hidden because its ends are not set yet; otherwise the line could be seen in a wrong
        // place.
        CommonHelper.SetEntityShowEnable(effect, Entities, false);
        Commands.AddComponentData(effect, new LineEffectData
        {
            startCharacterEntity = EffectOwners.SourceOf(owner, Entities), startBindSocket = socket, endCharacterEntity = info.targetEntity,
            endBindSocket = socket,
        }, false);
        // A fading line has its own timer of 3 seconds. Without the fade no timer is added.
        if (row.Data.ParticleFadeOut)
            Commands.AddComponentData(effect, new AutoDestroyKeepTime { destroyTime = FadeTime, isUsedPool = true }, false);
        // The request of a fighter is removed so that a later skill can set a new one, while other
        // owners keep theirs beside the mark.
        if (Entities.Has<CharacterPerformerType>(owner))
            Commands.RemoveComponent<WithSourceEffectInfoData>(owner, false);
        else
            Commands.AddComponent<LoadComplete>(owner, false);
    }
}
